#pragma once
#include "platform/Hiba.h"
#include "platform/ablak/ListaAblak.h"

// A list of things of one kind, from which any number can be ticked.
template <class T> class ValogatoLista : public ListaAblak
{
public:
    ValogatoLista(const QString &cim, const QString &fej) : ListaAblak(cim, fej) { pipasLista(); }

protected:
    virtual std::vector<T> kinalat() = 0;
    virtual QString sor(const T &mi) const = 0;
    virtual bool jelolve(const T &) const { return false; } // at the beginning

    std::vector<T> jeloltek() const
    {
        std::vector<T> mind;
        for (const std::size_t i : jeloltSorok())
            mind.push_back(m_kinalat[i]);
        return mind;
    }
    // Refuses to go on without any.
    std::vector<T> jeloltek(const QString &nincsJelolt)
    {
        if (jeloltSorok().empty())
            elutasit(Lista, nincsJelolt);
        return jeloltek();
    }

    void sorok() override
    {
        m_kinalat = kinalat();
        for (const T &mi : m_kinalat)
            Lista->pipasSor(sor(mi), jelolve(mi));
    }
    // When only what the lines say has changed: the ticks stay.
    void sorokUjra()
    {
        const QSignalBlocker csend(Lista);
        for (std::size_t i = 0; i < m_kinalat.size(); ++i)
            Lista->item(int(i))->setText(sor(m_kinalat[i]));
    }

private:
    std::vector<T> m_kinalat; // in the order of the lines
};

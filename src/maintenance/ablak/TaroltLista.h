#pragma once
#include "maintenance/TaroltSorok.h"
#include "maintenance/Visszaallitas.h"
#include "platform/ablak/ListaAblak.h"
#include "store/HonapAdatok.h"

// The base of the windows that only show stored records, each line with the employee it belongs to.
template <class T> class TaroltLista : public ListaAblak
{
public:
    TaroltLista(const QString &cim, const QString &fej) : ListaAblak(cim, {})
    {
        oszlopok(SZEMELY_FEJ + fej, {});
        hosszuLista();
        Lista->valasztas = [this] { megnyitas(); };
    }
    bool megnyit()
    {
        listapoz = 0;
        return ListaAblak::megnyit();
    }

protected:
    virtual Tabla<T> tabla() const = 0;
    virtual bool kell(const T &) const { return true; }
    virtual QString sor(const T &rekord) const = 0;
    virtual bool jelolt(const T &) const { return false; } // its line stands out in red
    virtual void reszletek(const T &) {}                   // of a line: on a double click or Enter too

    void megnyitas()
    {
        if (Lista->currentRow() < 0)
            throw Elutasitas("Először jelölje ki, melyiket!");
        reszletek(m_rekordok[std::size_t(Lista->currentRow())]);
        Lista->setFocus();
    }

    void sorok() override
    {
        m_rekordok.clear();
        const Tabla<T> mind = tabla();
        std::ranges::copy_if(mind(), std::back_inserter(m_rekordok), [this](const T &r) { return kell(r); });
        const auto dolgozok = MindenDolgozo();
        for (const T &r : m_rekordok) {
            const auto dolgozo = dolgozok.constFind(r.ssz);
            Lista->sor(VegSzokozTorles(SzemelyOszlopok(r, dolgozo == dolgozok.cend() ? nullptr : &*dolgozo) + sor(r)));
            if (jelolt(r))
                Lista->setMarked(Lista->count() - 1, true);
        }
    }

private:
    std::vector<T> m_rekordok; // in the order of the lines
};

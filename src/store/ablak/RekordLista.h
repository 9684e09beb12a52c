#pragma once
#include "platform/ablak/ListaAblak.h"
#include "store/ablak/Lap.h"

// A list of the records of a file with the usual adding, changing and deleting. The line of a record ends in
// its number, "[n]", and remembers the record as it was read, so that a change or deletion never hits another one
// when a different workstation has moved the records since.
template <KulcsosRekord T> class RekordLista : public ListaAblak
{
public:
    // `rek` is the buffer that the sheet edits.
    RekordLista(const QString &cim, const QString &oszlopok, T &rek) : ListaAblak(cim, oszlopok), m_rek(rek) {}

protected:
    virtual RekordFile<T> fajl() const = 0;
    virtual bool kell(const T &) const { return true; }
    virtual QString sor(const T &rekord) const = 0;
    virtual QString szamozva(const QString &sor, int n) const { return sor + "[" + QString::number(n) + "]"; }

    void sorok() override
    {
        m_listazott.clear();
        int n = 0;
        for (const T &rekord : fajl().rekordok()) {
            if (kell(rekord)) {
                Lista->sor(szamozva(sor(rekord), n), n);
                m_listazott.push_back(rekord);
            }
            ++n;
        }
    }

    void hozzaad(const T &uj, Lap &lap)
    {
        m_rek = uj;
        lap.pozicio = -1;
        lap.megnyit();
        betolt();
    }
    void modosit(Lap &lap, const QString &nincsKivalasztva)
    {
        if (const auto n = kivalasztott(nincsKivalasztva)) {
            lap.pozicio = int(*n);
            lap.megnyit();
            betolt();
        }
    }
    template <class KerdesSzoveg> void torol(const QString &nincsKivalasztva, KerdesSzoveg kerdesSzoveg)
    {
        if (const auto n = kivalasztott(nincsKivalasztva)) {
            if (kerdes(kerdesSzoveg(m_rek)) && !fajl().torol(*n, m_rek))
                uzenet(ELTUNT);
            betolt();
        }
    }

    // Moves the selected record up (-1) or down (+1) in the file, whatever stands there.
    void mozgat(int irany)
    {
        const int cel = Lista->currentRow() + irany;
        if (Lista->currentRow() < 0 || cel < 0 || cel >= Lista->count())
            return;
        if (const auto n = kivalasztott({})) {
            fajl().mozgat(*n, m_rek, irany);
            listapoz = cel;
            betolt();
            Lista->setFocus();
        }
    }

    // The selected record as it was listed.
    const T *listazott() const
    {
        const int i = Lista->currentRow();
        return i < 0 ? nullptr : &m_listazott[std::size_t(i)];
    }
    // Reads the selected record, as it is now, into the buffer and returns its number; says why when it cannot.
    std::optional<qsizetype> kivalasztott(const QString &nincsKivalasztva)
    {
        if (!listazott()) {
            uzenet(nincsKivalasztva);
            return {};
        }
        const auto rekordok = fajl().rekordok();
        const auto n = RekordFile<T>::megkeres(rekordok, Lista->rekord(), *listazott());
        if (n)
            m_rek = rekordok[std::size_t(*n)];
        else {
            uzenet(ELTUNT);
            betolt();
        }
        return n;
    }

private:
    static inline const QString ELTUNT =
        "Ezt a tételt közben egy másik munkaállomáson törölték vagy módosították. A listát újratöltöm.";

    T &m_rek;
    std::vector<T> m_listazott;
};

#pragma once
#include "platform/ablak/Mezok.h"
#include "platform/ablak/Urlap.h"
#include "store/RekordFile.h"
#include "store/ShortString.h"
#include "store/Szamok.h"

// A sheet on which the fields of one record are edited. A control is declared once, with its caption and the field
// it shows; loading and saving follow from that.
class Lap : public Urlap
{
public:
    using Urlap::Urlap;
    int pozicio = -1;       // record number, -1 for a new record; set by the caller
    bool valtozott = false; // whether something was saved; read by the caller

protected:
    enum Tarolas { Vagva, Toltve }; // stored without blanks around it, or padded with blanks to the field's width

    template <int N>
    SzovegEdit *szoveg(const QString &cim, ShortString<N> &hova, Tarolas tarolas = Vagva, int hossz = N)
    {
        return szovegKotes(mezo(cim, new SzovegEdit(hossz)), hova, tarolas);
    }
    template <int N>
    SzovegEdit *nagybetus(const QString &cim, ShortString<N> &hova, Tarolas tarolas = Vagva, int hossz = N)
    {
        return szovegKotes(mezo(cim, new SzovegEdit(hossz, true)), hova, tarolas);
    }
    template <int N> SzovegEdit *szovegKotes(SzovegEdit *uj, ShortString<N> &hova, Tarolas tarolas = Vagva)
    {
        kot([=, &hova] { uj->setText(hova.szoveg().trimmed()); },
            [=, &hova] { hova = tarolas == Toltve ? uj->text().leftJustified(N, ' ', true) : uj->text().trimmed(); });
        return uj;
    }
    template <int N> MaszkEdit *maszk(const QString &cim, ShortString<N> &hova, const QString &maszk)
    {
        auto *uj = mezo(cim, new MaszkEdit(maszk));
        kot([=, &hova] { uj->beallit(hova); }, [=, &hova] { hova = uj->teljes(); });
        return uj;
    }
    MaszkEdit *datum(const QString &cim, ShortString<10> &hova) { return maszk(cim, hova, "9999.99.99"); }
    template <class Szam> SzamEdit *szam(const QString &cim, Szam &hova, int tizedes = 0)
    {
        auto *uj = mezo(cim, new SzamEdit);
        kot([=, &hova] { uj->setText(SzamSzoveg(Kerekites(tizedes, hova))); }, [=, &hova] { hova = szamma<Szam>(uj); });
        return uj;
    }
    QCheckBox *jelolo(const QString &cim, Boolean &hova)
    {
        auto *uj = sajatSor(new QCheckBox(cim));
        kot([=, &hova] { uj->setChecked(hova); }, [=, &hova] { hova = uj->isChecked(); });
        return uj;
    }
    // The field holds a number of its own when the box is ticked, and 0 when it is not.
    QCheckBox *jelolo(const QString &cim, Integer &hova, Integer jelolve)
    {
        auto *uj = sajatSor(new QCheckBox(cim));
        kot([=, &hova] { uj->setChecked(hova == jelolve); }, [=, &hova] { hova = uj->isChecked() ? jelolve : 0; });
        return uj;
    }
    // A text for which a list offers the usual ones.
    template <int N> ValasztoBox *irhatoValaszto(const QString &cim, ShortString<N> &hova, const QStringList &tetelek)
    {
        auto *uj = mezo(cim, new ValasztoBox(tetelek));
        uj->setEditable(true);
        uj->setLineEdit(new SzovegEdit(N));
        kot([=, &hova] { uj->setCurrentText(hova.szoveg().trimmed()); },
            [=, &hova] { hova = uj->currentText().trimmed(); });
        return uj;
    }
    // The stored value is the index in the list; a value outside it shows nothing and is kept.
    template <class Szam> ValasztoBox *valaszto(const QString &cim, Szam &hova, const QStringList &tetelek)
    {
        return valasztoKotes(mezo(cim, new ValasztoBox(tetelek)), hova);
    }
    template <class Szam> ValasztoBox *valasztoKotes(ValasztoBox *uj, Szam &hova)
    {
        kot([=, &hova] { uj->setCurrentIndex(int(hova) < uj->count() ? int(hova) : -1); },
            [=, &hova] {
                if (uj->currentIndex() >= 0)
                    hova = Szam(uj->currentIndex());
            });
        return uj;
    }
    // Any other way of showing and storing a value.
    void kot(std::function<void()> betoltes, std::function<void()> mentes);

    static double ertek(const QLineEdit *mezo) { return SzovegbolSzam(mezo->text()); }
    // Throws when the field cannot hold the number that was typed.
    template <class Szam> static Szam szamma(const QLineEdit *mezo)
    {
        const double szam = ertek(mezo);
        if constexpr (std::is_integral_v<Szam>)
            if (szam != std::trunc(szam) || szam < std::numeric_limits<Szam>::min() ||
                szam > std::numeric_limits<Szam>::max())
                throw Elutasitas("\"" + mezo->text() + "\" nem megfelelő egész szám.");
        return Szam(szam);
    }

    void betolt() override; // record to controls
    void ment();            // controls to record

private:
    struct Kotes {
        std::function<void()> betoltes, mentes;
    };
    std::vector<Kotes> m_kotesek;
};

// A sheet that stores its record in a file: appended when it is new, else written over the one that was opened.
template <KulcsosRekord T> class RekordLap : public Lap
{
public:
    RekordLap(const QString &cim, T &rek) : Lap(cim), m_rek(rek) {}

protected:
    void betolt() override
    {
        m_regi = m_rek;
        Lap::betolt();
    }
    // Stores what the controls hold and closes the sheet.
    void rogzit(const RekordFile<T> &fajl)
    {
        ment();
        if (pozicio < 0)
            fajl.hozzafuz(m_rek);
        valtozott = pozicio < 0 || fajl.modosit(pozicio, m_regi, m_rek);
        if (!valtozott) // the opened record is no longer in the file
            uzenet("Hiba a visszaíráskor. Kérem, ismételje meg a felvitelt!");
        accept();
    }

private:
    T &m_rek;
    T m_regi;
};

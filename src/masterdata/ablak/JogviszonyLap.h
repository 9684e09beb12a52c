#pragma once
#include "masterdata/HaviAdatok.h"
#include "store/Szovegek.h"
#include "store/ablak/Lap.h"

// What the sheets of a relationship and of its jobs share: whose they are, and fields that depend on others.
template <KulcsosRekord T> class JogviszonyLap : public RekordLap<T>
{
protected:
    using RekordLap<T>::RekordLap;

    static inline const Datum BARMIKOR;
    DOLGtype m_dolgozo; // blank when the record is nobody's

    void betolt() override
    {
        const auto dolgozok = DOLGfile.munka().rekordok();
        const auto hol = std::ranges::find(dolgozok, this->rek.ssz, &DOLGtype::ssz);
        m_dolgozo = hol == dolgozok.end() ? DOLGtype() : *hol;
        for (QWidget *mezo : m_letiltottak.keys())
            mezo->setEnabled(true);
        m_letiltottak.clear();
        m_toltes = true;
        RekordLap<T>::betolt();
        m_toltes = false;
    }

    // Runs when another item is chosen, not while a record is being loaded.
    void valtozaskor(QComboBox *mezo, std::function<void()> kezelo)
    {
        kapcsol(mezo, &QComboBox::currentIndexChanged, this, [this, kezelo] {
            if (!m_toltes)
                kezelo();
        });
    }

    // A disabled control shows this value. Its own comes back with it, so that looking through the kinds in a list
    // loses nothing.
    void enged(MaszkEdit *mezo, bool igen)
    {
        enged(
            mezo, igen, [=] { return mezo->teljes(); }, [=](const QString &ertek) { mezo->beallit(ertek); }, QString());
    }
    void enged(QLineEdit *mezo, bool igen, const QString &tiltva)
    {
        enged(
            mezo, igen, [=] { return mezo->text(); }, [=](const QString &ertek) { mezo->setText(ertek); }, tiltva);
    }
    void enged(QComboBox *mezo, bool igen)
    {
        enged(
            mezo, igen, [=] { return mezo->currentIndex(); }, [=](int ertek) { mezo->setCurrentIndex(ertek); }, 0);
    }
    void enged(QCheckBox *mezo, bool igen, bool tiltva = false)
    {
        enged(
            mezo, igen, [=] { return mezo->isChecked(); }, [=](bool ertek) { mezo->setChecked(ertek); }, tiltva);
    }

    // A text beside a field, such as its unit, which is greyed together with it.
    QLabel *melle(QWidget *mezo, const QString &szoveg) { return m_mellettuk[mezo] = this->felirat(szoveg); }
    // A second date in the line of the one before it: the end of the period that begins there, if that is given.
    MaszkEdit *datumMelle(const QString &cim, ShortString<10> &hova, const ShortString<10> &tol = BARMIKOR)
    {
        QLabel *cimke = this->felirat(cim);
        auto *uj = this->zaroDatum({}, hova, tol);
        m_mellettuk[uj] = cimke;
        return uj;
    }

    // A changed period may not leave out a month that has data.
    void idoszakEllenorzes(const QString &mi, MaszkEdit *kezd, MaszkEdit *vege, const Hatarnapok &eddig)
    {
        if (this->uj())
            return;
        if (const HaviAdat adat = IdoszakonKivuliAdat({kezd->teljes(), vege->teljes()}, this->regi(), eddig)) {
            const bool elotte = HonapSzoveg(adat.honap) < kezd->teljes().left(7);
            this->elutasit(elotte ? kezd : vege, IdoszakUzenet(mi, adat));
        }
    }

    bool eventFilter(QObject *kinek, QEvent *mi) override
    {
        if (mi->type() == QEvent::EnabledChange)
            if (QLabel *cimke = m_mellettuk.value(kinek))
                cimke->setEnabled(static_cast<QWidget *>(kinek)->isEnabled());
        return RekordLap<T>::eventFilter(kinek, mi);
    }

private:
    template <class Olvas, class Beallit, class Ertek>
    void enged(QWidget *mezo, bool igen, Olvas olvas, Beallit beallit, const Ertek &tiltva)
    {
        if (igen != m_letiltottak.contains(mezo))
            return;
        mezo->setEnabled(igen);
        if (igen) {
            m_letiltottak.take(mezo)();
        } else {
            m_letiltottak[mezo] = [beallit, ertek = olvas()] { beallit(ertek); };
            beallit(tiltva);
        }
    }

    QHash<QObject *, QLabel *> m_mellettuk;
    QHash<QWidget *, std::function<void()>> m_letiltottak; // with what gives them their value back
    bool m_toltes = false;
};

#include "store/ablak/Lap.h"
#include "store/Hozzaferes.h"
#include "store/Szovegek.h"

void Lap::kot(std::function<void()> betoltes, std::function<void()> mentes)
{
    m_kotesek.push_back({std::move(betoltes), std::move(mentes)});
}

MaszkEdit *Lap::szamlaszam(MaszkEdit *mezo)
{
    elhagyaskor(mezo, [this, mezo] {
        const QString szamla = mezo->teljes();
        const auto jegyek = CsakSzamjegyek(szamla).size();
        if (!mezo->isModified() || mezo->ures() || IBANellenorzes(szamla))
            return;
        if (jegyek != 16 && jegyek != 24)
            javitasra(mezo, "Hibás a bankszámlaszám! 16 vagy 24 számjegy lehet, vagy IBAN.");
        else if (!BelfoldiSzamlaEllenorzes(szamla))
            javitasra(mezo, "A bankszámlaszám ellenőrző számjegye nem jó. Kérem, nézze meg, nincs-e elgépelve!");
    });
    return mezo;
}

QGroupBox *Lap::cimtabla(QGroupBox *ujCsoport)
{
    return tablazat(ujCsoport,
                    {"Ir.szám", "Város", "Cím", "Jellege", "Házszám", "Épület", "Lépcsőház", "Emelet", "Ajtó"});
}

void Lap::betolt()
{
    for (const Kotes &kotes : m_kotesek)
        kotes.betoltes();
    for (QLineEdit *mezo : findChildren<QLineEdit *>())
        if (auto *szam = dynamic_cast<SzamEdit *>(mezo))
            szam->nyitott = ertek(szam);
}

void Lap::ment()
{
    for (const Kotes &kotes : m_kotesek)
        kotes.mentes();
}

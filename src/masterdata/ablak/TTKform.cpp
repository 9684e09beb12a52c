#include "masterdata/ablak/TTKform.h"
#include "masterdata/Letiltasok.h"
#include "masterdata/ablak/TTKBform.h"
#include "masterdata/ablak/TTKMlistaForm.h"
#include "masterdata/ablak/TTKlapForm.h"
#include "platform/EgyuttIras.h"
#include "rules/Keresesek.h"

namespace
{
const QString NINCS_KIJELOLVE = "Jelölje ki, melyiket!";
constexpr Integer GYERMEKTARTAS = 0; // in LetiltasFajtak

// Orders are deducted as they are listed, and child maintenance comes before all others.
bool megelozi(const TKtype &masik, const TKtype &tartas)
{
    return masik.ssz == tartas.ssz && masik.aktiv && VanMitLevonni(masik) && masik.fajta != GYERMEKTARTAS;
}
} // namespace

TTKform::TTKform() : RekordLista("Letiltások / tartási kötelezettségek", LETILTAS_FEJ) {}

bool TTKform::megnyit(const DOLGtype &dolgozo)
{
    m_dolgozo = dolgozo;
    listapoz = 0;
    setWindowTitle(QString("Letiltások / tartási kötelezettségek (%1) %2").arg(dolgozo.ssz).arg(DolgozoNeve(dolgozo)));
    return RekordLista::megnyit();
}

void TTKform::hozzaadas()
{
    TKtype uj;
    uj.ssz = m_dolgozo.ssz;
    if (!hozzaad(uj, ablak<TTKlapForm>()) || ablak<TTKlapForm>().rekord().fajta != GYERMEKTARTAS)
        return;
    if (std::ranges::any_of(TKfile.munka().rekordok(), [&](const TKtype &masik) { return megelozi(masik, uj); }))
        uzenet("A gyermektartást a többi letiltás előtt kell levonni. Kérem, az \"Előbbre\" gombbal vigye eléjük!");
}

void TTKform::modositas()
{
    modosit(ablak<TTKlapForm>(), NINCS_KIJELOLVE);
}

void TTKform::torles()
{
    torol("Jelölje ki, melyiket töröljük!", [](const TKtype &) { return "Biztosan törölni szeretné a bejegyzést?"; });
}

bool TTKform::eltavolit(qsizetype n, const TKtype &letiltas)
{
    return egyuttIr(HelyMappa(Hely::Ceg), [&] {
        const bool megvolt = RekordLista::eltavolit(n, letiltas);
        if (megvolt)
            LetiltasReszeinekTorlese(letiltas);
        return megvolt;
    });
}

void TTKform::tortenet()
{
    if (kivalasztott(NINCS_KIJELOLVE))
        ablak<TTKMlistaForm>().megnyit(rek);
}

void TTKform::bontas()
{
    if (kivalasztott(NINCS_KIJELOLVE))
        ablak<TTKBform>().megnyit(rek);
}

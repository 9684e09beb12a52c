#include "exchange/ablak/TKontRekForm.h"
#include "exchange/KontirozasiSzabalyok.h"
#include "masterdata/ablak/TJRform.h"
#include "masterdata/ablak/TMunkaSZform.h"

namespace
{
template <class Rekordok, class Mezo> bool van(const Rekordok &rekordok, Mezo mezo, const QString &kod)
{
    return std::ranges::any_of(rekordok, [&](const auto &r) { return SzokozTorles(r.*mezo) == kod; });
}
} // namespace

TKontRekForm::TKontRekForm() : RekordLap("Kiegészítő beállítás kontírozáshoz")
{
    f1re(Ejogcim, [this] {
        if (const auto jogcim = ablak<TJRform>().valaszt()) {
            Ejogcim->setText(SzokozTorles(jogcim->kod));
            Enev->setText(SzokozTorles(jogcim->nev));
        }
    });
    elhagyaskor(Ejogcim, [this] {
        const auto jogcimek = CegesJogcimek();
        const auto jogcim =
            std::ranges::find(jogcimek, Ejogcim->text().trimmed(), [](const JRtype &j) { return SzokozTorles(j.kod); });
        if (jogcim != jogcimek.end() && Enev->text().trimmed().isEmpty()) {
            Enev->setText(SzokozTorles(jogcim->nev));
            Enev->selectAll(); // the clerk is there already, and may type another text
        }
    });
    f1re(Emunkaszam, [this] {
        if (const auto munkaszam = ablak<TMunkaSZform>().valaszt())
            Emunkaszam->setText(SzokozTorles(munkaszam->kod));
    });
}

void TKontRekForm::rogzit()
{
    ment();
    // Sums that are no pay items have codes of their own, which the delivered rules know.
    const QString jogcim = SzokozTorles(rek.jogcim), munkaszam = SzokozTorles(rek.munkaszam);
    if (jogcim.isEmpty() ||
        !(van(CegesJogcimek(), &JRtype::kod, jogcim) || van(KONTfile.munka().rekordok(), &KONTtype::jogcim, jogcim) ||
          van(KONTkozpontifile.munka().rekordok(), &KONTtype::jogcim, jogcim)))
        elutasit(Ejogcim, NINCS_ILYEN_JOGCIM);
    if (!munkaszam.isEmpty() && valtozott(&KONTtype::munkaszam) &&
        !van(MSZfile.munka().rekordok(), &MSZtype::kod, munkaszam))
        elutasit(Emunkaszam, "Adjon meg létező munkaszámot, vagy hagyja üresen!");
    KontirozasiSzabalyTarolas(rek, uj() ? std::nullopt : std::optional(regi()),
                              [this](const KONTtype &tarolt) { naprakesz(tarolt); });
    accept();
}

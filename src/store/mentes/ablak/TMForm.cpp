#include "store/mentes/ablak/TMForm.h"
#include "platform/Hiba.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "platform/ablak/TUtvalasztoForm.h"
#include "store/Jogok.h"
#include "store/Katalogus.h"
#include "store/Szovegek.h"

namespace
{
// Remembers the folder for the next time.
QString mentesMappaFajl()
{
    return utvonal({HelyMappa(Hely::HelyiCeg), "MENT_UTV.txt"});
}
} // namespace

TMForm::TMForm() : Urlap("Mentés / visszatöltés")
{
    EUtvonal->setMinimumWidth(690);
    Flista->setFont(listaBetu());
    Flista->setMinimumHeight(340);
    Flista->setFocusPolicy(Qt::ClickFocus);
    Flista->setSelectionMode(QListWidget::NoSelection);
    elhagyaskor(EUtvonal, [this] { utvonalTarolasa(); });
    kapcsol(TallozasGomb, &QPushButton::clicked, this, [this] { tallozas(); });
    kapcsol(CBqpc, &QCheckBox::clicked, this, [this] {
        if (CBqpc->isChecked())
            CBqpc->setChecked(
                kockazatosKerdes("Nagy méretű adatbázis esetén (sok könyvelt tétel) ezzel a beállítással nagyobbak "
                                 "lesznek a fájlok és ez "
                                 "problémákat okozhat. Ragaszkodik a beállításhoz?"));
    });
}

void TMForm::betolt()
{
    if (!KezeloJogosult(KezeloAzonosito, CEGrek.cegkod, Adatmentes))
        throw Elutasitas("Önnek nincs joga az adatmentési műveletekhez.");
    EUtvonal->setText(szovegSorok(mentesMappaFajl()).value(0, QDir::toNativeSeparators(HelyMappa(Hely::Ceg))));
}

void TMForm::done(int eredmeny)
{
    Flista->clear();
    Urlap::done(eredmeny);
}

void TMForm::utvonalTarolasa()
{
    QString ut = SzokozTorles(EUtvonal->text());
    if (ut.size() > 1 && (ut.endsWith('\\') || ut.endsWith('/')))
        ut.chop(1);
    EUtvonal->setText(ut);
    try {
        szovegSorokIrasa(mentesMappaFajl(), {ut});
    } catch (const IOHiba &) { // then it is typed again the next time
    }
}

void TMForm::tallozas()
{
    const QString eddigi = utvonal(SzokozTorles(EUtvonal->text()));
    if (const auto mappa = ablak<TUtvalasztoForm>().valaszt(QDir(eddigi).exists() ? eddigi : ProgramKonyvtar)) {
        if (QDir(*mappa).exists())
            EUtvonal->setText(QDir::toNativeSeparators(*mappa));
        else
            uzenet("Nem létező útvonal!");
    }
    utvonalTarolasa();
}

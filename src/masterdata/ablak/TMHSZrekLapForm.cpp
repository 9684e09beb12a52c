#include "masterdata/ablak/TMHSZrekLapForm.h"
#include "masterdata/ablak/TMunkaSZform.h"
#include "rules/Keresesek.h"

TMHSZrekLapForm::TMHSZrekLapForm() : RekordLap("Megosztás")
{
    kot([this] { EArany->setText(SzamSzoveg(rek.arany)); }, [this] { rek.arany = szamma<Double>(EArany); });
    elhagyaskor(Ekod, [this] { kodEllenorzes(); });
    f1re(Ekod, [this] { munkaszamValasztas(); });
}

void TMHSZrekLapForm::kinek(const DOLGtype &dolgozo, int honap)
{
    m_honap = honap;
    setWindowTitle("Megosztás " + DolgozoNeve(dolgozo));
}

void TMHSZrekLapForm::betolt()
{
    RekordLap::betolt();
    ESsz->setText(QString::number(rek.ssz));
    EBssz->setText(QString::number(rek.jvssz));
    EHonap->setText(QString::number(m_honap));
    nevKereses();
    Ekod->selectAll();
}

bool TMHSZrekLapForm::nevKereses()
{
    const ShortString<8> kod = Ekod->text();
    const auto munkaszamok = MSZfile.munka().rekordok();
    const auto munkaszam = std::ranges::find(munkaszamok, kod, &MSZtype::kod);
    const bool van = !kod.ures() && munkaszam != munkaszamok.end();
    Enev->setText(van ? munkaszam->nev.szoveg().trimmed() : QString());
    return van;
}

void TMHSZrekLapForm::kodEllenorzes()
{
    Ekod->setText(Ekod->text().trimmed());
    if (!nevKereses() && !Ekod->text().isEmpty() && Ekod->text() != regi().kod.szoveg().trimmed())
        elutasit(Ekod, "Adjon meg létező munkaszámot, vagy hagyja üresen!");
}

void TMHSZrekLapForm::munkaszamValasztas()
{
    if (const auto munkaszam = ablak<TMunkaSZform>().valaszt()) {
        Ekod->setText(munkaszam->kod);
        nevKereses();
    }
}

void TMHSZrekLapForm::rogzit()
{
    kodEllenorzes();
    if (Ekod->text().isEmpty())
        elutasit(Ekod, "Adja meg a munkaszámot!");
    if (ertek(EArany) == 0)
        elutasit(EArany, "Adja meg, a bér hány százaléka jut erre a munkaszámra!");
    RekordLap::rogzit(MSZHfile.munka(m_honap));
}

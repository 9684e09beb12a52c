#include "masterdata/ablak/TAdatbeLapForm.h"

TAdatbeLapForm::TAdatbeLapForm() : RekordLap("Adatbekérés")
{
    kot(
        [this] {
            Ekod->setText(rek.kod.szoveg().trimmed());
            Enev->setText(rek.nev.szoveg().trimmed());
        },
        [] {});
}

SzamEdit *TAdatbeLapForm::oszlop(int i)
{
    auto *uj = mezo(QString("\"%1\" oszlop").arg(QChar('A' + i)), new SzamEdit(12, Szamfajta::Osszeg));
    kot(
        [=, this] {
            uj->setText(SzamSzoveg(EgeszreKerekites(rek.ertek[i])));
            uj->setEnabled(rek.engedelyezve[i]);
        },
        [=, this] { rek.ertek[i] = szamma<Double>(uj); });
    return uj;
}

ADATtype TAdatbeLapForm::osszefesult(const ADATtype &nyitott, const ADATtype &sajat, const ADATtype &tarolt)
{
    ADATtype alap = nyitott;
    rek = sajat;
    osszefesules(*this, allapotok(rek, alap, tarolt), sajat.nev.szoveg().trimmed());
    ment();
    return rek;
}

void TAdatbeLapForm::rendben()
{
    ment();
    accept();
}

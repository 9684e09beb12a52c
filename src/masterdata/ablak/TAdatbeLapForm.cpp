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
    auto *uj = osszeg(QString("\"%1\" oszlop").arg(QChar('A' + i)), rek.ertek[i]);
    kot([=, this] { uj->setEnabled(rek.engedelyezve[i]); }, [] {});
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

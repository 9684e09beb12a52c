#include "masterdata/ablak/TTablaDefLapForm.h"

TTablaDefLapForm::Oszlop TTablaDefLapForm::oszlop(int i)
{
    auto *engedelyezve = mezo(QString(QChar('a' + i)) + ")", new QCheckBox);
    kot([=, this] { engedelyezve->setChecked(rek.engedelyezve[i]); },
        [=, this] { rek.engedelyezve[i] = engedelyezve->isChecked(); });
    Oszlop uj{engedelyezve,
              szoveg({}, rek.atsorolas[i]),
              szoveg({}, rek.szures[i]),
              szoveg({}, rek.keplet[i]),
              szam({}, rek.xlslap[i]),
              nagybetus({}, rek.xlssor[i]),
              nagybetus({}, rek.xlsoszlop[i])};
    betuSzelesseg(uj.xlslap, 4);
    return uj;
}

void TTablaDefLapForm::besorol(std::span<const TDEFtype> vannak)
{
    if (uj() && std::ranges::count(vannak, rek.kod, &TDEFtype::kod) > 0)
        elutasit(Ekod, "Van már ilyen kód!");
}

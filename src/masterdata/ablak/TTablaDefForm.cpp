#include "masterdata/ablak/TTablaDefForm.h"
#include "masterdata/Adattablak.h"

TTablaDefForm::TTablaDefForm()
    : RekordLista("Tábla definíciók megadása",
                  "Kód      Megnevezés                     \"A\"        \"B\"        \"C\"        \"D\"        \"E\""
                  "        \"F\"       ")
{
}

bool TTablaDefForm::megnyit(const QString &nev, const QString &cim)
{
    m_nev = nev;
    setWindowTitle(cim + " (" + QDir::toNativeSeparators(fajl().ut()) + ")");
    return RekordLista::megnyit();
}

QString TTablaDefForm::sor(const TDEFtype &definicio) const
{
    return AdattablaSor(definicio);
}

bool TTablaDefForm::jelolt(const TDEFtype &definicio) const
{
    return AdattablaCimsor(definicio);
}

void TTablaDefForm::torles()
{
    torol({}, [](const TDEFtype &definicio) {
        return "Biztosan törölhetem ezt a sort: " + (definicio.kod + " " + definicio.nev).simplified() + "?";
    });
}

void TTablaDefForm::rendezes()
{
    if (!kerdes("Rendezés?"))
        return;
    fajl().rendez([](const TDEFtype &definicio) { return definicio.kod; });
    ujratolt();
}

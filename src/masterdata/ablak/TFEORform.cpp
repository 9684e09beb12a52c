#include "masterdata/ablak/TFEORform.h"

#include "masterdata/FeorTabla.h"
#include "store/Hozzaferes.h"

TFEORform::TFEORform()
    : RekordLista("FEOR kódok",
                  QString(" Régi FEOR Megnevezés                              Új FEOR  Megnevezés").leftJustified(100))
{
    hosszuLista();
    Lista->valasztas = [this] { kivalaszt(); };
}

std::optional<FEORtype> TFEORform::valaszt(const QString &kod)
{
    const auto kodok = fajl().rekordok();
    const auto hol = std::find_if(kodok.begin(), kodok.end(),
                                  [&](const FEORtype &r) { return r.ujkod.szoveg().trimmed() == kod.trimmed(); });
    listapoz = hol == kodok.end() ? -1 : int(hol - kodok.begin());
    return RekordLista::valaszt();
}

QString TFEORform::sor(const FEORtype &kod) const
{
    return ' ' + JobbraToltes(kod.regikod, 8) + ' ' + FixSzelesseg(kod.reginev, 40) + ' ' + JobbraToltes(kod.ujkod, 8) +
           ' ' + FixSzelesseg(kod.ujnev, 40);
}

void TFEORform::betolt()
{
    TablaOlvasasGomb->setVisible(FejlesztoiMod());
    RekordLista::betolt();
}

void TFEORform::tablaOlvasas()
{
    uzenet(QString::number(FeorTablaOlvasas()) + " tételt felvittem.");
    betolt();
}

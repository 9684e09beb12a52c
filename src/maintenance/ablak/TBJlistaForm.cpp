#include "maintenance/ablak/TBJlistaForm.h"
#include "payroll/SzamfejtesSor.h"
#include "payroll/ablak/TBJreszlForm.h"

namespace
{
const QString TOROLVE_FEJ = "Törölve    ";
}

// As wide as the longer head needs: a window that grows at a later opening would stand partly off the screen.
TBJlistaForm::TBJlistaForm() : HonapBongeszo("Tárolt összesítők", TOROLVE_FEJ + SZAMFEJTES_FEJ) {}

void TBJlistaForm::megnyit(bool toroltek)
{
    toroltlista = toroltek;
    Fejsor->setText(SZEMELY_FEJ + (toroltlista ? TOROLVE_FEJ : QString()) + SZAMFEJTES_FEJ);
    HonapBongeszo::megnyit();
}

Tabla<BJtype> TBJlistaForm::haviTabla(int honap) const
{
    return toroltlista ? Tabla<BJtype>([=] { return ToroltSzamfejtesek(honap); }) : HonapAdatok(honap).fejek;
}

QString TBJlistaForm::sor(const BJtype &fej) const
{
    const QString torolve = toroltlista ? FixSzelesseg(fej.torlido.szoveg().mid(5), 11) : QString(); // day and minute
    return torolve + SzamfejtesSor(fej, honap());
}

void TBJlistaForm::reszletek(const BJtype &fej)
{
    ablak<TBJreszlForm>().megnyit(fej, SzamfejtesNaptariNapjai(honap(), fej), TorvenyEkkor(honap()));
}

#include "payslips/BerlapIro.h"

#include "store/Datumok.h"
#include "store/Keresesek.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

BerlapIro::BerlapIro(Nyomtatas &ny, const Berlap &lap, Nyelv nyelv)
    : lap(lap), nyelv(nyelv),
      lapok(
          ny, LapHossz(NYCONFrek.kozepmeret), Lapozo::Tullepi, [this](int) { return fej(); },
          [&ny] {
              ny.sor();
              ny.sor(VastagBe + Kozepre("Vége az oldalnak. Folytatás a következőn", 80) + VastagKi);
              ny.ir(LapDobas);
          }),
      m_ny(ny)
{
}

QString BerlapIro::szoveg(const char *magyar, const char *nemet, const char *angol) const
{
    return QString::fromUtf8(nyelv == Nyelv::Magyar ? magyar : nyelv == Nyelv::Nemet ? nemet : angol);
}

// The Hungarian page head; those of the other languages are shorter.
int BerlapIro::fej()
{
    m_ny.LapFejlec();
    const QString cim = szoveg("Bérszámfejtő lap", "Lohnjournal", "Payslip");
    if (lap.nemRogzitett && nyelv == Nyelv::Magyar)
        m_ny.sor(NagyMeret + Kozepre(cim + " (nem rögzített)", 40) + NagyMeretVege);
    else
        m_ny.sor(QString(nyelv == Nyelv::Angol ? 32 : 25, ' ') + NagyMeret + cim + NagyMeretVege);
    m_ny.sor();
    m_ny.sor(KozepMeret);
    return 3;
}

QString Forint(double osszeg)
{
    return SzamFormazas(12, 2, osszeg) + " Ft";
}

#include "payslips/BerlapIro.h"

#include "payslips/BerlapTorzs.h"
#include "rules/Jogcimcsoportok.h"
#include "rules/Keresesek.h"
#include "store/Datumok.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"
#include "store/nyomtatas/NyomtatottSzoveg.h"
#include "store/rekordok/CONFIGtype.h"

#include <limits>

namespace
{
QString idegenNev(const JRtype &tetel, std::span<const JRtype> jogcimek)
{
    const auto minta = std::ranges::find(jogcimek, tetel.kod, &JRtype::kod);
    if (minta != jogcimek.end() && !SzokozTorles(minta->idegennev).isEmpty())
        return minta->idegennev;
    return tetel.idegennev.ures() ? tetel.nev.szoveg() : tetel.idegennev.szoveg();
}

// The items in the order and with the names that the payslip shows.
Berlap elokeszitve(Berlap lap, Nyelv nyelv)
{
    if (!lap.torzs)
        lap.torzs = std::make_shared<const BerlapTorzs>();
    if (!Osszetartoznak(lap.munkakor, lap.jogviszony))
        lap.munkakor = HonapMunkakore(lap.jogviszony, HonapVege(lap.honap), lap.torzs->munkakorok);
    std::ranges::stable_sort(lap.tetelek, {}, [](const JRtype &tetel) { // allowances stand below the tax they lower
        return SzochoKedvezmenyE(tetel.kod) ? 2 : tetel.kod.kezdodik("43") ? 1 : 0;
    });
    if (nyelv != Nyelv::Magyar)
        for (JRtype &tetel : lap.tetelek)
            tetel.nev = FixSzelesseg(idegenNev(tetel, lap.torzs->jogcimek()), 50);
    return lap;
}
} // namespace

BerlapIro::BerlapIro(Nyomtatas &ny, const Berlap &lap, Nyelv nyelv)
    : lap(elokeszitve(lap, nyelv)), nyelv(nyelv),
      lapok(
          ny, nyelv == Nyelv::Magyar ? LapHossz(NYCONFrek.kozepmeret) : std::numeric_limits<double>::infinity(),
          Lapozo::Tullepi, [this](int) { return fej(); },
          [&ny] {
              ny.sor();
              ny.sor(VastagBe + Kozepre("Vége az oldalnak. Folytatás a következőn", 80) + VastagKi);
              ny.ir(LapDobas);
          }),
      m_sorHossz(SorHossz(NYCONFrek.kozepmeret)), m_ny(ny)
{
}

QString BerlapIro::szoveg(const char *magyar, const char *nemet, const char *angol) const
{
    return QString::fromUtf8(nyelv == Nyelv::Magyar ? magyar : nyelv == Nyelv::Nemet ? nemet : angol);
}

void BerlapIro::sor(const QString &szoveg, const QString &szamitas)
{
    const bool elfer = margo.size() + szoveg.size() + szamitas.size() <= m_sorHossz;
    sor(elfer ? szoveg + szamitas : szoveg);
    if (!elfer)
        sor(BalraToltes(szamitas, int(szoveg.size())));
}

QString BerlapIro::honapNev() const
{
    static const QStringList NEMET = {"Januar", "Februar", "März",      "April",   "Mai",      "Juni",
                                      "Juli",   "August",  "September", "Oktober", "November", "Dezember"};
    static const QStringList ANGOL = {"January", "February", "Märch",     "April",   "May",      "June",
                                      "July",    "August",   "September", "October", "November", "December"};
    if (lap.honap < 1 || lap.honap > 12)
        return szoveg(" egyedi", " Einzelabrechnung", " individual payroll");
    return nyelv == Nyelv::Magyar ? HonapNev(lap.honap) : (nyelv == Nyelv::Nemet ? NEMET : ANGOL)[lap.honap - 1];
}

// Returns the lines that count, which only matter in Hungarian.
int BerlapIro::fej()
{
    const bool magyar = nyelv == Nyelv::Magyar;
    const JVMtype &munkakor = lap.munkakor;
    const QString behuzas(10, ' ');
    int sorok = 6;
    m_ny.LapFejlec();
    const QString cim = szoveg("Bérszámfejtő lap", "Lohnjournal", "Payslip");
    if (lap.nemRogzitett && magyar)
        m_ny.sor(NagyMeret + Kozepre(cim + " (nem rögzített)", 40) + NagyMeretVege);
    else
        m_ny.sor(QString(nyelv == Nyelv::Angol ? 32 : 25, ' ') + NagyMeret + cim + NagyMeretVege);
    m_ny.sor();
    m_ny.sor(Kozepre(szoveg("Számfejtési időszak: ", "Abrechnungsperiode des Jahres ", "Time period ") + AktualisEv +
                         ". " + honapNev(),
                     80));
    if (magyar && lap.jogviszony.jelleg == Jelleg::Megbizas && !UresDatumE(munkakor.fixkezd) &&
        !UresDatumE(munkakor.fixvege)) {
        m_ny.sor(Kozepre("A megbízás érvényessége: " + munkakor.fixkezd + " - " + munkakor.fixvege, 80));
        ++sorok;
    }
    m_ny.sor(KozepMeret);
    m_ny.sor(Ismetlendo + behuzas + VastagBe +
             FixSzelesseg(DolgozoNeve(lap.dolgozo), magyar                  ? 40
                                                    : nyelv == Nyelv::Nemet ? 58
                                                                            : 57) +
             VastagKi + szoveg(" FEOR: ", " FEOR WAGON: ", " FEOR : ") + FixSzelesseg(munkakor.feor, 8));
    QString munkakorSor = behuzas + szoveg("Munkakör: ", "Berufsbezeichung: ", "Position: ") +
                          FixSzelesseg(munkakor.munkakor, nyelv == Nyelv::Angol ? 39 : 30) +
                          szoveg(" Adóazonosító: ", " USt.-Id.-Nr.:   ", " Tax ID number: ") + lap.dolgozo.adoazon;
    if (const QString azonosito = SzokozTorles(lap.dolgozo.okt_azon); magyar && !azonosito.isEmpty())
        munkakorSor += KisMeret + " Oktatási azonosító: " + azonosito + MeretVissza; // or it would leave the paper
    m_ny.sor(munkakorSor);
    if (!magyar)
        return sorok;
    if (CONFIGrek.helynyomt) {
        m_ny.sor(behuzas + "Munkahely megnevezése : " + munkakor.mhnev);
        ++sorok;
    }
    m_ny.sor();
    return sorok + 1;
}

QString Forint(double osszeg)
{
    return SzamFormazas(12, 2, osszeg) + " Ft";
}

QString OsszegSor(const QString &szoveg, QChar jel, double osszeg, int szelesseg)
{
    return JobbraToltes(szoveg, szelesseg - 1) + jel + Forint(osszeg);
}

QString TetelSzoveg(const JRtype &tetel)
{
    return tetel.kod + " " + tetel.nev;
}

QString TetelSzorzat(const JRtype &tetel)
{
    const bool ertekbol = tetel.sz_ert == Kerekites(0, tetel.szorzo * tetel.erteke); // whatever its base is
    const double egyszer = ertekbol                           ? tetel.erteke
                           : tetel.egyseg == Egyseg::Szazalek ? Kerekites(2, tetel.sz_alap * tetel.erteke / 100)
                                                              : tetel.sz_alap;
    return tetel.szorzo > 1 ? " (" + SzamSzoveg(tetel.szorzo) + "X" + SzamSzoveg(egyszer) + " Ft)" : QString();
}

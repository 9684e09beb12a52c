#pragma once
#include "payslips/BerszamfejtoLap.h"
#include "store/nyomtatas/Lapozo.h"

// What the blocks of a payslip share: the payroll, its language, and the page that is being written.
class BerlapIro
{
public:
    BerlapIro(Nyomtatas &ny, const Berlap &lap, Nyelv nyelv);

    const Berlap &lap;
    const Nyelv nyelv;
    QString margo = QString(10, ' '); // before every line of the body
    Lapozo lapok;                     // only the Hungarian payslip has more than one page

    // The text in the language of the payslip.
    QString szoveg(const char *magyar, const char *nemet, const char *angol) const;

    void sor(const QString &szoveg, int sorok = 1) { lapok.sor(margo + szoveg, sorok); }
    void vastag(const QString &szoveg, int sorok = 1) { lapok.sor(VastagBe + margo + szoveg + VastagKi, sorok); }
    void vonal(int sorok = 1) { sor(QString(75, '-'), sorok); }
    void uresSor(int sorok = 1) { lapok.sor({}, sorok); }

private:
    int fej();
    Nyomtatas &m_ny;
};

// An amount as the payslip shows it behind a label.
QString Forint(double osszeg);

// The blocks, in their order.
void BerlapMunkaido(BerlapIro &iro); // or what was paid under simplified employment
void BerlapBrutto(BerlapIro &iro);

// The working time as a calendar, with the days by kind beside it. `dij`: the daily absence fee, when there is one to
// tell.
void BerlapNaptar(BerlapIro &iro, double ledolgozottOrak, const QString &dij);

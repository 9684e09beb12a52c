#pragma once
#include "payslips/BerszamfejtoLap.h"
#include "store/nyomtatas/Lapozo.h"

// What the blocks of a payslip share: the payroll, its language, and the page that is being written.
class BerlapIro
{
public:
    BerlapIro(Nyomtatas &ny, const Berlap &lap, Nyelv nyelv);

    const Berlap lap; // its items in the order and with the names that it shows
    const Nyelv nyelv;
    QString margo = QString(10, ' '); // before every line of the body
    Lapozo lapok;                     // only the Hungarian payslip has more than one page

    // The text in the language of the payslip.
    QString szoveg(const char *magyar, const char *nemet, const char *angol) const;

    void sor(const QString &szoveg, int sorok = 1) { lapok.sor(margo + szoveg, sorok); }
    // With the way in which its amount was calculated, which gets a line of its own when the paper is too narrow.
    void sor(const QString &szoveg, const QString &szamitas);
    void vastag(const QString &szoveg, int sorok = 1) { lapok.sor(VastagBe + margo + szoveg + VastagKi, sorok); }
    void vonal(int sorok = 1) { sor(QString(75, '-'), sorok); }
    void uresSor(int sorok = 1) { lapok.sor({}, sorok); }

private:
    int fej();
    QString honapNev() const;
    const int m_sorHossz;
    Nyomtatas &m_ny;
};

// An amount as the payslip shows it behind a label.
QString Forint(double osszeg);
// A label, the sign of its amount, and the amount, in the columns that all blocks keep to.
QString OsszegSor(const QString &szoveg, QChar jel, double osszeg, int szelesseg = 60);
// Code and name of a pay item, as the label of its line.
QString TetelSzoveg(const JRtype &tetel);
// What stands behind its amount: the multiplier, when it says something.
QString TetelSzorzat(const JRtype &tetel);

template <class F> double TetelOsszeg(const Berlap &lap, F melyek)
{
    double osszeg = 0;
    for (const JRtype &tetel : lap.tetelek)
        if (melyek(tetel))
            osszeg += tetel.sz_ert;
    return osszeg;
}

// The blocks, in their order.
void BerlapMunkaido(BerlapIro &iro); // or what was paid under simplified employment
void BerlapBrutto(BerlapIro &iro);
void BerlapJuttatasok(BerlapIro &iro); // changes of the tax bases, additions to the net, fringe benefits
void BerlapNetto(BerlapIro &iro);      // deductions, transfers, and what is left to pay
void BerlapMunkaltato(BerlapIro &iro); // what the employer pays on the wage
void BerlapTajekoztato(BerlapIro &iro);

// The working time as a calendar, with the days by kind beside it. `dij`: the daily absence fee, when there is one to
// tell.
void BerlapNaptar(BerlapIro &iro, double ledolgozottOrak, const QString &dij);

#pragma once
#include "store/Allapot.h"

#include <ranges>

// Dates are texts yyyy.mm.dd; UresDatum is the empty one. A month is yyyy.mm, or yyyy.mm.00 where a date is asked for.
// Every year that divides by 4 is a leap year.

// Some fields hold an empty text in place of the empty date.
bool UresDatumE(const QString &datum);

// The empty date or a plausible date of the processed year; months up to 13 and the day 00 pass.
bool DatumJo(const QString &datum);

// Whether the calendar has this day, in whatever year.
bool DatumLetezik(const QString &datum);

// A text that is no date counts as 1980.01.01.
QString DatumNoveles(const QString &datum, int napok);
QString DatumCsokkentes(const QString &datum, int napok);

// From the first to the last day, both counted: 1 to 1000, or 0 when one of them is not in the processed year.
int NapokSzama(const QString &tol, const QString &ig);

QString HonapSzoveg(int honap, int ev = AktualisEv.toInt()); // yyyy.mm
QString NapSzoveg(int honap, int nap);                       // yyyy.mm.dd, of the processed year
QString HonapVege(int honap);                                // its last day

QString HonapNev(int honap);
QString HonapNevNagy(int honap);              // "Január", as lists and headings have it
QStringList HonapLista(const QString &nincs); // to choose from; the first line, 0, means none
QString NapNev(int nap);                      // 1 is Monday, 0 and 7 are Sunday

// The month of EvMaiNapja() and the last one that is over then, which reports are mostly made for; at least January.
int MaiHonap();
int ElozoHonap();

// The working date, or the day of the processed year next to it: in January the year before is still worked on.
QString EvMaiNapja();

// The months of the processed year from one to another, as chosen from lists where 0 means none: going through it gives
// the numbers of its months, none when it ends before it starts.
struct HonapTartomany {
    Integer tol = 1, ig = 12;

    auto begin() const { return honapok().begin(); }
    auto end() const { return honapok().end(); }
    QString szoveg() const { return HonapNevNagy(tol) + " - " + HonapNevNagy(ig); }

private:
    std::ranges::iota_view<int, int> honapok() const
    {
        const int elso = std::max(tol, 1);
        return {elso, std::max(elso, ig + 1)};
    }
};

// What the clerk is told about a period that runs backwards.
inline const QString FORDITOTT_IDOSZAK = "Az időszak vége nem lehet korábbi, mint a kezdete!";

// A span of days to hold validity periods against; made once, before a loop. Its ends are days, or months that count
// whole: yyyy.mm or yyyy.mm.00.
class Idoszak
{
public:
    Idoszak(const QString &tol, const QString &ig);
    explicit Idoszak(const QString &mikor) : Idoszak(mikor, mikor) {}
    explicit Idoszak(int honap); // of the processed year

    // Whether something valid from the one day to the other is so on any day of the span; without a date that side is
    // open.
    bool erinti(const ShortString<10> &kezd, const ShortString<10> &vege) const;

private:
    ShortString<10> m_tol, m_ig;
};

// Days of a month of the processed year. They differ for a number that is no month: 31 and 0.
int HonapNapjai(int honap);
int HonapHossza(int honap);

// The first day of the date's quarter, one year earlier; empty for a date outside the processed year.
QString NegyedevKezdeteEgyEvvelKorabban(const QString &datum);

// By the clock of this machine. The working date, which the user may set, is MaiDatum.
QString MaiNap();
QString IdoSzoveg(); // hh:mm:ss

// The day of a file's last change, whatever form the system writes dates in; "0000.00.00" for a missing file.
QString FajlDatum(const QString &ut);

// The letters 2 to 6 of a tax identification number count the days since 1867.
QString AdoazonositobolSzuletesiDatum(const QString &adoazonosito);

#include "store/Datumok.h"

#include "store/Szamok.h"
#include "store/Szovegek.h"

#include <QDate>
#include <QFileInfo>

namespace
{
struct Nap {
    int ev = 0, honap = 0, nap = 0;
    auto operator<=>(const Nap &) const = default;

    QString szoveg() const { return NullaToltes(ev, 4) + '.' + NullaToltes(honap, 2) + '.' + NullaToltes(nap, 2); }
};

// No value: digits and dots are not in their places, or month or day are too large.
std::optional<Nap> olvas(const QString &datum)
{
    const QString szamok = CsakSzamjegyek(datum);
    if (datum.size() != 10 || szamok.size() != 8 || datum[4] != '.' || datum[7] != '.')
        return {};
    const Nap n{szamok.left(4).toInt(), szamok.mid(4, 2).toInt(), szamok.mid(6).toInt()};
    return n.honap < 14 && n.nap < 32 ? std::optional(n) : std::nullopt;
}

Nap kezdonap(const QString &datum)
{
    if (datum == UresDatum)
        return {};
    const auto n = olvas(datum);
    return n && n->ev >= 1900 && n->ev <= 2050 ? *n : Nap{1980, 1, 1};
}

int honapHossza(int ev, int honap)
{
    constexpr int HOSSZAK[] = {0, 31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
    return honap < 1 || honap > 12 ? 0 : HOSSZAK[honap] + (honap == 2 && ev % 4 == 0 ? 1 : 0);
}

void lep(Nap &n)
{
    const int hossz = honapHossza(n.ev, n.honap);
    if (++n.nap > hossz && hossz != 0) {
        n.nap -= hossz;
        ++n.honap;
    }
    if (n.honap > 12) {
        n.honap = 1;
        ++n.ev;
    }
}

void visszalep(Nap &n)
{
    if (--n.nap > 0)
        return;
    if (--n.honap < 1) {
        n.honap = 12;
        --n.ev;
    }
    n.nap = honapHossza(n.ev, n.honap);
}
} // namespace

bool UresDatumE(const QString &datum)
{
    return datum.isEmpty() || datum == UresDatum;
}

bool DatumJo(const QString &datum)
{
    return datum == UresDatum || (datum.left(4) == AktualisEv && olvas(datum));
}

bool DatumLetezik(const QString &datum)
{
    return QDate::fromString(datum, "yyyy.MM.dd").isValid();
}

QString DatumNoveles(const QString &datum, int napok)
{
    Nap n = kezdonap(datum);
    for (int i = 0; i < napok; ++i)
        lep(n);
    return n.szoveg();
}

QString DatumCsokkentes(const QString &datum, int napok)
{
    if (datum == UresDatum)
        return datum;
    Nap n = kezdonap(datum);
    for (int i = 0; i < napok; ++i)
        visszalep(n);
    return n.szoveg();
}

int NapokSzama(const QString &tol, const QString &ig)
{
    if (!DatumJo(tol) || !DatumJo(ig))
        return 0;
    Nap n = kezdonap(tol);
    const Nap vege = kezdonap(ig);
    int darab = 0;
    do {
        lep(n);
        ++darab;
    } while (n <= vege && darab < 1000);
    return darab;
}

QString EvMaiNapja()
{
    return std::clamp(MaiDatum, EvElsoNapja(), EvUtolsoNapja());
}

int MaiHonap()
{
    return EvMaiNapja().mid(5, 2).toInt();
}

int ElozoHonap()
{
    return MaiDatum > EvUtolsoNapja() ? 12 : std::max(MaiHonap() - 1, 1);
}

Idoszak::Idoszak(const QString &tol, const QString &ig)
    : m_tol(tol.endsWith(".00") ? tol.left(7) : tol),
      m_ig(ig.size() == 7 || ig.endsWith(".00") ? ig.left(7) + ".99" : ig)
{
}

Idoszak::Idoszak(int honap) : Idoszak(HonapSzoveg(honap)) {}

bool Idoszak::erinti(const ShortString<10> &kezd, const ShortString<10> &vege) const
{
    return kezd <= m_ig && (vege.ures() || vege >= m_tol || vege == Datum()); // no date is before every date
}

int HonapNapjai(int honap)
{
    const int hossz = HonapHossza(honap);
    return hossz == 0 ? 31 : hossz;
}

int HonapHossza(int honap)
{
    return honapHossza(AktualisEv.toInt(), honap);
}

QString NegyedevKezdeteEgyEvvelKorabban(const QString &datum)
{
    const int ev = AktualisEv.toInt();
    const QString honap = datum.left(7);
    if (honap < HonapSzoveg(1) || honap >= HonapSzoveg(1, ev + 1))
        return {};
    int elso = 1;
    for (int kezdo : {4, 7, 10})
        if (honap >= HonapSzoveg(kezdo))
            elso = kezdo;
    return Nap{ev - 1, elso, 1}.szoveg();
}

QString MaiNap()
{
    return QDate::currentDate().toString("yyyy.MM.dd");
}

QString IdoSzoveg()
{
    return QTime::currentTime().toString("HH:mm:ss");
}

QString FajlDatum(const QString &ut)
{
    const QFileInfo fajl(ut);
    return fajl.exists() ? fajl.lastModified().toString("yyyy.MM.dd") : "0000.00.00";
}

QString AdoazonositobolSzuletesiDatum(const QString &adoazonosito)
{
    const int napok = SzamTisztitas(adoazonosito.mid(1, 5)).toInt();
    return QDate(1867, 1, 1).addDays(napok).toString("yyyy.MM.dd");
}

QString HonapSzoveg(int honap, int ev)
{
    return QString::number(ev) + '.' + NullaToltes(honap, 2);
}

QString NapSzoveg(int honap, int nap)
{
    return HonapSzoveg(honap) + '.' + NullaToltes(nap, 2);
}

QString HonapVege(int honap)
{
    return NapSzoveg(honap, HonapNapjai(honap));
}

QString HonapNev(int honap)
{
    static const QStringList NEVEK = {"",       "január",    "február",    "március", "április",  "május",   "június",
                                      "július", "augusztus", "szeptember", "október", "november", "december"};
    return NEVEK.value(honap);
}

QString HonapNevNagy(int honap)
{
    const QString nev = HonapNev(honap);
    return nev.left(1).toUpper() + nev.mid(1);
}

QStringList HonapLista(const QString &nincs)
{
    QStringList lista{nincs};
    for (int honap = 1; honap <= 12; ++honap)
        lista += HonapNevNagy(honap);
    return lista;
}

QString NapNev(int nap)
{
    static const QStringList NEVEK = {"Vasárnap",  "Hétfő",  "Kedd",    "Szerda",
                                      "Csütörtök", "Péntek", "Szombat", "Vasárnap"};
    return NEVEK.value(nap);
}

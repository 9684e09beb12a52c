#include "masterdata/Adattablak.h"
#include "store/Katalogus.h"
#include "store/Szamok.h"

namespace
{
constexpr int OSZLOPOK = 6;
constexpr int OSZLOP_SZELES = 10;

QString oszlopJel(const TDEFtype &definicio, int i)
{
    if (!definicio.engedelyezve[i])
        return "----------";
    return definicio.keplet[i].ures() ? "|  ADAT  |" : FixSzelesseg(definicio.keplet[i], OSZLOP_SZELES);
}

template <class T> QString listasor(const T &r, auto oszlop)
{
    QString sor = JobbraToltes(r.kod, 8) + " ";
    if (AdattablaCimsor(r))
        sor += FixSzelesseg(r.nev.szoveg().mid(1), 95);
    else {
        sor += FixSzelesseg(r.nev, 30);
        for (int i = 0; i < OSZLOPOK; ++i)
            sor += " " + oszlop(i);
    }
    return sor + "      ";
}

std::vector<ADATtype> ertekek(std::span<const ADATtype> rekordok, std::span<const TDEFtype> definiciok, Integer ssz,
                              Integer jvssz)
{
    std::vector<ADATtype> ertekek;
    for (ADATtype r : rekordok) {
        if (r.ssz != ssz || r.jvssz != jvssz)
            continue;
        const auto definicio = std::ranges::find(definiciok, r.kod, &TDEFtype::kod);
        if (definicio != definiciok.end())
            std::ranges::copy(definicio->engedelyezve, r.engedelyezve);
        ertekek.push_back(r);
    }
    if (!ertekek.empty())
        return ertekek;
    for (const TDEFtype &definicio : definiciok) {
        ADATtype r;
        r.ssz = ssz;
        r.jvssz = jvssz;
        r.kod = definicio.kod;
        r.nev = definicio.nev;
        std::ranges::copy(definicio.engedelyezve, r.engedelyezve);
        ertekek.push_back(r);
    }
    return ertekek;
}
} // namespace

QString BelepesiAdatlap()
{
    return "ADATLAP" + AktualisEv;
}

QString AdattablaSor(const TDEFtype &definicio)
{
    return listasor(definicio, [&](int i) { return oszlopJel(definicio, i); });
}

QString AdattablaSor(const ADATtype &ertekek)
{
    return listasor(ertekek, [&](int i) {
        return ertekek.engedelyezve[i] ? SzamFormazas(OSZLOP_SZELES, 0, ertekek.ertek[i])
                                       : KarakterSor(' ', OSZLOP_SZELES);
    });
}

std::vector<ADATtype> AdattablaErtekek(const QString &nev, Integer ssz, Integer jvssz)
{
    return ertekek(ADATfile.munka(nev).rekordok(), TDEFfile.munka(nev).rekordok(), ssz, jvssz);
}

bool AdattablaTarolas(const QString &nev, Integer ssz, Integer jvssz, const std::vector<ADATtype> &uj,
                      const std::vector<ADATtype> *nyitott)
{
    const auto definiciok = TDEFfile.munka(nev).rekordok();
    bool valtozatlan = true;
    ADATfile.munka(nev).atir([&](std::vector<ADATtype> &rekordok) {
        valtozatlan = !nyitott || std::ranges::equal(ertekek(rekordok, definiciok, ssz, jvssz), *nyitott,
                                                     [](const ADATtype &egyik, const ADATtype &masik) {
                                                         return egyik.kod == masik.kod &&
                                                                std::ranges::equal(egyik.ertek, masik.ertek);
                                                     });
        if (!valtozatlan)
            return;
        std::erase_if(rekordok, [&](const ADATtype &r) { return r.ssz == ssz && r.jvssz == jvssz; });
        rekordok.insert(rekordok.end(), uj.begin(), uj.end());
    });
    return valtozatlan;
}

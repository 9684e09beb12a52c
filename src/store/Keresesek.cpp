#include "store/Keresesek.h"

#include "platform/Kerdes.h"
#include "store/Datumok.h"
#include "store/Hozzaferes.h"
#include "store/Kodtablak.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

namespace
{
QString nevbol(std::initializer_list<QString> reszek)
{
    QStringList nev;
    for (const QString &resz : reszek)
        nev += SzokozTorles(resz);
    return SzokozTorles(nev.join(' '));
}

// Empty parts leave their blanks.
template <class Reszek> QString cimsor(const Reszek &reszek)
{
    const auto &[irsz, varos, utca, jell, hazsz, epul, lh, em, ajto] = reszek;
    QStringList cim = {irsz, SzokozTorles(varos), SzokozTorles(utca), KozteruletNev(jell)};
    for (const QString &resz : {hazsz.szoveg(), epul.szoveg(), lh.szoveg(), em.szoveg(), ajto.szoveg()})
        cim += SzokozTorles(resz);
    return cim.join(' ');
}

bool penztarErvenyes(const NYPtype &tagsag, const QString &honap, const ShortString<8> &jogcim, const char *dolgozoi,
                     const char *munkaltatoi)
{
    return Idoszak(honap).erinti(tagsag.kezd, tagsag.vege) &&
           ((jogcim.kezdodik(dolgozoi) && (tagsag.djarszaz != 0 || tagsag.djarft != 0)) ||
            (jogcim.kezdodik(munkaltatoi) && (tagsag.mjarszaz != 0 || tagsag.mjarft != 0)));
}

int eletkor(const QString &szulido)
{
    return AktualisEv.toInt() - szulido.left(4).toInt();
}
} // namespace

QString DolgozoNeve(const DOLGtype &d)
{
    return nevbol({d.titulus1, d.vez_nev1, d.ker_nev1});
}

QString SzuletesiNev(const DOLGtype &d)
{
    return nevbol({d.vez_nev3, d.ker_nev3});
}

QString AnyjaNeve(const DOLGtype &d)
{
    return nevbol({d.avez_nev, d.aker_nev});
}

QString AllandoCim(const DOLGtype &d)
{
    return cimsor(d.allando());
}

QString TartozkodasiCim(const DOLGtype &d)
{
    return cimsor(d.tartozkodasi());
}

JVMtype JVMbetoltes(const JVtype &jogviszony, QString datum, const DolgozoIndex<JVMtype> &munkakorok)
{
    if (UresDatumE(datum))
        datum = AktualisEv + ".12.31";
    const QString nap = datum.mid(8), utolso = NullaToltes(HonapNapjai(datum.mid(5, 2).toInt()), 2);
    if (nap > utolso && nap != "99")
        datum = datum.left(8) + utolso;
    QString honap = datum.left(7);
    if (!UresDatumE(jogviszony.kilep))
        honap = std::min(honap, jogviszony.kilep.szoveg().left(7));
    const Idoszak mikor(datum.endsWith("12.31") ? QString() : datum.left(7), honap);

    const JVMtype *ervenyes = nullptr, *utolsoMunkakor = nullptr;
    for (const JVMtype *m : munkakorok[jogviszony.ssz]) {
        if (jogviszony.jvssz != 0 && m->jvssz != jogviszony.jvssz)
            continue;
        utolsoMunkakor = m;
        if (mikor.erinti(m->ervkezd, m->ervvege))
            ervenyes = m;
    }
    if (ervenyes || utolsoMunkakor)
        return ervenyes ? *ervenyes : *utolsoMunkakor;
    JVMtype nincs;
    std::memset(static_cast<void *>(&nincs), 0, sizeof nincs);
    return nincs;
}

QString MunkakorMegnevezes(const JVtype &jogviszony, const QString &datum, const DolgozoIndex<JVMtype> &munkakorok)
{
    const bool vanMunkakore = jogviszony.jelleg != 47 && jogviszony.jelleg != 48;
    const Idoszak mikor(datum);
    for (const JVMtype *m : munkakorok[jogviszony.ssz])
        if (vanMunkakore && m->jvssz == jogviszony.jvssz && mikor.erinti(m->ervkezd, m->ervvege))
            return JobbraToltes(m->munkakor, 30);
    return KarakterSor(' ', 30);
}

QString FEORujKod(const QString &regiKod, std::span<const FEORtype> kodok)
{
    const ShortString<8> keresett = JobbraToltes(regiKod, 8);
    const auto hol = std::find_if(kodok.begin(), kodok.end(), [&](const FEORtype &f) { return f.regikod == keresett; });
    return hol == kodok.end() ? "" : hol->ujkod.szoveg();
}

bool BankszamlaErvenyes(const DBtype &szamla, const QString &honap)
{
    return Idoszak(honap).erinti(szamla.kezd, szamla.vege);
}

bool EgeszsegpenztarErvenyes(const EGPtype &tagsag, const QString &honap, const ShortString<8> &jogcim)
{
    return penztarErvenyes(tagsag, honap, jogcim, "3202", "3201");
}

bool NyugdijpenztarErvenyes(const NYPtype &tagsag, const QString &honap, const ShortString<8> &jogcim)
{
    return penztarErvenyes(tagsag, honap, jogcim, "2202", "2203");
}

int GyermekPotszabadsag(const CSALSZABtype &csalad)
{
    int gyermekek = 0;
    for (int i = 1; i <= csalad.nev.size(); ++i)
        if (!SzokozTorles(csalad.nev[i]).isEmpty() && !UresDatumE(csalad.szulido[i]) &&
            eletkor(csalad.szulido[i]) <= 16)
            ++gyermekek;
    constexpr int NAPOK[] = {0, 2, 4, 7};
    return NAPOK[std::min(gyermekek, 3)];
}

int AlapSzabadsag(const DOLGtype &dolgozo, const ShortString<8> &feor)
{
    if (feor.kezdodik("2421"))
        return 46;
    struct Sor {
        int kortol, napok;
    };
    constexpr Sor SOROK[] = {{45, 30}, {43, 29}, {41, 28}, {39, 27}, {37, 26}, {35, 25},
                             {33, 24}, {31, 23}, {28, 22}, {25, 21}, {18, 20}};
    const int kor = eletkor(dolgozo.szulido);
    const auto *sor = std::find_if(std::begin(SOROK), std::end(SOROK), [=](const Sor &s) { return s.kortol <= kor; });
    return sor == std::end(SOROK) ? 25 : sor->napok; // the young have five days more
}

CSALSZABtype SzabadsagAdatok(const DOLGtype &dolgozo, const ShortString<8> &feor,
                             const DolgozoIndex<CSALSZABtype> &szabadsagok)
{
    if (const CSALSZABtype *van = szabadsagok.elso(dolgozo.ssz))
        return *van;
    CSALSZABtype uj;
    uj.alapszab = AlapSzabadsag(dolgozo, feor);
    return uj;
}

double EvesSzabadsag(const DOLGtype &dolgozo, const JVtype &jogviszony, const CSALSZABtype &szabadsag)
{
    const int teljes = szabadsag.alapszab + szabadsag.egykieg;
    const QString elsoNap = EvElsoNapja(), utolsoNap = AktualisEv + ".12.31";
    const QString belep = jogviszony.belep, kilep = jogviszony.kilep;
    const bool evVegeig = UresDatumE(kilep) || kilep >= utolsoNap;
    if (belep <= elsoNap && evVegeig)
        return teljes;
    const QString tol = std::max(belep, elsoNap);
    const int napok = NapokSzama(tol, evVegeig ? utolsoNap : kilep);
    const double aranyos = napok / 365.0 * teljes; // also in a leap year
    if (FejlesztoiMod())
        uzenet(QString("CSAK NEKEM JELENIK MEG: \n%1\nMivel nem teljes év, arányosítom a szabadságot!\n"
                       "Kezdő időpont: %2 kilépés %3 %4 nap, arányosan %5 nap szabadság")
                   .arg(DolgozoNeve(dolgozo), tol, kilep, QString::number(napok), SzamFormazas(0, 0, aranyos)));
    return Kerekites(2, aranyos);
}

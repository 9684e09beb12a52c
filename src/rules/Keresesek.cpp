#include "rules/Keresesek.h"
#include "store/Kozteruletek.h"

#include "platform/Kerdes.h"
#include "rules/Kodtablak.h"
#include "store/Datumok.h"
#include "store/Hozzaferes.h"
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

// A number that was never given, or given as zeros, tells nothing.
template <class Szam> bool vanSzam(const Szam &a)
{
    return std::ranges::any_of(a.bajtok(), [](char c) { return c > '0'; });
}

template <class Szam> bool azonosSzam(const Szam &a, const Szam &b)
{
    return a.bajtok().trimmed() == b.bajtok().trimmed() && vanSzam(a);
}

bool azonosNev(const DOLGtype &a, const DOLGtype &b)
{
    return a.vez_nev1.bajtok().trimmed() == b.vez_nev1.bajtok().trimmed() &&
           a.ker_nev1.bajtok().trimmed() == b.ker_nev1.bajtok().trimmed();
}

// Whether two records are of the same person. Each of these may have been corrected since; the surest stands first.
constexpr bool (*SZEMELYAZONOSSAG[])(const DOLGtype &, const DOLGtype &) = {
    [](const DOLGtype &a, const DOLGtype &b) { return azonosSzam(a.adoazon, b.adoazon); },
    [](const DOLGtype &a, const DOLGtype &b) { return azonosSzam(a.tajszam, b.tajszam); },
    [](const DOLGtype &a, const DOLGtype &b) { return azonosSzam(a.szulido, b.szulido) && azonosNev(a, b); }};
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

QStringList CimekOszlopban(const QString &elso, const QString &masodik)
{
    const QString bal = VegSzokozTorles(elso), jobb = VegSzokozTorles(masodik);
    if (bal.size() > 40 && !jobb.isEmpty())
        return {bal, QString(41, ' ') + jobb};
    return {JobbraToltes(bal, 40) + ' ' + jobb};
}

bool MaganpenztariTagsagE(const NYPtype &tagsag, const QString &nap)
{
    return tagsag.jelleg == PenztarJelleg::Kotelezo && tagsag.kezd.szoveg() <= nap &&
           (UresDatumE(tagsag.vege) || tagsag.vege.szoveg() >= nap);
}

Integer ElozoEviSorszam(const DOLGtype &dolgozo, const DolgozoIndex<DOLGtype> &elozoEvben)
{
    const DOLGtype *akkor = elozoEvben.elso(dolgozo);
    if (akkor && std::ranges::any_of(SZEMELYAZONOSSAG, [&](auto azonos) { return azonos(*akkor, dolgozo); }))
        return akkor->ssz;
    for (const auto azonos : SZEMELYAZONOSSAG)
        for (const DOLGtype &d : elozoEvben.rekordok())
            if (azonos(d, dolgozo))
                return d.ssz;
    return 0;
}

bool UgyanazASzemely(const DOLGtype &a, const DOLGtype &b)
{
    const auto elter = [&](auto mezo) { return vanSzam(a.*mezo) && vanSzam(b.*mezo) && !azonosSzam(a.*mezo, b.*mezo); };
    return std::ranges::any_of(SZEMELYAZONOSSAG, [&](auto azonos) { return azonos(a, b); }) ||
           (azonosNev(a, b) && !elter(&DOLGtype::adoazon) && !elter(&DOLGtype::tajszam) && !elter(&DOLGtype::szulido));
}

QString TavalyNemAzonosithato(const DOLGtype &dolgozo, const DOLGtype *tavalyiSzamon)
{
    const QString szoveg = "Nem tudtam beazonosítani a tavalyi jogviszonyát a dolgozónak!";
    if (!tavalyiSzamon)
        return szoveg;
    return szoveg + QString("\n%1 %2 (tavaly ezen a sorszámon: %3)")
                        .arg(QString::number(dolgozo.ssz), DolgozoNeve(dolgozo), DolgozoNeve(*tavalyiSzamon));
}

JVMtype HonapMunkakore(const JVtype &jogviszony, const QString &mikor, const DolgozoIndex<JVMtype> &munkakorok)
{
    QString honap = UresDatumE(mikor) ? HonapSzoveg(12) : mikor.left(7);
    if (!UresDatumE(jogviszony.kilep))
        honap = std::min(honap, jogviszony.kilep.szoveg().left(7));
    const Idoszak ekkor(honap);
    const auto rangja = [&](const JVMtype &m) {
        return std::tuple(ekkor.erinti(m.ervkezd, m.ervvege), ekkor.erinti(m.ervkezd, {}), m.ervkezd.bajtok());
    };
    const JVMtype *talalt = nullptr;
    for (const JVMtype *m : munkakorok[jogviszony.ssz])
        if ((jogviszony.jvssz == 0 || m->jvssz == jogviszony.jvssz) && (!talalt || rangja(*m) >= rangja(*talalt)))
            talalt = m;
    if (talalt)
        return *talalt;
    JVMtype nincs;
    std::memset(static_cast<void *>(&nincs), 0, sizeof nincs);
    return nincs;
}

JVMtype EvVegiMunkakor(const JVtype &jogviszony, const DolgozoIndex<JVMtype> &munkakorok)
{
    return HonapMunkakore(jogviszony, HonapSzoveg(12), munkakorok);
}

QString Szamlaszam(const ShortString<26> &belfoldi, const ShortString<34> &iban)
{
    const QString jelek = iban.szoveg().remove('-').remove(' ');
    return CsakSzamjegyek(belfoldi).isEmpty() && !jelek.isEmpty() ? jelek : belfoldi.szoveg();
}

JVMtype SzamfejtesMunkakore(int honap, const BJtype &fej, const JVtype &jogviszony,
                            const DolgozoIndex<JVMtype> &munkakorok)
{
    const JVMtype *sajat = fej.efjell != EFJelleg::Nincs ? munkakorok.elso(fej) : nullptr;
    return sajat ? *sajat : HonapMunkakore(jogviszony, HonapVege(honap), munkakorok);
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

#include "maintenance/TaroltSorok.h"
#include "rules/Keresesek.h"
#include "rules/Szabalyok.h"
#include "store/HonapAdatok.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

namespace
{
struct Oszlop {
    const char *fej;
    Integer HMItype::*szam;
};
const Oszlop MUNKAIDO[] = {
    {"Szf.", &HMItype::hanyadik},      {"Munkanap", &HMItype::munkanap},      {"Naptári", &HMItype::naptarinap},
    {"Ledolg.", &HMItype::ledolgnap},  {"Szabadság", &HMItype::fizszab},      {"FN.szab.", &HMItype::fnszab},
    {"Fiz.táv.", &HMItype::fiztavol},  {"FN.táv.", &HMItype::fntavol},        {"Betegszab.", &HMItype::betegszab},
    {"Táppénz", &HMItype::tappenznap}, {"Ünnep", &HMItype::fizunnep},         {"Pihenő", &HMItype::pihenonap},
    {"Kieső", &HMItype::kiesonap},     {"Egyéb kieső", &HMItype::egyebkieso}, {"Nem alk.", &HMItype::nemalkalm},
};

// A deletion makes these files, looking does not.
template <class T> DolgozoIndex<T> toroltek(const RekordFile<T> &fajl)
{
    return QFile::exists(fajl.ut()) ? fajl.rekordok() : RekordNezet<T>();
}
} // namespace

QString SzemelyOszlopok(Integer ssz, const QString &jogviszony, const DOLGtype *dolgozo)
{
    return BalraToltes(ssz, 4) + ' ' + BalraToltes(jogviszony, 2) + ' ' +
           FixSzelesseg(dolgozo ? DolgozoNeve(*dolgozo) : QString(), 26) + ' ';
}

QString MunkaidoSor(const HMItype &munkaido)
{
    QStringList szamok;
    for (const auto &[fej, szam] : MUNKAIDO)
        szamok += BalraToltes(munkaido.*szam, int(QString(fej).size()));
    return szamok.join(' ');
}

QString MunkaidoFej()
{
    QStringList fejek;
    for (const Oszlop &oszlop : MUNKAIDO)
        fejek += oszlop.fej;
    return fejek.join(' ');
}

QString LetiltasReszSor(const TKBtype &resz)
{
    return QString("%1.").arg(resz.ev) + NullaToltes(resz.ho, 2) + ' ' + BalraToltes(resz.hanyadik, 4) + ' ' +
           JobbraToltes(resz.hatsz, 20) + ' ' + FixSzelesseg(resz.kedvn, 30) + ' ' + FixSzelesseg(resz.banksz, 26) +
           ' ' + SzamFormazas(14, 0, resz.szamolt);
}

DolgozoIndex<BJtype> ToroltSzamfejtesek(int honap)
{
    return toroltek(BJfile.toroltek(honap));
}

int SzamfejtesNaptariNapjai(int honap, const BJtype &fej)
{
    if (!NormalE(fej))
        return 0;
    // When a payroll is deleted, its working time goes too or is left to the next one of the job.
    const HonapAdatok adatok(honap);
    const DolgozoIndex<HMItype> torolt = toroltek(HMTRfile.munka(honap));
    for (const DolgozoIndex<HMItype> *munkaidok : {&adatok.munkaidok.index(), &torolt})
        for (const HMItype *m : (*munkaidok)[fej.ssz])
            if (m->jvssz == fej.jvssz && m->JVMssz == fej.JVMssz)
                return m->naptarinap;
    return 0;
}

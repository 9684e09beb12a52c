#include "masterdata/Jogcimek.h"

#include "rules/Jogcimcsoportok.h"
#include "rules/Kodtablak.h"
#include "store/Szamok.h"
#include "store/nyomtatas/Lapozo.h"

namespace
{
QString hatas(const JRtype &tetel)
{
    if (tetel.noveli)
        return "Növeli";
    if (!tetel.foglalk)
        return "Dolg.tól vonom";
    return StartKedvezmenyE(tetel.kod) ? "Szocho ked. " : "Fogl. fizeti";
}

QString kod(const JRtype &tetel)
{
    return JobbraToltes(tetel.kod, 8) + ' ';
}
QString csoportcim(const JRtype &tetel)
{
    return tetel.nev.szoveg().mid(1);
}
} // namespace

const Allomany<JRtype> *JogcimHely::forras() const
{
    if (allomany == &JOGCkozpontifile)
        return nullptr;
    return ceges() ? &JOGCkozpontifile : &JOGCfile;
}

bool JogcimHely::ide(const JRtype &tetel) const
{
    return !bertabla() || (tetel.ssz == ssz && tetel.jvssz == jvssz && tetel.JVMssz == JVMssz);
}

void JogcimHely::kulcsok(JRtype &tetel) const
{
    tetel.ssz = ssz;
    tetel.jvssz = jvssz;
    tetel.JVMssz = JVMssz;
}

RekordNezet<JRtype> CegesJogcimek()
{
    const auto lista = JOGCfile.munka();
    if (auto jogcimek = lista.rekordok(); !jogcimek.empty())
        return jogcimek;
    const auto kozponti = JOGCkozpontifile.munka().rekordok();
    lista.atir([&](std::vector<JRtype> &tetelek) {
        if (tetelek.empty())
            tetelek.assign(kozponti.begin(), kozponti.end());
    });
    return lista.rekordok();
}

bool JogcimCsoportcim(const JRtype &tetel)
{
    return tetel.nev.kezdodik("\\");
}

QString JogcimKodNev(const JRtype &tetel)
{
    return SzokozTorles(tetel.kod) + " " + SzokozTorles(tetel.nev);
}

QString JogcimSor(const JRtype &tetel)
{
    const QString szamElott = KarakterSor(' ', 6);
    if (JogcimCsoportcim(tetel))
        return (kod(tetel) + csoportcim(tetel)).left(59) + KarakterSor(' ', 62) + szamElott;
    return kod(tetel) + FixSzelesseg(tetel.nev, 40) + ' ' + SzamFormazas(10, 2, tetel.erteke) + ' ' +
           FixSzelesseg(JogcimEgysegek.value(tetel.egyseg), 6) + ' ' + FixSzelesseg(hatas(tetel), 12) + ' ' +
           JobbraToltes(tetel.idkezd, 10) + ' ' + JobbraToltes(tetel.idvege, 10) + szamElott;
}

QString JogcimValasztasSor(const JRtype &tetel)
{
    if (JogcimCsoportcim(tetel))
        return kod(tetel) + csoportcim(tetel);
    return kod(tetel) + FixSzelesseg(tetel.nev, 50) + ' ' + SzamFormazas(12, 2, tetel.erteke) + ' ' +
           JogcimEgysegek.value(tetel.egyseg);
}

void JogcimNyomtatas(Nyomtatas &ny, const JogcimHely &hely, const QString &cim)
{
    const QString vonal = KarakterSor(' ', 3) + KarakterSor('-', 89);
    const auto fej = [&](int oldal) {
        ny.LapFejlec();
        ny.sor("  " + FixSzelesseg(cim, 47) + " Oldal: " + QString::number(oldal) + " Dátum: " + MaiDatum);
        ny.sor(KozepMeret);
        ny.sor("   Jogcím   Szöveg                                                    Érték egység   [K] [H]");
        ny.sor(vonal);
        return 4;
    };
    const auto lab = [&] {
        ny.sor(vonal);
        ny.sor("   [K] MUN=munkáltató, DOL=dolgozó [H] NÖV=növel CSK=csökkent");
        ny.ir(NormalMeret + LapDobas);
    };
    Lapozo lapok(ny, LapHossz(NYCONFrek.kozepmeret), Lapozo::Tullepi, fej, lab);
    lapok.nyit();
    for (const JRtype &tetel : hely.fajl().rekordok()) {
        if (hely.bertabla() && tetel.ssz != hely.ssz)
            continue;
        if (JogcimCsoportcim(tetel))
            lapok.sor(VastagBe + "   " + kod(tetel) + csoportcim(tetel).left(41) + VastagKi);
        else
            lapok.sor("   " + kod(tetel) + JobbraToltes(tetel.nev, 50) + ' ' + SzamPonttal(12, 3, tetel.erteke) + ' ' +
                      FixSzelesseg(JogcimEgysegek.value(tetel.egyseg), 8) + ' ' +
                      (tetel.noveli    ? "    NÖV"
                       : tetel.foglalk ? "MUN CSK"
                                       : "DOL CSK"));
        lapok.ellenoriz();
    }
    lapok.lezar();
}

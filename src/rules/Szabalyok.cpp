#include "rules/Szabalyok.h"

#include "platform/Beallitasok.h"
#include "platform/Kerdes.h"
#include "rules/Kodtablak.h"
#include "store/RegiRekordok.h"
#include "store/Szamok.h"

namespace
{
constexpr Double BJtype::*OSSZEGEK[] = {
    &BJtype::brutto,        &BJtype::kifizj,      &BJtype::betegsz,       &BJtype::tappenz,
    &BJtype::csaltam,       &BJtype::ledolgoz,    &BJtype::tavoldij,      &BJtype::atlagker,
    &BJtype::TBalap,        &BJtype::szocado,     &BJtype::EFOejsz,       &BJtype::EFOtulm,
    &BJtype::jarkiegA,      &BJtype::EKHOalap,    &BJtype::anyugdd,       &BJtype::aegbiztd,
    &BJtype::nyugdd,        &BJtype::egbiztd,     &BJtype::MNYP,          &BJtype::adoalap,
    &BJtype::ktsg_ft,       &BJtype::rendszeres,  &BJtype::nem_rendsz,    &BJtype::kifizal,
    &BJtype::szjam,         &BJtype::szjak,       &BJtype::szjakem,       &BJtype::szjakek,
    &BJtype::CafjEHO27,     &BJtype::MEPJD,       &BJtype::CafjSZJA,      &BJtype::CafjEHO10,
    &BJtype::euszolg,       &BJtype::nettohoz,    &BJtype::CafKedvA,      &BJtype::CafAlap,
    &BJtype::LevEHOalap,    &BJtype::LevontEHO,   &BJtype::UtanaEHOalap,  &BJtype::UtanaEHO,
    &BJtype::Szakk,         &BJtype::Rehab,       &BJtype::egyeble,       &BJtype::ST1alap,
    &BJtype::ST2alap,       &BJtype::EFOvas,      &BJtype::csalkedvjar_a, &BJtype::csalkedvjar_o,
    &BJtype::csalkedvjar_t, &BJtype::cskj_tegb,   &BJtype::cskj_pegb,     &BJtype::cskj_nyj,
    &BJtype::csalkedv,      &BJtype::kozteher,    &BJtype::RehabKedvAlap, &BJtype::EgyebSzochoKedv,
    &BJtype::EKHOtavol,     &BJtype::SzakkAlapja, &BJtype::EFOfizun,      &BJtype::EFOment,
    &BJtype::EHkedv,        &BJtype::EFOdu,
};
} // namespace

bool CegreBeallitva(const char *kulcs)
{
    for (const QString &ceg : beallitas(kulcs).split(','))
        if (ceg.trimmed() == CegKonyvtar)
            return true;
    return false;
}

bool EgyeniVallalkozoE(const JVtype &jogviszony)
{
    return Egyike(jogviszony.jelleg, {7, 22, 23, 24, 52, 53});
}

bool TarsasVallalkozoE(const JVtype &jogviszony)
{
    return Egyike(jogviszony.jelleg, {1, 3, 6, 25, 26, 27});
}

bool EgyszerusitettE(const JVtype &jogviszony)
{
    return Egyike(jogviszony.jelleg, {47, 48});
}

bool EvasCeg()
{
    return CEGrek.adosz.szoveg().mid(9, 1) == "3";
}

bool SzakkepzesiKoteles(const JVtype &jogviszony)
{
    const Integer jelleg = jogviszony.jelleg;
    return !jogviszony.SzakkTilt && !EgyeniVallalkozoE(jogviszony) &&
           !(jelleg == 1 && (CONFIGrek.tagnemfizetsz || EvasCeg())) && jelleg != 6 &&
           !(jelleg == 19 && CONFIGrek.tanulonal_szak != 100);
}

bool KozfoglalkoztatasE(const JVtype &jogviszony, const JVMtype &munkakor)
{
    return munkakor.bermod != 0 || CONFIGrek.fizunmod == 251 || jogviszony.jelleg == 54;
}

void BJosszeadas(BJtype &cel, const BJtype &forras)
{
    for (const auto osszeg : OSSZEGEK)
        cel.*osszeg += forras.*osszeg;
}

void BJosszeadasSzorzoval(BJtype &cel, const BJtype &forras, double szorzo)
{
    for (const auto osszeg : OSSZEGEK)
        cel.*osszeg += Kerekites(2, forras.*osszeg * szorzo);
}

void BJszorzas(BJtype &fej, double szorzo)
{
    for (const auto osszeg : OSSZEGEK)
        fej.*osszeg *= szorzo;
    fej.EredetiBrut *= szorzo;
}

double RehabKedvezmeny(const BJtype &fej)
{
    return Kerekites(0, fej.RehabKedvAlap * 19.5 / 100);
}

StartKedvezmeny StartKedvezmenye(const JRtype &tetel)
{
    if (!tetel.kod.kezdodik("4301", "4302") || tetel.sz_ert == 0)
        return StartKedvezmeny::Nincs;
    const auto szazalek = [&](double mennyi) { return tetel.sz_ert == Kerekites(0, tetel.sz_alap * mennyi / 100); };
    return szazalek(17) ? StartKedvezmeny::Nagyobb : szazalek(7) ? StartKedvezmeny::Kisebb : StartKedvezmeny::Teljes;
}

RekordFile<JRtype> BertablaFajlHozzarendeles(const JVtype &jogviszony)
{
    const Integer jelleg = jogviszony.jelleg, mod = jogviszony.jvfajt;
    const auto nincs = [&](const QString &mihez, const QString &teendo) {
        uzenet("Nem tudom betölteni a bértáblát(" + mihez + ")!\n" + JogviszonyJellegek.value(jelleg) + "\n" + teendo);
        return BTfile.munka(0);
    };
    const QString hivja = " Hívja a forgalmazót!";
    switch (mod) {
    case 0:
    case 6: // a rehabilitation card and the kinds of support for the long-term unemployed keep the ordinary table
    case 7:
    case 8:
        if (const int sablon = BertablaSablon(jelleg))
            return BTfile.munka(sablon);
        return nincs(QString::number(jelleg), "Hívja a forgalmazót és adja meg, melyik jogviszony típussal volt "
                                              "probléma!");
    case 1: // START cards
    case 2:
    case 3:
    case 4:
    case 5:
        if (Egyike(jelleg, {0, 2, 28}))
            return BTfile.munka(11);
        return jelleg == 1 ? BTfile.munka(28) : nincs(QString::number(jelleg), hivja);
    case 9: // EKHO
        return BTfile.munka(Egyike(jelleg, {0, 2}) ? 12 : jelleg == 4 ? 34 : 0);
    default:
        return nincs(QString::number(jelleg) + "/" + QString::number(mod), hivja);
    }
}

double HaviNettoKereset(const JVtype &jogviszony, const HonapAdatok &honap, bool kulonlegesIs, bool egyebLevonasNelkul)
{
    if (!honap.szamfejtett) // a certificate must not take a missing file for a month without wages
        throw IOHiba(IOKod::NincsFajl, BJfile.ut(honap.honap, {.ev = QString::number(honap.ev)}));
    double netto = 0;
    for (const BJtype &b : honap.fejek(jogviszony)) {
        if (b.modszer != 0 && !kulonlegesIs)
            continue;
        netto += b.brutto + b.kifizj -
                 (b.nyugdd + b.egbiztd + b.szjam + b.szjak - b.szjakem - b.szjakek + b.MEPJD + b.LevontEHO);
        if (honap.ev != ROVID_REKORDOK_EVE)
            netto += b.cskj_nyj + b.cskj_tegb + b.cskj_pegb;
        if (egyebLevonasNelkul)
            netto -= b.egyeble;
        for (const JRtype &t : honap.tetelek(b))
            if (t.JVMssz == b.JVMssz && t.kod.kezdodik("114"))
                netto -= t.sz_ert;
    }
    return Kerekites(0, netto);
}

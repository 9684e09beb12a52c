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
    return Egyike(jogviszony.jelleg, {Jelleg::EV, Jelleg::MunkaviszonyosEV, Jelleg::TanuloEV, Jelleg::TagsagMellettiEV,
                                      Jelleg::KiegeszitoEV, Jelleg::ReszmunkaidosEV});
}

bool TarsasVallalkozoE(const JVtype &jogviszony)
{
    return Egyike(jogviszony.jelleg, {Jelleg::FofoglalkozasuTag, Jelleg::MellekTag, Jelleg::NyugdijasTag,
                                      Jelleg::TagsagMellettiTag, Jelleg::TanuloTag, Jelleg::EVMellettiTag});
}

bool NormalE(const BJtype &fej)
{
    return fej.modszer == Modszer::Normal && fej.efjell == EFJelleg::Nincs;
}

bool EgyszerusitettE(const JVtype &jogviszony)
{
    return Egyike(jogviszony.jelleg, {Jelleg::AMkonyves, Jelleg::Egyszerusitett});
}

bool KivasCeg()
{
    return CONFIGrek.adomod == Adozas::Kiva;
}

bool EvasCeg()
{
    return CEGrek.adosz.szoveg().mid(9, 1) == "3";
}

bool SzakkepzesiKoteles(const JVtype &jogviszony)
{
    const Integer jelleg = jogviszony.jelleg;
    return !jogviszony.SzakkTilt && !EgyeniVallalkozoE(jogviszony) &&
           !(jelleg == Jelleg::FofoglalkozasuTag && (CONFIGrek.tagnemfizetsz || EvasCeg())) &&
           jelleg != Jelleg::NyugdijasTag &&
           !(jelleg == Jelleg::Tanuloszerzodes && CONFIGrek.tanulonal_szak != TanuloSzakkepzesi::Van);
}

bool KozfoglalkoztatasE(const JVtype &jogviszony, const JVMtype &munkakor)
{
    return munkakor.bermod != Bermod::HaviDijas || CONFIGrek.fizunmod == FizetettUnnep::Kulon ||
           jogviszony.jelleg == Jelleg::Kozfoglalkoztatas;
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

double RehabKedvezmeny(const BJtype &fej, const Torveny &torveny)
{
    return Kerekites(0, fej.RehabKedvAlap * torveny.Szocho / 100);
}

SzochoMaradek::SzochoMaradek(const BJtype &fej, const Torveny &torveny) : osszeg(fej.szocado)
{
    levon(RehabKedvezmeny(fej, torveny));
}

double SzochoMaradek::levon(double kedvezmeny)
{
    // Both are negative where they are taken back.
    const double levont = std::abs(kedvezmeny) > std::abs(osszeg) ? osszeg : kedvezmeny;
    osszeg -= levont;
    return levont;
}

double FizetendoSzocho(const BJtype &fej, const DolgozoIndex<JRtype> &tetelek, const Torveny &torveny)
{
    SzochoMaradek szocho(fej, torveny);
    for (const JRtype &t : tetelek(fej))
        if (StartKedvezmenyE(t.kod))
            szocho.levon(t.sz_ert);
    szocho.levon(fej.EgyebSzochoKedv);
    return szocho.osszeg;
}

StartKedvezmeny StartKedvezmenye(const JRtype &tetel, const Torveny &torveny)
{
    if (!StartKedvezmenyE(tetel.kod) || tetel.sz_ert == 0)
        return StartKedvezmeny::Nincs;
    const auto szazalek = [&](double mennyi) { return tetel.sz_ert == Kerekites(0, tetel.sz_alap * mennyi / 100); };
    if (szazalek(torveny.Start1) || szazalek(torveny.StartExtra2))
        return StartKedvezmeny::Nagyobb;
    return szazalek(torveny.Start2) ? StartKedvezmeny::Kisebb : StartKedvezmeny::Teljes;
}

RekordFile<JRtype> BertablaFajlHozzarendeles(const JVtype &jogviszony)
{
    const Integer jelleg = jogviszony.jelleg, mod = jogviszony.jvfajt;
    const auto nincs = [&](const QString &mihez, const QString &teendo) {
        uzenet("Nem tudom betölteni a bértáblát(" + mihez + ")!\n" + JogviszonyJellegek.value(jelleg) + "\n" + teendo);
        return BTfile.munka(Sablon::Nincs);
    };
    const QString hivja = " Hívja a forgalmazót!";
    switch (mod) {
    case FoglMod::Normal:
    case FoglMod::Rehab: // the card and the kinds of support for the long-term unemployed keep the ordinary table
    case FoglMod::TartosAllaskereso:
    case FoglMod::Kozhasznu:
        if (const int sablon = BertablaSablon(jelleg))
            return BTfile.munka(sablon);
        return nincs(QString::number(jelleg), "Hívja a forgalmazót és adja meg, melyik jogviszony típussal volt "
                                              "probléma!");
    case FoglMod::StartMasfel:
    case FoglMod::StartKetszeres:
    case FoglMod::StartPlusz:
    case FoglMod::StartExtra:
    case FoglMod::StartBonusz:
        if (Egyike(jelleg, {Jelleg::Munkaviszony, Jelleg::MellekMunkaviszony, Jelleg::Bedolgozo}))
            return BTfile.munka(Sablon::Start);
        return jelleg == Jelleg::FofoglalkozasuTag ? BTfile.munka(Sablon::StartTag)
                                                   : nincs(QString::number(jelleg), hivja);
    case FoglMod::EKHO:
        if (Egyike(jelleg, {Jelleg::Munkaviszony, Jelleg::MellekMunkaviszony}))
            return BTfile.munka(Sablon::EKHO);
        return jelleg == Jelleg::Megbizas ? BTfile.munka(Sablon::EKHOmegbizas) : nincs(QString::number(jelleg), hivja);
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
        if (b.modszer != Modszer::Normal && !kulonlegesIs)
            continue;
        netto += b.brutto + b.kifizj -
                 (b.nyugdd + b.egbiztd + b.szjam + b.szjak - b.szjakem - b.szjakek + b.MEPJD + b.LevontEHO);
        if (honap.ev != ROVID_REKORDOK_EVE)
            netto += b.cskj_nyj + b.cskj_tegb + b.cskj_pegb;
        if (egyebLevonasNelkul)
            netto -= b.egyeble;
        for (const JRtype &t : honap.tetelek(b))
            if (t.JVMssz == b.JVMssz && EKHOjovedelemE(t.kod))
                netto -= t.sz_ert;
    }
    return Kerekites(0, netto);
}

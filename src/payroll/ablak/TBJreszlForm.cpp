#include "payroll/ablak/TBJreszlForm.h"
#include "store/Szamok.h"

namespace
{
struct Osszeg {
    const char *felirat;
    Double BJtype::*osszeg;
    double Torveny::*mertek = nullptr; // named in the caption
};
struct OsszegCsoport {
    const char *cim;
    std::vector<Osszeg> ertekek;
};
const std::vector<OsszegCsoport> OSZLOPOK[] = {
    {{"Jövedelem",
      {{"Bruttó jövedelem", &BJtype::brutto},
       {"Különadózó jöv.", &BJtype::kifizj},
       {"EKHO-s jövedelem", &BJtype::EKHOalap},
       {"Elvi bruttó jöv.", &BJtype::EredetiBrut},
       {"Ledolgozott alapján", &BJtype::ledolgoz},
       {"Napi távolléti díj", &BJtype::tavoldij},
       {"Napi átlagkereset", &BJtype::atlagker},
       {"Betegszabadság", &BJtype::betegsz},
       {"Táppénz", &BJtype::tappenz},
       {"Egyéb TB kifiz.", &BJtype::csaltam},
       {"Rendszeres jöv.", &BJtype::rendszeres},
       {"Nem rendszeres j.", &BJtype::nem_rendsz}}}},
    {{"Cafeteria",
      {{"Caf. %1%-os alap", &BJtype::CafKedvA, &Torveny::JuttatasEHO},
       {"Caf. %1%-os alap", &BJtype::CafAlap, &Torveny::Szocho},
       {"Cafeteria SZJA", &BJtype::CafjSZJA},
       {"Cafeteria %1%EHO", &BJtype::CafjEHO10, &Torveny::JuttatasEHO},
       {"Cafeteria %1% EHO", &BJtype::CafjEHO27, &Torveny::Szocho}}},
     {"Családi járulékkedvezmény",
      {{"Csal.jár.kedv.alap", &BJtype::csalkedvjar_a},
       {"Csal.jár.kedv.elvi", &BJtype::csalkedvjar_o},
       {"Csal.jár.kedv.tény", &BJtype::csalkedvjar_t},
       {"Csal.jár.kedv.TEGB", &BJtype::cskj_tegb},
       {"Csal.jár.kedv.PEGB", &BJtype::cskj_pegb},
       {"Csal.jár.kedv.NYJ", &BJtype::cskj_nyj}}}},
    {{"Személyi jövedelemadó",
      {{"Adóalap", &BJtype::adoalap},
       {"Munk. SZJA", &BJtype::szjam},
       {"Munk. SZJA kedv.", &BJtype::szjakem},
       {"Beáll. CSK alap", &BJtype::CSKbeirt},
       {"Családi kedv. SZJA", &BJtype::csalkedv},
       {"Első házas kedv.", &BJtype::EHkedv},
       {"Különadózó alap", &BJtype::kifizal},
       {"Különadózó SZJA", &BJtype::szjak}}},
     {"Dolgozótól levont járulék",
      {{"Dolg.nyugd.alap", &BJtype::anyugdd},
       {"Dolg.nyugd.jár.", &BJtype::nyugdd},
       {"Dolg.egbizt.alap", &BJtype::aegbiztd},
       {"Dolg.egbizt.jár.", &BJtype::egbiztd},
       {"MPJ dolgozói", &BJtype::MEPJD},
       {"Lev EHO alap(%-os)", &BJtype::LevEHOalap},
       {"Levont EHO (%-os)", &BJtype::LevontEHO}}}},
    {{"Nettó", {{"Egyéb levonás", &BJtype::egyeble}, {"Nettóhoz adandók", &BJtype::nettohoz}}},
     {"Munkáltató terhei",
      {{"Szoc.adó alap", &BJtype::TBalap},
       {"Szociális h.adó", &BJtype::szocado},
       {"Egyéb szocho.kedv.", &BJtype::EgyebSzochoKedv},
       {"Start 1 alap", &BJtype::ST1alap},
       {"Start 2 alap", &BJtype::ST2alap},
       {"Rehab. kártya alap", &BJtype::RehabKedvAlap},
       {"Szakk. alapja", &BJtype::SzakkAlapja},
       {"Szakképzési", &BJtype::Szakk},
       {"Utána fiz.EHO alap", &BJtype::UtanaEHOalap},
       {"Utána fiz.EHO", &BJtype::UtanaEHO}}}},
};
} // namespace

TBJreszlForm::TBJreszlForm() : Urlap("Számfejtés összesítő adatai")
{
    for (const std::vector<OsszegCsoport> &oszlop : OSZLOPOK)
        for (const OsszegCsoport &cs : oszlop) {
            &cs == &oszlop.front() ? ujOszlop(cs.cim) : csoport(cs.cim);
            for (const auto &[felirat, osszeg, mertek] : cs.ertekek) {
                auto *uj = mezo(felirat, new SzamKijelzo(12));
                ertekek.emplace_back(osszeg, uj);
                if (mertek)
                    m_mertekek.push_back({cimke(uj), felirat, mertek});
            }
        }
}

void TBJreszlForm::megnyit(const BJtype &fej, int naptarinap, const Torveny &torveny)
{
    for (const auto &[cimke, felirat, mertek] : m_mertekek)
        cimke->setText(felirat.arg(SzamSzoveg(torveny.*mertek)));
    BJtype mutatott = fej;
    mutatott.atlagker = naptarinap == 0 ? 0 : Kerekites(2, fej.atlagker / naptarinap);
    mutatott.CafKedvA = Kerekites(2, torveny.JuttatasSzorzo * fej.CafKedvA); // as the tax counts them
    mutatott.CafAlap = Kerekites(2, torveny.JuttatasSzorzo * fej.CafAlap);
    for (const auto &[ertek, mezo] : ertekek)
        mezo->setText(ertek == &BJtype::atlagker && naptarinap == 0 ? QString() : SzamSzoveg(mutatott.*ertek));
    Urlap::megnyit();
}

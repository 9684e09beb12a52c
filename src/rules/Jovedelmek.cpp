#include "rules/Jovedelmek.h"

#include "rules/Jogcimcsoportok.h"
#include "store/Szamok.h"

namespace
{
// Rows by how a code begins; the first that fits. All others are wages.
struct Besorolas {
    const char *eleje;
    int sor, m30 = sor;
};
constexpr Besorolas BESOROLASOK[] = {
    {"1701", 2},     // costs that the employer reimburses,
    {"1802", 2, 6},  // abroad,
    {"1702", 6},     // and beside employment
    {"17031", 3, 2}, // daily allowance of drivers abroad
    {"1703", 6},     // as 1702
    {"180", 3},      // posting abroad
    {"181", 16},     // taxed abroad under a treaty
    {"127", 4},      // other wages
    {"120", 5},      // partners and sole proprietors
    {"140", 5},      // fees of officers
    {"190", 5},      // other non-independent activity
    {"125", 7},      // independent activity
    {"128", 14},     // on other titles
    {"129", 14},
};
constexpr Besorolas BER{"", 1};
} // namespace

double AdoalapResze(const JRtype &t)
{
    if (!t.noveli || t.mibol != Mibol::Brutto || KulonadozoJovedelemE(t.kod)) // paid beside the gross, or taxed apart
        return 0;
    return Kerekites(0, t.SZJAalp / 100 * (t.sz_ert - t.ktsg_ft));
}

Jovedelem TetelJovedelme(const JRtype &t)
{
    const auto hol = std::ranges::find_if(BESOROLASOK, [&](const Besorolas &b) { return t.kod.kezdodik(b.eleje); });
    const Besorolas &hova = hol == std::end(BESOROLASOK) ? BER : *hol;
    const double bevetel = Kerekites(0, t.sz_ert);
    return {.kod = t.kod,
            .sor = hova.sor,
            .m30 = hova.m30,
            .bevetel = bevetel,
            .koltseg = bevetel - AdoalapResze(t),
            .ktsgtip = t.ktsgtip};
}

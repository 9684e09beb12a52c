#include "store/Rendezes.h"

void JogcimFileRendezes(const RekordFile<JRtype> &fajl)
{
    fajl.atir([](std::vector<JRtype> &tetelek) {
        std::stable_sort(tetelek.begin(), tetelek.end(),
                         [](const JRtype &a, const JRtype &b) { return a.kod.szoveg() < b.kod.szoveg(); });
    });
}

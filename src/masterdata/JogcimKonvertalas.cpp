#include "masterdata/JogcimKonvertalas.h"
#include "store/RegiRekordok.h"
#include "store/Szamok.h"
#include "store/UjRekordok.h"

namespace
{
struct TorvenyiErtek {
    Double erteke;
    QList<int> kodok;
};

const TorvenyiErtek TORVENYI_ERTEKEK[] = {
    {19.5, {2011, 2121, 4404, 4405, 4407, 4408, 4410, 4414, 5119, 51191, 51192}},
    {9.75, {4401, 4402, 4403, 4406, 4409, 4411, 4412, 4413, 4415, 4416, 4417}},
    {7320, {3121}},
    {6900, {6204}},
};

void JRrekKonvert(JRtype &tetel)
{
    Belyegez(tetel);
    tetel.kodkocka = 0;
    tetel.idkezd = EvElsoNapja();
    tetel.idvege = AktualisEv + ".12.31";
    const int kod = int(SzovegbolSzam(tetel.kod));
    for (const auto &[erteke, kodok] : TORVENYI_ERTEKEK)
        if (kodok.contains(kod))
            tetel.erteke = erteke;
}
} // namespace

std::vector<JRtype> JRfileKonvert(const QString &elozoEvi)
{
    std::vector<JRtype> tetelek = RegiRekordok<JRtype>(elozoEvi);
    std::for_each(tetelek.begin(), tetelek.end(), JRrekKonvert);
    return tetelek;
}

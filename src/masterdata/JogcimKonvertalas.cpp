#include "masterdata/JogcimKonvertalas.h"
#include "store/Kodtablak.h"
#include "store/RegiRekordok.h"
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
    const int kod = tetel.kod.szoveg().toInt(); // 0 for one that is no whole number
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

QStringList EvesTablakKonvertalasa()
{
    const CegEv elozo{.ev = QString::number(AktualisEv.toInt() - 1)};
    QStringList kimaradtak;
    const auto atvesz = [&]<class T>(const Allomany<T> &allomany, const FajlResz &resz, auto beolvas, auto beir) {
        const QString regi = allomany.ut(resz, elozo);
        const std::vector<T> atvettek = QFile::exists(regi) ? beolvas(regi) : std::vector<T>();
        if (atvettek.empty())
            kimaradtak += allomany.nev(resz, elozo.ev);
        else
            allomany.munka(resz).atir([&](std::vector<T> &ideiek) { beir(ideiek, atvettek); });
    };
    const auto lecserel = [](auto &ideiek, const auto &atvettek) { ideiek = atvettek; };
    atvesz(JOGCkozpontifile, {}, JRfileKonvert, lecserel);
    for (int sablon = 1; sablon <= BertablaFajtak.size(); ++sablon)
        atvesz(BTfile, sablon, JRfileKonvert, lecserel);

    const auto szabalyok = [](const QString &ut) {
        const auto rekordok = RekordFile<KONTtype>(ut).rekordok();
        return std::vector<KONTtype>(rekordok.begin(), rekordok.end());
    };
    // Of the posting rules, those that this year has beyond the number of last year's stay.
    atvesz(KONTkozpontifile, {}, szabalyok, [](auto &ideiek, const auto &atvettek) {
        ideiek.resize(std::max(ideiek.size(), atvettek.size()));
        std::ranges::copy(atvettek, ideiek.begin());
    });
    return kimaradtak;
}

#include "masterdata/JogcimKonvertalas.h"
#include "ProbaMappa.h"
#include <QFile>
#include <gtest/gtest.h>

TEST(JogcimKonvertalas, elozo_evi_lista_az_idei_ertekekkel)
{
    const ProbaMappa mappa;
    QFile fajl(MunkaKonyvtar + "/JOGC2017.DTA");
    ASSERT_TRUE(fajl.open(QIODevice::WriteOnly));
    const std::pair<const char *, double> esetek[] = {
        {"3121    ", 7320}, {"51191   ", 19.5}, {"1001    ", 5}, {"A12", 5}};
    for (const auto &[kod, idei] : esetek) {
        JRtype regi;
        regi.kod = kod;
        regi.erteke = 5;
        regi.szorzo = 3;
        regi.kodkocka = 4;
        regi.idkezd = "2017.05.01";
        fajl.write(reinterpret_cast<const char *>(&regi), 512); // last year's length
    }
    fajl.close();

    const auto tetelek = JRfileKonvert(fajl.fileName());
    ASSERT_EQ(tetelek.size(), std::size(esetek));
    for (std::size_t i = 0; i < tetelek.size(); ++i) {
        const JRtype &uj = tetelek[i];
        EXPECT_EQ(uj.kod, esetek[i].first);
        EXPECT_EQ(uj.erteke, esetek[i].second);
        EXPECT_EQ(uj.szorzo, 3);
        EXPECT_EQ(uj.kodkocka, 0);
        EXPECT_EQ(uj.idkezd.szoveg() + uj.idvege, "2018.01.012018.12.31");
        EXPECT_EQ(uj.moddat, MaiDatum);
    }
}

#include "shell/Kezelok.h"
#include "ProbaMappa.h"
#include "platform/Beallitasok.h"
#include "platform/Jelszo.h"
#include "store/Katalogus.h"

#include <gtest/gtest.h>

TEST(Kezelok, bejelentkezes)
{
    const ProbaMappa mappa;
    const QString ma = QDate::currentDate().toString("yyyy.MM.dd");
    const QString helyreallito = QString::number(napiKod("titok", "helyreallito", ma));
    beallitasokCsere({{"telepites_titka", "titok"}, {"szerviz_jelszo_lenyomat", jelszoLenyomat("Szerviz")}});
    ASSERT_TRUE(UjKezelo("Őri Ágnes", "Titkos1") && UjKezelo("Kikapcsolt", "a") && UjKezelo("Jelszó nélküli", " "));
    ASSERT_TRUE(KezeloModositas(2, [](ULSTtype &k) { k.aktiv = false; }));
    EXPECT_EQ(AktivKezelok(), 2);

    struct Eset {
        QString nev, jelszo;
        int azonosito;
        QString kinek;
    };
    const Eset ESETEK[] = {
        {" őri ágnes ", " Titkos1 ", 1, "Őri Ágnes"},
        {"Őri Ágnes", "titkos1", 0, "Őri Ágnes"},
        {"Őri Ágnes", "", 0, "Őri Ágnes"},
        {"Kikapcsolt", "a", 0, "Kikapcsolt"},
        {"Jelszó nélküli", "", 3, "Jelszó nélküli"},
        {"", "", 0, ""},
        {"bárki", helyreallito, HELYREALLITO, "Elfelejtett jelszó"},
        {"Őri Ágnes", "Szerviz", RENDSZER_OPERATOR, "Sys Op"},
    };
    for (const Eset &e : ESETEK) {
        Bejelentkezes(e.nev, e.jelszo);
        EXPECT_EQ(KezeloAzonosito, e.azonosito) << qPrintable(e.nev);
        EXPECT_EQ(KezeloNev, e.kinek);
    }
    beallitasokCsere({});

    QFile lista(mappa.ut("ULST.DTA"));
    ASSERT_TRUE(lista.open(QIODevice::ReadOnly));
    const QByteArray tarolt = lista.readAll();
    EXPECT_FALSE(tarolt.contains("Titkos1") || tarolt.contains("Kikapcsolt"));
}

TEST(Kezelok, legfeljebb_99_kezelo)
{
    const ProbaMappa mappa;
    ULSTfile.munka().hozzafuz(std::vector<ULSTtype>(98));
    EXPECT_TRUE(UjKezelo("Utolsó", ""));
    EXPECT_EQ(ULSTfile.munka().olvas(98).ssz, 99);
    EXPECT_FALSE(UjKezelo("Nem fér be", ""));
}

#include "AblakTeszt.h"
#include "CegProba.h"
#include "exchange/KontirozasiSzabalyok.h"
#include "exchange/ablak/TKontRekForm.h"
#include "exchange/ablak/TTKbeallForm.h"
#include "payslips/JogcimGyujtes.h"

struct Kontirozas : CegProba {
    Kontirozas()
    {
        for (const char *kod : {"1101", "1141"}) {
            KONTtype r = szabaly(kod, "", "541");
            KONTkozpontifile.munka().hozzafuz(r);
            JRtype jogcim;
            jogcim.kod = JobbraToltes(kod, 8);
            jogcim.nev = "Munkabér";
            JOGCfile.munka().hozzafuz(jogcim);
        }
        MSZtype munkaszam;
        munkaszam.kod = "A1";
        MSZfile.munka().hozzafuz(munkaszam);
    }
    static KONTtype szabaly(const char *kod, const char *msz, const char *tartozik)
    {
        KONTtype r;
        r.jogcim = JobbraToltes(kod, 8);
        r.munkaszam = msz;
        r.tartozik = tartozik;
        return r;
    }
    static QString sorrend()
    {
        QStringList mind;
        for (const KONTtype &r : KONTfile.munka().rekordok())
            mind += SzokozTorles(r.jogcim) + r.munkaszam + ":" + SzokozTorles(r.tartozik);
        return mind.join(' ');
    }
};

TEST_F(Kontirozas, munkaszam_szabalya_az_altalanos_ele_kerul)
{
    KontirozasiSzabalyTarolas(szabaly("1101", "A1", "542"), {});
    EXPECT_EQ(sorrend(), "1101A1:542 1101:541 1141:541");
    KontirozasiSzabalyTarolas(szabaly("1141", "A1", "543"), szabaly("1101", "A1", "542"));
    EXPECT_EQ(sorrend(), "1141A1:543 1101:541 1141:541");
    KontirozasiSzabalyTarolas(szabaly("1141", "", "549"), szabaly("1141", "", "541"));
    KontirozasiSzabalyTarolas(szabaly("1142", "A1", "544"), {});
    KontirozasiSzabalyTarolas(szabaly("1142", "", "541"), szabaly("1101", "", "541"));
    EXPECT_EQ(sorrend(), "1141A1:543 1141:549 1142A1:544 1142:541");
    EXPECT_THROW(KontirozasiSzabalyTarolas(szabaly("1142", "", "500"), {}), Elutasitas); // there is one
    EXPECT_THROW(KontirozasiSzabalyTarolas(szabaly("1150", "", "500"), szabaly("1", "", "")), Elutasitas); // gone
    EXPECT_EQ(sorrend(), "1141A1:543 1141:549 1142A1:544 1142:541");
}

TEST_F(Kontirozas, ablakbol_felvett_szabaly_szerint_konyvel)
{
    dolgozo(1);
    jogviszony(1);
    munkakor(1, 1, "1011");
    munkaszam(1, 1, 1, "A1", 100);
    szamfejtes(1, 1, 1, {}, {{"1101", 200'000}});
    bool masolt = false;
    megnyilaskor<TTKbeallForm>([&](TTKbeallForm &f) {
        megnyilaskor<TKontRekForm>([&](TKontRekForm &lap) {
            gepel("9999");
            valaszok.var("Nincs ilyen jogcím! A jogcímek listáját az F1 billentyű nyitja meg.");
            gomb(Qt::Key_R, Qt::AltModifier);
            EXPECT_EQ(fokusz(), lap.Ejogcim);
            lap.Ejogcim->setText("1101");
            lap.Ejogcim->setFocus();
            gomb(Qt::Key_Return);
            EXPECT_EQ(lap.Enev->text(), "Munkabér");
            gepel("Bér az őrségi telepen");
            gomb(Qt::Key_Return);
            gepel("A2");
            valaszok.var("Adjon meg létező munkaszámot, vagy hagyja üresen!");
            gomb(Qt::Key_R, Qt::AltModifier);
            lap.Emunkaszam->setText("A1");
            gomb(Qt::Key_Return);
            gepel("5421");
            gomb(Qt::Key_Return);
            gepel("471");
            kep(lap, "TKontRekForm");
            gomb(Qt::Key_R, Qt::AltModifier);
        });
        gomb(Qt::Key_H, Qt::AltModifier);
        EXPECT_EQ(f.Lista->currentItem()->text().left(90),
                  "1101     Bér az őrségi telepen                              5421     471      A1          ");
        kep(f, "TTKbeallForm");
        gomb(Qt::Key_C, Qt::AltModifier);
        EXPECT_TRUE(masolt);
        f.Lista->setCurrentRow(2);
        valaszok.igen("\"1141 \" kontírozásának törlése. Mehet?");
        gomb(Qt::Key_T, Qt::AltModifier);
    });
    ablak<TTKbeallForm>().megnyit([&] { masolt = true; });
    EXPECT_EQ(sorrend(), "1101A1:5421 1101:541");
    for (const auto &[msz, szamla] : {std::pair("A1", "5421"), {"", "541"}}) {
        const auto rekordok = JogcimHaviGyujtes({.honap = 1, .msz = msz});
        ASSERT_EQ(rekordok.size(), 1u);
        EXPECT_EQ(SzokozTorles(rekordok[0].tartozik), szamla);
    }
}

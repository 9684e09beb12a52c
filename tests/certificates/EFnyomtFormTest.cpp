/*
 * Opens the certificate windows from the menu, a button or a direct call, works their fields and
 * buttons like a user, and checks the text that comes out of the print window. The steps for a
 * window are handed to megnyilaskor before the action that opens it, because they run while that
 * action is still going on. Expected messages and answers are likewise queued in valaszok before
 * the click or key that brings them up. The payrolls stored at the start of a test decide which
 * relationships, days and sums the windows can show.
 */
#include "AblakTeszt.h"
#include "certificates/EFOproba.h"
#include "certificates/ablak/TEFOhetiIgform.h"
#include "certificates/ablak/TEFOidoszakiForm.h"
#include "certificates/ablak/TEFnyomtForm.h"
#include "certificates/ablak/TTobbJVvalForm.h"
#include "payslips/ablak/TBSZform.h"
#include "shell/ablak/Fomenu.h"
#include "store/ablak/TNyomt.h"

namespace
{
class EFnyomtFormTest : public EFOproba
{
protected:
    // The name must match an entry of Fomenu() exactly, because the entry found is run at once.
    static void menu(const char *nev) { std::ranges::find(Fomenu(), QString(nev), &Menupont::nev)->muvelet(); }
    // What a button prints.
    static QString nyomtat(QPushButton *gomb)
    {
        // Filled by the steps of the print window while click() is running; it stays empty if no
        // such window opens.
        QString lapok;
        megnyilaskor<TNyomt>([&](TNyomt &) { lapok = nyomtatottBetuk(); });
        gomb->click();
        return lapok;
    }
    // The window as the payroll run screen opens it, for the first payroll of the month.
    void megnyit(int honap, const std::function<void(TEFnyomtForm &)> &lepesek) const
    {
        megnyilaskor<TBSZform>([&](TBSZform &bsz) {
            // The index is the month number itself, so 3 picks March.
            bsz.CBHonap->setCurrentIndex(honap);
            bsz.JVbetoltGomb->click();
            bsz.JVlista->setCurrentRow(1);
            // A relationship alone is not enough: the button becomes usable once a payroll row is
            // chosen as well.
            EXPECT_FALSE(bsz.EgyszKilepoGomb->isEnabled());
            bsz.BJlista->setCurrentRow(0);
            megnyilaskor<TEFnyomtForm>(lepesek);
            bsz.EgyszKilepoGomb->click();
            // Checked after click() has returned, when the inner window is closed and the keyboard
            // must be back on the list of payrolls.
            EXPECT_EQ(fokusz(), bsz.BJlista);
        });
        menu("Brszmfejts1");
    }
};
} // namespace

TEST_F(EFnyomtFormTest, a_berszamfejtesbol)
{
    efo.aktiv = true;
    efo.JVkezd = "2018.01.01";
    JVfile.munka().felulir(1, efo);
    // 5 to 9 March are five days and 26 March is one more, so the month has 6 days. The pay of the
    // three payrolls is 50'000 + 7'000 + 9'000 = 66'000, a sum that must not appear on the paper
    // of the first one.
    szamfejtes(3, 12, 2, fej("05", "09", 50'000));
    szamfejtes(3, 12, 2, fej("26", "26", 7'000), {}, 2);
    szamfejtes(1, 12, 2, fej("10", "10", 9'000));
    megnyit(3, [&](TEFnyomtForm &f) {
        kep(f, "TEFnyomtForm");
        // The relationship for the papers goes into a file of its own, with the days of the chosen
        // payroll as its start and end. The record in JVfile must keep its own start date.
        const auto egybe = EgybeJVFile.munka().rekordok();
        ASSERT_EQ(egybe.size(), 1u);
        EXPECT_EQ(egybe[0].belep + egybe[0].kilep, "2018.03.052018.03.09");
        EXPECT_EQ(JVfile.munka().olvas(1).belep, "2018.01.01");

        EXPECT_EQ(f.EDatum->teljes(), "2018.06.20");
        // This date is printed on the contract and also limits the yearly summary below: February
        // lets January in and keeps March out.
        f.EDatum->beallit("2018.02.10");
        EXPECT_TRUE(nyomtat(f.SzerzGomb).contains("2018 év február hó 10.nap"));
        EXPECT_TRUE(nyomtat(f.OsszevontGomb).contains("Összesen:  5 nap"));
        valaszok.igen("\"A kifizetendő összeget átvettem\" szöveget nyomtassuk a jegyzékre?");
        EXPECT_TRUE(nyomtat(f.BitBtn1).contains("A kifizetendő összeget átvettem."));
        const QString eseti = nyomtat(f.EsetiGomb);
        EXPECT_TRUE(eseti.contains("50000│") && !eseti.contains("66000│")) << "of this payroll alone";

        EXPECT_TRUE(nyomtat(f.BitBtn2).contains(" 3.hó  6 nap"));
        const QString ev = nyomtat(f.EvesOsszGomb); // until the month of the date
        EXPECT_TRUE(ev.contains("január - február") && ev.contains(" 1.hó ") && !ev.contains(" 3.hó "));
        // The date field still says February, but with today in the following year the summary
        // covers all twelve months.
        MaiDatum = "2019.01.10";
        EXPECT_TRUE(nyomtat(f.EvesOsszGomb).contains("január - december"));
    });
}

TEST_F(EFnyomtFormTest, heti_igazolas)
{
    const auto het = [](int honap, const std::function<void(TEFOhetiIgform &)> &lepesek) {
        megnyilaskor<TEFOhetiIgform>(lepesek);
        return ablak<TEFOhetiIgform>().valaszt(honap);
    };
    // The focus is set anew for each date, because Return has to reach the start field for the
    // date to be checked.
    const auto ir = [](TEFOhetiIgform &f, const char *datum) {
        f.EKezd->setFocus();
        f.EKezd->beallit(datum);
        gomb(Qt::Key_Return);
    };
    const auto marcius = het(3, [&](TEFOhetiIgform &f) {
        kep(f, "TEFOhetiIgform");
        EXPECT_EQ(f.EKezd->teljes() + f.EVege->teljes(), "2018.03.012018.03.04"); // a Thursday
        // A start in another month is refused and the field goes back to the date it had before.
        valaszok.var("Az évnek és a hónapnak meg kell egyeznie a korábban kiválasztott hónappal!");
        ir(f, "2018.04.02");
        EXPECT_EQ(f.EKezd->teljes(), "2018.03.01");
        valaszok.var("Nincs ilyen nap: 2018.03.32");
        ir(f, "2018.03.32");
        // 26 March is a Monday, so the week ends on Sunday, 1 April, in the next month.
        ir(f, "2018.03.26");
        EXPECT_EQ(f.EVege->teljes(), "2018.04.01");
        f.RendbenGomb->click();
    });
    ASSERT_TRUE(marcius);
    // First and last month packed into one number: 3 * 100 + 4 = 304, March to April.
    EXPECT_EQ(marcius->honapok.tol * 100 + marcius->honapok.ig, 304);
    EXPECT_FALSE(het(3, [](TEFOhetiIgform &f) {
        EXPECT_EQ(f.EKezd->teljes(), "2018.03.26"); // offered again
        f.MegseGomb->click();
    }));
    // The week from Monday, 31 December ends on 6 January 2019, yet the last month stays 12 and
    // does not turn into 1.
    const auto ujev = het(12, [&](TEFOhetiIgform &f) {
        ir(f, "2018.12.31");
        f.RendbenGomb->click();
    });
    ASSERT_TRUE(ujev);
    EXPECT_EQ(ujev->ig + QString::number(ujev->honapok.ig), "2019.01.0612");
}

TEST_F(EFnyomtFormTest, idoszaki_ablak)
{
    szamfejtes(3, 12, 2, fej("05", "09", 50'000));
    dolgozo(1234, "Nagy");
    dolgozo(12345, "Kis");
    // One number is the beginning of the other, so a search by the leading digits would mix up the
    // two employees.
    for (Integer ssz : {1234, 12345})
        szamfejtes(4, ssz, 1, fej("05", "05", 9'000));
    megnyilaskor<TEFOidoszakiForm>([&](TEFOidoszakiForm &f) {
        EXPECT_EQ(fokusz(), f.EKezd);
        EXPECT_FALSE(f.NyomtatGomb->isEnabled());
        gomb(Qt::Key_Return);
        EXPECT_EQ(fokusz(), f.EVege);
        gomb(Qt::Key_Return);
        gomb(Qt::Key_Return);
        ASSERT_EQ(f.JVlista->count(), 3);
        f.JVlista->item(2)->setCheckState(Qt::Checked);
        kep(f, "TEFOidoszakiForm");
        // The paper must keep the period that the list was loaded with, whatever is typed
        // afterwards.
        f.EKezd->beallit("2018.05.01"); // not loaded
        // Each page ends with a form feed, so two pages split into three pieces, the last one
        // after the final feed.
        const QStringList lapok = nyomtat(f.NyomtatGomb).split(u'␌');
        ASSERT_EQ(lapok.size(), 3);
        EXPECT_TRUE(lapok[0].contains("Kis Béla") && lapok[0].contains("január 01 - december 31"));
        EXPECT_TRUE(lapok[1].contains("12345   1   1 Kis Béla") && !lapok[1].contains("Nagy"));
        f.MindenkitGomb->click();
        // Three certificates and one list make four pages.
        EXPECT_EQ(nyomtat(f.NyomtatGomb).count(u'␌'), 4);
        f.BetoltesGomb->click();
        EXPECT_FALSE(f.NyomtatGomb->isEnabled());
    });
    menu("EFOidszakiigazols1");
}

TEST_F(EFnyomtFormTest, tobb_jogviszonyra)
{
    szamfejtes(3, 12, 2, fej("05", "09", 50'000));
    szamfejtes(3, 12, 1, {}, {{"1141", 100'000}, {"2016", 9'500}});
    jv.jvfajt = 9;
    jv.EKHOhatar = 1;
    JVfile.munka().felulir(0, jv);
    // Both menu entries open the same window, but each must list its own kind of relationship,
    // print its own form of the date and choose its own page orientation.
    for (const auto &[menupont, resz, tajolas] :
         {std::tuple("EFOvesigazols1", "    Dátum: 2018.07.01  ", Tajolas::Allo),
          {"EKHOigazols1", "Székesfehérvár, 2018.07.01 ", Tajolas::Fekvo}}) {
        megnyilaskor<TTobbJVvalForm>([&, resz = resz, tajolas = tajolas](TTobbJVvalForm &f) {
            ASSERT_EQ(f.JVlista->count(), 1);
            f.Ekelt->beallit("2018.07.01");
            f.MindenGomb->click();
            // March is not among the months of the message, as it has the payroll stored above.
            if (f.JVlista->item(0)->text().contains("  12  1 ")) // casual workers have months without pay
                valaszok.var("Figyelem! Nincs tárolt számfejtés ebben az időszakban: január, február, április, május");
            EXPECT_EQ(nyomtat(f.RendbenGomb).count(resz), 1);
            EXPECT_EQ(NyomtTajolas, tajolas);
        });
        menu(menupont);
    }
}

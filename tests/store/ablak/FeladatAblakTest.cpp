#include "store/ablak/FeladatAblak.h"
#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "platform/Haladas.h"
#include "platform/ablak/TListaKeszForm.h"
#include "store/Datumok.h"

namespace
{
struct Valasztas {
    Integer honap = ElozoHonap();
    HonapTartomany honapok{1, ElozoHonap()};
    ShortString<4> irsz;
    Boolean reszletes = true;
    Datum datum = MaiDatum, vege = MaiDatum;
};

class ProbaAblak : public FeladatAblak<Valasztas>
{
public:
    explicit ProbaAblak(Utana utana) : FeladatAblak("Próba jelentés", utana) {}
    ValasztoBox *CBhonap = honap("Időszak", valasztas.honap);
    SzovegEdit *EIRSZ = nagybetus("Irányítószám", valasztas.irsz);
    QCheckBox *CBreszletes = jelolo("Részletes", valasztas.reszletes);
    ValasztoBox *CBkezd = honap("Időszak kezdete", valasztas.honapok.tol);
    ValasztoBox *CBvege = zaroHonap("Időszak vége", valasztas.honapok);
    MaszkEdit *EDatum = datum("Dátum", valasztas.datum);
    MaszkEdit *EVege = zaroDatum("", valasztas.vege, valasztas.datum);

    std::function<void(const Valasztas &)> munka;

protected:
    void feladat() override { munka(valasztas); }
};
} // namespace

TEST(FeladatAblakTest, valasztasok_es_sorrend)
{
    const ProbaMappa mappa;
    Valaszok valaszok;
    MaiDatum = "2018.07.05";
    ProbaAblak form(FeladatLap::Bezar);
    QStringList futasok;
    form.munka = [&](const Valasztas &v) {
        futasok += QString::number(v.honap) + "|" + v.irsz + "|" + (v.reszletes ? "r" : "") + "|" + v.datum;
    };
    megnyilaskor<ProbaAblak>([&](ProbaAblak &f) {
        kep(f, "feladat");
        EXPECT_EQ(f.CBhonap->currentText(), "Június (2018)");
        const QWidgetList sorrend{f.CBhonap, f.EIRSZ, f.CBreszletes, f.CBkezd,   f.CBvege,
                                  f.EDatum,  f.EVege, f.RendbenGomb, f.MegseGomb};
        for (QWidget *mezo : sorrend) {
            EXPECT_TRUE(mezo->hasFocus()) << sorrend.indexOf(mezo);
            if (mezo == f.EIRSZ)
                gepel("10");
            gomb(Qt::Key_Tab);
        }
        f.CBreszletes->setChecked(false);
        f.CBhonap->setCurrentIndex(0);
        valaszok.var("Válasszon hónapot!");
        f.RendbenGomb->click();
        EXPECT_EQ(fokusz(), f.CBhonap);
        f.CBhonap->setCurrentIndex(12);
        f.CBvege->setCurrentIndex(0);
        valaszok.var("Válasszon hónapot!");
        f.RendbenGomb->click();
        f.CBvege->setCurrentIndex(1);
        f.CBkezd->setCurrentIndex(2);
        valaszok.var("Az időszak vége nem lehet korábbi, mint a kezdete!");
        f.RendbenGomb->click();
        EXPECT_EQ(fokusz(), f.CBvege);
        f.CBvege->setCurrentIndex(2);
        f.EVege->beallit("2018.07.04");
        valaszok.var("Az időszak vége nem lehet korábbi, mint a kezdete!");
        f.RendbenGomb->click();
        f.EVege->beallit("2018.07.05");
        f.RendbenGomb->click();
        EXPECT_FALSE(f.isVisible());
    });
    EXPECT_TRUE(form.megnyit());
    megnyilaskor<ProbaAblak>([](ProbaAblak &f) { f.RendbenGomb->click(); });
    form.megnyit();
    EXPECT_EQ(futasok, QStringList({"12|10||2018.07.05", "6||r|2018.07.05"})); // nothing stays from the last time
}

TEST(FeladatAblakTest, valasztasok_nelkul)
{
    DobozValaszado doboz;
    Valaszado *elozo = valaszadoCsere(&doboz);
    auto &folyamat = ablak<TListaKeszForm>();
    folyamat.kozben([&] {
        haladas({}, 1);
        EXPECT_FALSE(folyamat.isVisible()); // it may be over in a moment
        QThread::msleep(350);
        haladas({}, 40);
        EXPECT_TRUE(folyamat.isVisible());
        EXPECT_EQ(folyamat.Csik->value(), 40);
        kep(folyamat, "folyamat");

        bool szohozJutott = false; // what the desktop asks for waits in the same queue
        QMetaObject::invokeMethod(
            &folyamat, [&] { szohozJutott = true; }, Qt::QueuedConnection);
        haladas({}, 50);
        EXPECT_TRUE(szohozJutott);
        QDialog kerdes;
        kerdes.setModal(true);
        kerdes.show();
        EXPECT_FALSE(folyamat.isVisible()); // it would cover the question
        kerdes.close();
        haladas({}, 60);
        EXPECT_TRUE(folyamat.isVisible() && folyamat.isModal());
    });
    EXPECT_FALSE(folyamat.isVisible());
    haladas({}, 50);
    EXPECT_FALSE(folyamat.isVisible());
    valaszadoCsere(elozo);
}

TEST(FeladatAblakTest, a_nyomtatas_leallithato)
{
    DobozValaszado doboz;
    Valaszado *elozo = valaszadoCsere(&doboz);
    auto &folyamat = ablak<TListaKeszForm>();
    int lap = 0;
    EXPECT_THROW(folyamat.leallithatoKozben([&] {
        for (; lap < 4; ++lap) {
            haladas({}, 25 * lap);
            QThread::msleep(310);
            if (lap == 1)
                QTest::mouseClick(folyamat.MegseGomb, Qt::LeftButton);
        }
    }),
                 Elutasitas);
    EXPECT_EQ(lap, 2);
    EXPECT_FALSE(folyamat.isVisible());
    folyamat.kozben([&] { EXPECT_FALSE(folyamat.MegseGomb->isEnabled()); }); // a backup goes on to its end
    valaszadoCsere(elozo);
}

TEST(FeladatAblakTest, futas_kozben)
{
    ProbaAblak form(FeladatLap::NyitvaMarad);
    int futasok = 0;
    form.munka = [&](const Valasztas &) {
        ++futasok;
        EXPECT_FALSE(form.RendbenGomb->isEnabled() || form.CBhonap->isEnabled());
        DobozValaszado doboz;
        Valaszado *elozo = valaszadoCsere(&doboz);
        int osszeg = 0;
        EXPECT_FALSE(form.Csik->isVisible()) << "an empty bar";
        for (int i : haladva(std::vector{1, 2, 3, 4}))
            osszeg += i * form.Csik->value(); // what is done with the element in hand
        EXPECT_TRUE(form.Csik->isVisible());
        haladas("BERJ01.DTA", 10); // copied on the way
        valaszadoCsere(elozo);
        EXPECT_EQ(osszeg, 25 + 2 * 50 + 3 * 75 + 4 * 100);
        EXPECT_EQ(form.Csik->value(), 100);
        kep(form, "feladat_fut");
        ablak<TListaKeszForm>().leallithatoKozben([&] { EXPECT_FALSE(form.Csik->isVisible()) << "it stands still"; });
        // An impatient clerk
        const QPointF hol = form.RendbenGomb->rect().center();
        for (auto fajta : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease})
            QCoreApplication::postEvent(
                form.RendbenGomb, new QMouseEvent(fajta, hol, hol, Qt::LeftButton, Qt::LeftButton, Qt::NoModifier));
        form.close();
        EXPECT_TRUE(form.isVisible());
        if (futasok == 2)
            throw Elutasitas("Nincs mit kinyomtatni.");
    };
    Valaszok valaszok;
    megnyilaskor<ProbaAblak>([&](ProbaAblak &f) {
        f.RendbenGomb->click();
        QCoreApplication::processEvents();
        EXPECT_EQ(futasok, 1);
        valaszok.var("Nincs mit kinyomtatni.");
        f.RendbenGomb->click();
        EXPECT_TRUE(f.isVisible() && f.CBhonap->isEnabled() && f.RendbenGomb->hasFocus());
        f.MegseGomb->click();
        EXPECT_FALSE(f.isVisible());
    });
    form.megnyit();
    EXPECT_EQ(futasok, 2);
}

#include "masterdata/Rendezesek.h"
#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "masterdata/ablak/TRendezForm.h"
#include "platform/Utvonal.h"
#include "store/Katalogus.h"

namespace
{
struct Dolgozo {
    int ssz;
    const char *titulus, *vezetek, *kereszt;
};

void dolgozok(std::initializer_list<Dolgozo> kik)
{
    for (const Dolgozo &k : kik) {
        DOLGtype d;
        d.ssz = k.ssz;
        d.titulus1 = k.titulus;
        d.vez_nev1 = QString::fromUtf8(k.vezetek).leftJustified(40);
        d.ker_nev1 = QString::fromUtf8(k.kereszt).leftJustified(40);
        DOLGfile.munka().hozzafuz(d);
    }
}

void jogviszonyok(std::initializer_list<std::pair<int, int>> kulcsok)
{
    for (const auto &[ssz, jvssz] : kulcsok) {
        JVtype jv;
        jv.ssz = ssz;
        jv.jvssz = jvssz;
        JVfile.munka().hozzafuz(jv);
    }
}

void berfejek(std::initializer_list<std::array<int, 4>> kulcsok)
{
    for (const auto &[ssz, jvssz, JVMssz, hanyadik] : kulcsok) {
        BJtype fej;
        std::tie(fej.ssz, fej.jvssz, fej.JVMssz, fej.hanyadik) = std::tie(ssz, jvssz, JVMssz, hanyadik);
        BJfile.munka(3).hozzafuz(fej);
    }
}

template <class T> std::string sorrend(const Allomany<T> &allomany, const QString &resz = {})
{
    QStringList kulcsok;
    for (const T &r : allomany.munka(resz).rekordok()) {
        kulcsok += QString::number(r.ssz);
        if constexpr (requires { r.jvssz; })
            kulcsok.last() += "/" + QString::number(r.jvssz);
    }
    return kulcsok.join(' ').toStdString();
}
} // namespace

TEST(Rendezesek, dolgozok_es_jogviszonyaik)
{
    const ProbaMappa mappa;
    dolgozok({{100, "", "Zöld", "Éva"}, {7, "DR.", "Ács", "Ubul"}, {12, "", "Ács", "Béla"}, {3, "", "Árva", "Pál"}});
    jogviszonyok({{100, 2}, {12, 1}, {100, 1}, {3, 1}});
    Valaszok valaszok;
    valaszok.var("A dolgozók névsorba rendezése megtörtént.").var("A dolgozók sorszámra rendezése megtörtént.");
    ablak<TRendezForm>().nevsorRendezes();
    EXPECT_EQ(sorrend(DOLGfile), "12 3 7 100"); // a title counts as the beginning of the name
    EXPECT_EQ(sorrend(JVfile), "12/1 3/1 100/2 100/1");
    ablak<TRendezForm>().sorszamRendezes();
    EXPECT_EQ(sorrend(DOLGfile), "3 7 12 100");
    EXPECT_EQ(sorrend(JVfile), "3/1 12/1 100/2 100/1");
}

TEST(Rendezesek, serult_listak_jogviszonyait_nem_rendezi)
{
    const ProbaMappa mappa;
    dolgozok({{2, "", "B", ""}, {1, "", "A", ""}});
    jogviszonyok({{1, 1}, {9, 1}, {2, 1}, {8, 1}});
    Valaszok valaszok;
    valaszok
        .var("Hiba! Nem tudom rendezni a jogviszonyokat! Olyan jogviszonyt találtam (2 db), ami nincs dolgozóhoz "
             "rendelve(Sorszám:9; 8)!")
        .var("Sérült a dolgozó lista. Egy dolgozó kód többször szerepel! Ezzel az üzenettel kérjen segítséget az "
             "Ügyfélszolgálattól!");
    Jogviszonyrendezes();
    dolgozok({{1, "", "A", ""}});
    Jogviszonyrendezes();
    EXPECT_EQ(sorrend(JVfile), "1/1 9/1 2/1 8/1");
}

TEST(Rendezesek, berfejek_valasztas_szerint)
{
    const ProbaMappa mappa;
    dolgozok({{5, "", "Zöld", "Éva"}, {6, "", "Arany", "Jenő"}});
    berfejek({{5, 1, 1, 2}, {5, 1, 1, 1}, {6, 2, 1, 1}, {6, 1, 1, 1}, {99, 1, 1, 1}});
    TBJRendezesForm form;
    megnyilaskor<TBJRendezesForm>([](TBJRendezesForm &f) {
        kep(f, "TBJRendezesForm");
        gomb(Qt::Key_Return);
    });
    EXPECT_TRUE(form.megnyit(3));
    EXPECT_EQ(sorrend(BJfile, "03"), "99/1 6/1 6/2 5/1 5/1"); // who is no employee stands in front
    EXPECT_EQ(BJfile.munka(3).olvas(3).hanyadik, 1);
    megnyilaskor<TBJRendezesForm>([](TBJRendezesForm &f) {
        f.RBsorszam->click();
        f.RendbenGomb->click();
    });
    EXPECT_TRUE(form.megnyit(3));
    EXPECT_EQ(sorrend(BJfile, "03"), "5/1 5/1 6/1 6/2 99/1");
}

TEST(Rendezesek, a_dolgozok_exportja_tablazatkent_olvashato)
{
    const ProbaMappa mappa;
    dolgozok({{7, "DR.", "Ács; \"Kis\"", "Éva"}});
    DOLGfile.munka().valtoztat(0, [](DOLGtype &d) {
        d.tajszam = "012345678";
        d.all_jell = 4;
        d.szigfajta = 77; // damaged
        d.betegszaz = 70;
        d.isk_vegz = 4;
    });
    dolgozok({{8, "", "=Szűcs", "Ubul"}});
    Valaszok valaszok;
    valaszok.var("A dolgozó export elkészült. A fájl útvonala és neve:\n" +
                 QDir::toNativeSeparators(MunkaKonyvtar + "/PROBA/dolgozo_export.csv"));
    ablak<TRendezForm>().dolgExport();

    QFile fajl(utvonal({MunkaKonyvtar, "PROBA", "dolgozo_export.csv"}));
    ASSERT_TRUE(fajl.open(QIODevice::ReadOnly));
    const QStringList sorok = kodlaprol(fajl.readAll()).split("\r\n");
    ASSERT_EQ(sorok.size(), 4);
    EXPECT_EQ(sorok[0].count(';'), 67);
    const QStringList fej = sorok[0].split(';');
    const QString elso = QString(sorok[1]).replace("\"Ács; \"\"Kis\"\"\"", "NÉV");
    const QStringList mezok = elso.split(';');
    ASSERT_EQ(mezok.size(), 69);
    const auto mezo = [&](const char *nev) { return mezok[fej.indexOf(QString::fromUtf8(nev))].toStdString(); };
    EXPECT_EQ(mezo("Vezetéknév"), "NÉV");
    EXPECT_EQ(mezo("TAJ szám"), "'012345678");
    EXPECT_EQ(mezo("Külföldi"), "False");
    EXPECT_EQ(mezo("Áll.köz.jell"), "utca");
    EXPECT_EQ(mezo("Lev.köz.jell"), "");
    EXPECT_EQ(mezo("Okm.fajta"), "");
    EXPECT_EQ(mezo("Betegszab"), "70");
    EXPECT_EQ(mezo("Végzettség"), "Érettségi");
    EXPECT_TRUE(sorok[2].contains(";'=Szűcs;Ubul;")) << "a spreadsheet would calculate it";
    EXPECT_TRUE(sorok[2].endsWith(";0;")) << sorok[2].toStdString(); // no education: the column is left out
}

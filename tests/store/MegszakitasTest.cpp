// Nothing is lost: writers that are killed at each of their steps, and writers that work at the same time.
#ifdef __linux__
#include "KisLemez.h"
#include "Megoles.h"
#include "platform/EgyuttIras.h"
#include "store/FajlMasolas.h"
#include "store/RekordFile.h"
#include "store/ShortString.h"

#include <QDir>
#include <QTemporaryDir>
#include <QThread>
#include <atomic>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace
{
struct Proba {
    Integer ssz = 0;
    Integer ertek = 0;
    char adat[920] = {};
    auto kulcs() const { return ssz; }
};
using Fajl = RekordFile<Proba>;

Proba proba(int ssz, int ertek = 0)
{
    Proba r{ssz, ertek};
    std::ranges::fill(r.adat, char(ssz + ertek));
    return r;
}

// The numbers of the records in file order, as text; a record that is a mix of two shows as "?".
std::string tartalom(const Fajl &fajl)
{
    std::string lista;
    for (const Proba &r : fajl.rekordok())
        lista += std::ranges::equal(r.adat, proba(r.ssz, r.ertek).adat)
                     ? std::to_string(r.ssz) + (r.ertek ? "*" : "") + " "
                     : "?";
    return lista;
}
} // namespace

TEST(Megszakitas, a_megolt_iro_semmit_sem_veszit_el)
{
    struct Eset {
        const char *nev;
        std::function<void(const Fajl &)> muvelet;
        std::string utana, torolt;
    };
    const Eset esetek[] = {
        {"append", [](const Fajl &f) { f.hozzafuz(proba(4)); }, "1 2 3 4 ", ""},
        {"replace", [](const Fajl &f) { (void)f.modosit(1, proba(2), proba(2, 1)); }, "1 2* 3 ", ""},
        {"remove", [](const Fajl &f) { (void)f.torol(1, proba(2)); }, "1 3 ", "2 "},
        {"rewrite", [](const Fajl &f) { f.atir([](auto &r) { std::reverse(r.begin(), r.end()); }); }, "3 2 1 ", ""},
    };
    for (const Eset &eset : esetek) {
        Vege vege = Vege::Megoltuk;
        int n = 1;
        for (; vege == Vege::Megoltuk; n += 2) {
            SCOPED_TRACE(std::string(eset.nev) + ", stop " + std::to_string(n));
            QTemporaryDir mappa;
            const Fajl fajl(mappa.filePath("A.DTA"), mappa.filePath("T.DTA")), toroltek(mappa.filePath("T.DTA"));
            fajl.hozzafuz(std::vector{proba(1), proba(2), proba(3)});

            vege = futtat(n, [&] { eset.muvelet(fajl); });
            if (vege == Vege::NemKovetheto)
                GTEST_SKIP() << "no process can be traced here";
            ASSERT_NE(vege, Vege::Hibazott);
            const std::string most = tartalom(fajl), torolt = tartalom(toroltek);
            if (vege == Vege::Befejezte || most != "1 2 3 ") {
                EXPECT_EQ(most, eset.utana);
                EXPECT_EQ(torolt, eset.torolt);
            }
            fajl.hozzafuz(proba(9)); // the next writer finds no lock and no half record
            EXPECT_EQ(tartalom(fajl), most + "9 ");
            if (HasFailure())
                return;
        }
        EXPECT_GT(n, 10) << eset.nev;
    }
}

// The system may end a program between two pages of what it writes; here that happens at any byte, as with a disk that
// is full there. Readers see none of it, though no writer has cleared up yet or one was killed while doing so.
TEST(Megszakitas, felbehagyott_iras_sehol_sem_latszik)
{
    const auto befejezi = [](rlim_t hely, bool megoli, const std::function<void()> &muvelet) {
        const pid_t iro = ::fork();
        if (iro == 0) {
            const KisLemez lemez(hely);
            ::signal(SIGXFSZ, megoli ? SIG_DFL : SIG_IGN);
            try {
                muvelet();
            } catch (const IOHiba &) {
                ::_exit(1);
            }
            ::_exit(0);
        }
        int allapot = 0;
        ::waitpid(iro, &allapot, 0);
        return allapot == 0;
    };
    const std::string regi = "1 2 3 4 ";
    const std::pair<std::string, std::function<void(const Fajl &)>> esetek[] = {
        {"1 2 3 4* ",
         [](const Fajl &f) {
             (void)f.valtoztatElso([](const Proba &r) { return r.ssz == 4; }, [](Proba &r) { r = proba(4, 1); });
         }},
        {"1 2 3 4 5 6 7 ",
         [](const Fajl &f) {
             f.hozzafuz(std::vector{proba(5), proba(6), proba(7)});
         }},
    };
    for (const auto &[uj, muvelet] : esetek)
        for (rlim_t hely = 2000; hely < 7000; hely += 500)
            for (const bool megoli : {true, false}) {
                SCOPED_TRACE(uj + std::to_string(hely) + (megoli ? " killed" : " disk full"));
                QTemporaryDir mappa;
                const Fajl fajl(mappa.filePath("A.DTA"));
                fajl.hozzafuz(std::vector{proba(1), proba(2), proba(3), proba(4)});
                const std::string vart = befejezi(hely, megoli, [&] { muvelet(fajl); }) ? uj : regi;
                if (hely % 1000 == 0)
                    befejezi(hely - 100, true, [&] { FajlZar(fajl.ut()); });
                ASSERT_EQ(tartalom(fajl), vart);
                fajl.hozzafuz(proba(9));
                ASSERT_EQ(tartalom(fajl), vart + "9 ");
            }
}

// What is written together counts together, in whichever way the files are changed.
namespace
{
// How a workstation may be told where the data are.
enum class Ut { Teljes, Csatolas, Viszonylagos };

struct EgyuttProba {
    // In memory where there is such a folder: hundreds of runs wait for the disk otherwise.
    const QTemporaryDir tenyleges{(QFileInfo("/dev/shm").isWritable() ? "/dev/shm" : QDir::tempPath()) +
                                  "/palvena-XXXXXX"};
    const QString mappa;
    const Fajl hozzafuzott{mappa + "/H.DTA"}, modositott{mappa + "/M.DTA"}, toroltek{mappa + "/TT.DTA"},
        torolt{mappa + "/T.DTA", toroltek.ut()}, atirt{mappa + "/2018/A.DTA"};

    explicit EgyuttProba(Ut ut = Ut::Teljes)
        : mappa(ut == Ut::Teljes     ? tenyleges.path()
                : ut == Ut::Csatolas ? tenyleges.filePath("link")
                                     : QDir::current().relativeFilePath(tenyleges.path()))
    {
        QFile::link(tenyleges.path(), tenyleges.filePath("link"));
        QDir(tenyleges.path()).mkdir("2018");
        hozzafuzott.hozzafuz(proba(1));
        atirt.hozzafuz(std::vector{proba(1), proba(2)});
        for (const Fajl *f : {&modositott, &torolt})
            f->hozzafuz(std::vector{proba(1), proba(2), proba(3)});
    }
    void iras() const
    {
        egyuttIr(mappa, [&] {
            hozzafuzott.hozzafuz(std::vector{proba(2), proba(3)});
            (void)modositott.modosit(2, proba(3), proba(3, 1));
            (void)modositott.modosit(0, proba(1), proba(1, 1));
            (void)torolt.torol(1, proba(2));
            (void)torolt.torol(0, proba(1)); // the file of deleted records exists since the first
            atirt.hozzafuz(proba(3));
            atirt.atir([](auto &r) { std::reverse(r.begin(), r.end()); });
            atirt.hozzafuz(proba(4));
            atirt.atir([](auto &r) { r.erase(r.begin()); });
        });
    }
    std::string mind() const
    {
        std::string lista;
        for (const Fajl *f : {&hozzafuzott, &modositott, &torolt, &toroltek, &atirt})
            lista += tartalom(*f) + "/ ";
        return lista;
    }
    const std::string regi = "1 / 1 2 3 / 1 2 3 / / 1 2 / ", uj = "1 2 3 / 1* 2 3* / 3 / 2 1 / 2 1 4 / ";
};
} // namespace

TEST(Megszakitas, egyutt_irt_fajlok_megolt_iroval)
{
    for (const auto &[ut, lepes] : {std::pair{Ut::Teljes, 2}, {Ut::Csatolas, 10}, {Ut::Viszonylagos, 10}}) {
        Vege vege = Vege::Megoltuk;
        int n = 1, regiek = 0;
        for (; vege == Vege::Megoltuk; n += lepes) {
            SCOPED_TRACE(std::to_string(int(ut)) + ", stop " + std::to_string(n));
            const EgyuttProba p(ut);
            vege = futtat(n, [&] { p.iras(); });
            if (vege == Vege::NemKovetheto)
                GTEST_SKIP() << "no process can be traced here";
            ASSERT_NE(vege, Vege::Hibazott);
            if (n % 4 == 1) // the one who puts it back is killed as well
                futtat(n % 30, [&] { p.mind(); });
            if (n % 3 == 0) { // the next group comes first, and is given up
                const auto feladja = [&] {
                    p.modositott.hozzafuz(proba(9));
                    throw Elutasitas("");
                };
                EXPECT_THROW(egyuttIr(p.mappa, feladja), Elutasitas);
            }
            const std::string most = p.mind();
            regiek += most == p.regi;
            ASSERT_TRUE(most == p.uj || (most == p.regi && vege == Vege::Megoltuk)) << most;
        }
        EXPECT_GT(regiek, 100 / lepes);
    }
}

// Whoever copies the files for a report sees the same as whoever reads them.
TEST(Megszakitas, megolt_iro_utan_a_masolat_is_helyreall)
{
    Vege vege = Vege::Megoltuk;
    for (int n = 1; vege == Vege::Megoltuk; n += 4) {
        SCOPED_TRACE(n);
        const EgyuttProba p;
        const QString masolat = p.mappa + "/MASOLAT.DTA";
        vege = futtat(n, [&] { p.iras(); });
        if (vege == Vege::NemKovetheto)
            GTEST_SKIP() << "no process can be traced here";
        for (const Fajl *f : {&p.torolt, &p.atirt}) {
            ASSERT_TRUE(FileMasolas(f->ut(), masolat));
            ASSERT_EQ(tartalom(Fajl(masolat)), tartalom(*f)) << qPrintable(f->ut());
        }
    }
}

TEST(Megszakitas, egyutt_irt_fajlok_teli_lemezen)
{
    const EgyuttProba p;
    int sikertelen = 0;
    for (rlim_t hely = 0; p.mind() == p.regi; hely += 100) {
        const KisLemez lemez(hely);
        try {
            p.iras();
        } catch (const IOHiba &) {
            ++sikertelen;
            ASSERT_EQ(p.mind(), p.regi) << hely;
        }
    }
    EXPECT_EQ(p.mind(), p.uj);
    EXPECT_GT(sikertelen, 20);
}

TEST(Megszakitas, a_megolt_masolas_a_regi_fajlt_hagyja)
{
    Vege vege = Vege::Megoltuk;
    for (int n = 1; vege == Vege::Megoltuk; n += 2) {
        SCOPED_TRACE(n);
        QTemporaryDir mappa;
        const Fajl uj(mappa.filePath("UJ.DTA")), regi(mappa.filePath("REGI.DTA"));
        uj.hozzafuz(std::vector(200, proba(2)));
        regi.hozzafuz(proba(1));
        const std::string ujTartalom = tartalom(uj);
        vege = futtat(n, [&] { FileMasolas(uj.ut(), regi.ut()); });
        if (vege == Vege::NemKovetheto)
            GTEST_SKIP() << "no process can be traced here";
        ASSERT_NE(vege, Vege::Hibazott);
        const std::string most = tartalom(regi);
        ASSERT_TRUE(most == ujTartalom || (vege == Vege::Megoltuk && most == "1 "));
    }
}

TEST(Megszakitas, egyszerre_iro_munkaallomasok)
{
    constexpr int IROK = 4, REKORDOK = 60;
    QTemporaryDir mappa;
    const Fajl fajl(mappa.filePath("A.DTA"), mappa.filePath("T.DTA")), toroltek(mappa.filePath("T.DTA"));
    const RekordFile<Integer> szamlalo(mappa.filePath("S.DTA"), 1);
    std::vector<pid_t> irok;
    for (int iro = 1; iro <= IROK; ++iro) {
        irok.push_back(::fork());
        if (irok.back() != 0)
            continue;
        try {
            Proba elozo;
            for (int i = 0; i < REKORDOK; ++i) {
                Integer sorszam = 0;
                szamlalo.valtoztat(0, [&](Integer &kov) { sorszam = kov++; });
                const auto hol = fajl.hozzafuz([&](std::span<const Proba> vannak) {
                    int ertek = 1;
                    for (const Proba &r : vannak)
                        ertek = std::max(ertek, r.ertek + 1);
                    return proba(sorszam, ertek);
                });
                if (i % 10 == 5)
                    fajl.atir([](auto &r) { std::reverse(r.begin(), r.end()); });
                if (i % 10 == 8 && !fajl.torol(hol, elozo))
                    ::_exit(2);
                elozo = proba(sorszam);
            }
        } catch (const std::exception &) {
            ::_exit(1);
        }
        ::_exit(0);
    }
    for (const pid_t iro : irok) {
        int allapot = 0;
        ::waitpid(iro, &allapot, 0);
        EXPECT_EQ(allapot, 0);
    }
    std::vector<int> kulcsok, sorszamok;
    for (const Fajl *f : {&fajl, &toroltek})
        for (const Proba &r : f->rekordok()) {
            kulcsok.push_back(r.ssz);
            sorszamok.push_back(r.ertek);
        }
    std::sort(kulcsok.begin(), kulcsok.end());
    std::sort(sorszamok.begin(), sorszamok.end());
    std::vector<int> mind(IROK * REKORDOK);
    std::iota(mind.begin(), mind.end(), 1);
    EXPECT_EQ(kulcsok, mind);
    EXPECT_EQ(sorszamok, mind);
    EXPECT_EQ(toroltek.rekordok().size(), std::size_t(IROK * REKORDOK / 10));
}

// Whoever takes a lock again as soon as it is free does not keep it from the others.
TEST(Megszakitas, a_varakozok_sorra_kerulnek)
{
    QTemporaryDir mappa;
    const QString ut = mappa.filePath("A.DTA");
    std::atomic<int> zarolasok = 0;
    std::jthread masik([&](const std::stop_token &vege) {
        while (!vege.stop_requested()) {
            const FajlZar zar(ut);
            ++zarolasok;
            QThread::msleep(5);
        }
    });
    while (zarolasok == 0)
        QThread::msleep(1);
    int elottunk = 0;
    for (int i = 0; i < 20; ++i) {
        QThread::msleep(3);
        const int eddig = zarolasok;
        const FajlZar zar(ut);
        elottunk += zarolasok - eddig;
    }
    EXPECT_LT(elottunk, 60);
}

TEST(Megszakitas, a_kozben_valtozott_rekord_ujraolvasodik)
{
    QTemporaryDir mappa;
    const Fajl fajl(mappa.filePath("A.DTA"));
    fajl.hozzafuz(proba(1));
    std::string olvasott;
    zavartalanul(fajl.ut(), [&] {
        olvasott += tartalom(fajl);
        if (olvasott == "1 ")
            fajl.felulir(0, proba(1, 1));
    });
    EXPECT_EQ(olvasott, "1 1* ");
}
#endif

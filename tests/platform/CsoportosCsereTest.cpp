#include "platform/CsoportosCsere.h"
#include "Megoles.h"
#include "platform/Hiba.h"

#include <QDir>
#include <QTemporaryDir>
#include <gtest/gtest.h>
#ifdef __linux__
#include <cerrno>
#include <fcntl.h>
#include <unistd.h>

namespace
{
std::string foglalt, masikLemez;

bool eleje(const char *ut, const std::string &minek)
{
    return !minek.empty() && std::string_view(ut).starts_with(minek);
}
} // namespace

// Stand before the system's own: a file that another program holds cannot be removed, as on Windows, and what lies on
// another disk cannot be moved.
extern "C" int unlink(const char *ut) noexcept
{
    return eleje(ut, foglalt) ? (errno = EBUSY, -1) : ::unlinkat(AT_FDCWD, ut, 0);
}
extern "C" int rename(const char *honnan, const char *hova) noexcept
{
    return eleje(honnan, masikLemez) ? (errno = EXDEV, -1) : ::renameat(AT_FDCWD, honnan, AT_FDCWD, hova);
}
#endif

namespace
{
// Three files in use, of which the first two get new content, and a new one.
struct Terep {
    Terep()
    {
        for (const char *nev : {"A", "B", "C", "uj/A", "uj/B", "uj/D"}) {
            QDir(mappa.path()).mkpath("uj");
            QFile fajl(mappa.filePath(nev));
            EXPECT_TRUE(fajl.open(QIODevice::WriteOnly));
            fajl.write(nev);
        }
    }
    void csere() const
    {
        csoportosCsere(munka, {{mappa.filePath("uj/A"), mappa.filePath("A")},
                               {mappa.filePath("uj/D"), mappa.filePath("D")},
                               {mappa.filePath("uj/B"), mappa.filePath("B")}});
    }
    std::string tartalom() const
    {
        std::string osszes;
        for (const QString &nev : QDir(mappa.path()).entryList(QDir::Files)) {
            QFile fajl(mappa.filePath(nev));
            EXPECT_TRUE(fajl.open(QIODevice::ReadOnly));
            osszes += fajl.readAll().toStdString() + " ";
        }
        return osszes;
    }

    QTemporaryDir mappa;
    const QString munka = mappa.filePath(".munka");
};
const std::string REGI = "A B C ", UJ = "uj/A uj/B C uj/D ";
} // namespace

TEST(CsoportosCsere, mindet_vagy_egyet_sem)
{
    Terep jo;
    jo.csere();
    EXPECT_EQ(jo.tartalom(), UJ);
    EXPECT_FALSE(QFile::exists(jo.munka));

    Terep rossz;
    QFile::remove(rossz.mappa.filePath("uj/B")); // the last one fails
    EXPECT_THROW(rossz.csere(), IOHiba);
    EXPECT_EQ(rossz.tartalom(), REGI);
}

#ifdef __linux__
TEST(CsoportosCsere, foglalt_lista_mellett_semmi_sem_vesz_el)
{
    Terep terep;
    for (int n = 1; terep.tartalom() == REGI; n += 2) // broken off half-way
        if (futtat(n, [&] { terep.csere(); }) == Vege::NemKovetheto)
            GTEST_SKIP() << "no process can be traced here";
    const std::string felig = terep.tartalom();
    ASSERT_NE(felig, UJ);
    QDir munka(terep.munka);
    munka.rename("lista", "el");
    munka.mkdir("lista"); // cannot be opened
    EXPECT_THROW(csereVisszavonasa(terep.munka), IOHiba);
    EXPECT_EQ(terep.tartalom(), felig);
    munka.rmdir("lista");
    munka.rename("el", "lista");
    QFile lista(munka.filePath("lista"));
    ASSERT_TRUE(lista.open(QIODevice::ReadWrite));
    const QByteArray egesz = lista.readAll();
    lista.resize(lista.size() - 5); // the rest cannot be read just now
    EXPECT_THROW(csereVisszavonasa(terep.munka), IOHiba);
    lista.seek(0);
    lista.write(egesz);
    lista.close();
    foglalt = terep.mappa.filePath("D").toStdString(); // a new file that somebody has open
    if (QFile::exists(terep.mappa.filePath("D"))) {
        EXPECT_THROW(csereVisszavonasa(terep.munka), IOHiba);
    }
    foglalt.clear();
    csereVisszavonasa(terep.munka);
    EXPECT_EQ(terep.tartalom(), REGI);

    const Terep kesz;
    foglalt = kesz.munka.toStdString() + "/lista";
    kesz.csere();
    QFile::remove(kesz.munka + "/0"); // nobody holds the old files
    foglalt.clear();
    csereVisszavonasa(kesz.munka);
    EXPECT_EQ(kesz.tartalom(), UJ);
    EXPECT_FALSE(QFile::exists(kesz.munka));
}

TEST(CsoportosCsere, masik_lemezrol_jott_uj_fajl_sem_marad_ott)
{
    const Terep terep;
    QFile::remove(terep.mappa.filePath("uj/B")); // the last one fails
    masikLemez = terep.mappa.filePath("uj/").toStdString();
    foglalt = masikLemez + "D"; // copied, and not yet removed there
    EXPECT_THROW(terep.csere(), IOHiba);
    masikLemez.clear();
    foglalt.clear();
    EXPECT_EQ(terep.tartalom(), REGI);
}

TEST(CsoportosCsere, megolt_program_utan_visszaall)
{
    Vege vege = Vege::Megoltuk;
    int felbeszakadt = 0;
    for (int n = 1; vege == Vege::Megoltuk; n += 2) {
        SCOPED_TRACE(n);
        const Terep terep;
        vege = futtat(n, [&] { terep.csere(); });
        if (vege == Vege::NemKovetheto)
            GTEST_SKIP() << "no process can be traced here";
        const std::string most = terep.tartalom();
        felbeszakadt += most != REGI && most != UJ;
        // The going back may be killed as well.
        futtat(n % 60, [&] { csereVisszavonasa(terep.munka); });
        csereVisszavonasa(terep.munka);
        const std::string utana = terep.tartalom();
        ASSERT_TRUE(utana == REGI || (most == UJ && utana == UJ)) << most << "-> " << utana;
        ASSERT_FALSE(QFile::exists(terep.munka));
    }
    EXPECT_EQ(vege, Vege::Befejezte);
    EXPECT_GT(felbeszakadt, 0);
}
#endif

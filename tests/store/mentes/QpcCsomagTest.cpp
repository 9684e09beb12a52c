#include "store/mentes/QpcCsomag.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "platform/Hiba.h"

namespace
{
QByteArray hex(const char *jegyek)
{
    return QByteArray::fromHex(jegyek);
}

QByteArray olvas(const QString &ut)
{
    QFile fajl(ut);
    EXPECT_TRUE(fajl.open(QIODevice::ReadOnly)) << ut.toStdString();
    return fajl.readAll();
}

void ir(const QString &ut, const QByteArray &adat)
{
    QFile fajl(ut);
    ASSERT_TRUE(fajl.open(QIODevice::WriteOnly));
    fajl.write(adat);
}

// A member with this stored name and data, coded as they stand.
QByteArray tag(const QByteArray &nev, const QByteArray &adat, int hossz = -1, int kodoltHossz = -1)
{
    uchar ellenorzo = 0;
    for (const char c : adat)
        ellenorzo ^= uchar(c);
    const auto harom = [](qsizetype n) {
        return QByteArray(1, char(n >> 16)) + QByteArray(1, char(n >> 8)) + QByteArray(1, char(n));
    };
    return QByteArray(1, char(nev.size())) + nev + harom(hossz < 0 ? adat.size() : hossz) +
           harom(kodoltHossz < 0 ? adat.size() : kodoltHossz) + QByteArray(1, char(ellenorzo)) + adat;
}

const Naplo csend = [](const QString &) {};
} // namespace

TEST(QpcCsomag, futamok_kodolasa)
{
    struct Eset {
        QByteArray adat, kodolt;
    };
    const Eset esetek[] = {
        {"", ""},
        {"AAAA", "AAAA"},
        {"AAAAAB", hex("FB410500") + "B"},
        {hex("FB"), hex("FBFB0100")},
        {hex("41FBFBFBFB"), hex("41FBFB0400")},
        {QByteArray(300, '\0'), hex("FB002C01")},
        {QByteArray(70000, 'x'), hex("FB7800FA") + hex("FB787017")},
    };
    for (const Eset &eset : esetek) {
        EXPECT_EQ(QpcKodolas(eset.adat).toHex(), eset.kodolt.toHex());
        EXPECT_EQ(QpcDekodolas(eset.kodolt, eset.adat.size()), eset.adat);
    }
    EXPECT_FALSE(QpcDekodolas(hex("FB41"), 5)) << "ends inside an escape";
    EXPECT_FALSE(QpcDekodolas(hex("FB41FFFF"), 5)) << "more than announced";
    EXPECT_FALSE(QpcDekodolas("AAAA", 5)) << "less than announced";
}

TEST(QpcCsomag, a_csomag_bajtjai_es_kibontasa)
{
    const ProbaMappa mappa;
    ir(mappa.ut("zaradek.txt"), QByteArray(1000000, 'a') + "bc");
    ir(mappa.ut("URES.DTA"), "");
    QpcIro iro(mappa.ut("proba.qpc"));
    iro.hozzaad(mappa.ut("zaradek.txt"));
    iro.hozzaad(mappa.ut("URES.DTA"));
    iro.kesz();
    const auto nev = [&](const char *n) {
        const QByteArray ut = mappa.ut(n).replace('/', '\\').toLatin1();
        return QByteArray(1, char(ut.size())) + ut;
    };
    QByteArray vart = nev("zaradek.QPC") + hex("0F4242") + hex("000042") + hex("01"); // 'b' xor 'c'
    for (int i = 0; i < 15; ++i)
        vart += hex("FB6100FA");
    vart += hex("FB61409C") + "bc"; // the last block: 40000
    vart += nev("URES.QPC") + hex("00000000000000");
    EXPECT_TRUE(olvas(mappa.ut("proba.qpc")) == vart);
    EXPECT_TRUE(QpcCsomagE(mappa.ut("proba.qpc")));

    QStringList sorok;
    QDir(mappa.ut("")).mkdir("ki");
    EXPECT_TRUE(SzetPakolQPC(mappa.ut("proba.qpc"), mappa.ut("ki"), [&](const QString &s) { sorok += s; }));
    EXPECT_EQ(olvas(mappa.ut("ki/zaradek.DTA")).size(), 1000002);
    EXPECT_EQ(olvas(mappa.ut("ki/URES.DTA")), "");
    EXPECT_EQ(sorok.value(3), QDir::toNativeSeparators(mappa.ut("ki/")) + "zaradek.QPC 1000002 byte");
}

TEST(QpcCsomag, serult_es_rosszindulatu_csomagok)
{
    const ProbaMappa mappa;
    QDir(mappa.ut("")).mkdir("ki");
    const QString ki = QDir::toNativeSeparators(mappa.ut("ki/"));
    const QByteArray jo = tag("C:\\X\\00000001\\2018\\DOLGOZOK.QPC", "adat");
    struct Eset {
        const char *mi;
        QByteArray csomag;
        QString uzenet;
        QStringList fajlok;
        bool megszakad;
    };
    const QStringList egy = {"DOLGOZOK.DTA"};
    const Eset esetek[] = {
        {"damaged byte", tag("A.QPC", "adat").replace("adat", "adbt") + jo, "Ellenőrző összeg hiba", egy, false},
        {"too long", tag("A.QPC", hex("FB41FFFF"), 3) + jo, "Ellenőrző összeg hiba", egy, false},
        {"cut off", jo + jo.chopped(1), "", egy, false},
        {"lying coded length", jo + tag("A.QPC", "adat", 4, 0xFFFFFF), "", egy, false},
        {"up and out", tag("..\\..\\KI.QPC", "x") + tag("/etc/../../BE.QPC", "x"), "", {"BE.DTA", "KI.DTA"}, false},
        {"no name", tag("C:\\X\\", "x"), ki + " nem bontható ki.", {}, true},
        {"parent folder", tag("X\\..", "x"), ki + ".. nem bontható ki.", {}, true},
    };
    for (const Eset &eset : esetek) {
        SCOPED_TRACE(eset.mi);
        ir(mappa.ut("x.qpc"), eset.csomag);
        Valaszok valaszok;
        if (!eset.uzenet.isEmpty())
            valaszok.var(eset.uzenet);
        if (eset.megszakad)
            EXPECT_THROW(SzetPakolQPC(mappa.ut("x.qpc"), mappa.ut("ki"), csend), IOHiba);
        else
            EXPECT_EQ(SzetPakolQPC(mappa.ut("x.qpc"), mappa.ut("ki"), csend), eset.fajlok.size() == 2);
        QDir ki(mappa.ut("ki"));
        EXPECT_EQ(ki.entryList(QDir::Files | QDir::Hidden), eset.fajlok);
        for (const QString &fajl : ki.entryList(QDir::Files))
            ki.remove(fajl);
    }
}

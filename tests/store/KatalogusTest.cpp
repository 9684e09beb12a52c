#include "store/Katalogus.h"
#include "KisLemez.h"
#include "ProbaMappa.h"
#include <gtest/gtest.h>

namespace
{
// What the memory of a new record held before must not get into a file.
template <class T> void hezagProba()
{
    const QTemporaryDir mappa;
    const QString ut = mappa.filePath("hezag.dta");
    if constexpr (std::is_class_v<T>) {
        alignas(T) char hely[sizeof(T)];
        std::memset(hely, 0xEE, sizeof hely);
        RekordFile<T>(ut).hozzafuz(*new (hely) T);
    }
    QFile fajl(ut);
    EXPECT_FALSE(fajl.open(QIODevice::ReadOnly) && fajl.readAll().contains('\xEE'));
}

template <class T> void proba(const Allomany<T> &allomany)
{
    SCOPED_TRACE(allomany.minta.toStdString());
    hezagProba<T>();
    const auto fajl = allomany.munka(3);
    fajl.letrehoz();
    EXPECT_EQ(QFileInfo(allomany.ut("03")).size(), 0);
    T masodik;
    *reinterpret_cast<char *>(&masodik) = 7;
    fajl.hozzafuz(T{});
    EXPECT_EQ(fajl.hozzafuz(masodik), 1);
    EXPECT_EQ(QFileInfo(allomany.ut("03")).size(), 2 * allomany.meret);

    const auto azonos = [&](const T &r) { return std::memcmp(&r, &masodik, 1) == 0; };
    EXPECT_EQ(fajl.torolMind(azonos), 1);
    EXPECT_EQ(fajl.rekordok().size(), 1u);
    if (!allomany.toroltMinta.isEmpty()) {
        EXPECT_TRUE(azonos(allomany.toroltek(3).olvas()));
    }
}

template <class T> void proba(const BeallitasAllomany<T> &allomany)
{
    SCOPED_TRACE(allomany.minta.toStdString());
    hezagProba<T>();
    allomany.letrehoz();
    T rekord = allomany.munka().olvas();
    *reinterpret_cast<char *>(&rekord) = 7;
    allomany.munka().felulir(0, rekord);
    allomany.letrehoz();
    EXPECT_EQ(QFileInfo(allomany.ut()).size(), allomany.meret);
    const T ujra = allomany.munka().olvas();
    EXPECT_EQ(std::memcmp(&ujra, &rekord, 1), 0);
}
} // namespace

TEST(Katalogus, minden_allomany_letrehozhato_irhato_olvashato_torolheto)
{
    const ProbaMappa mappa;
    const auto mind = [](const auto &...allomanyok) {
        (proba(allomanyok), ...);
        EXPECT_EQ(AllomanyLeiras::osszes().size(), sizeof...(allomanyok)) << "a new file must be named below";
    };
    mind(CEGfile, CEGregifile, CSSZfile, ULSTfile, JLSTfile, HNfile, FEORfile, JOGCkozpontifile, BTfile, TDEFfile,
         NYCONFfile, EMCfile, DKfile, TKfile, TKMfile, TKBfile, TKBAfile, SSZCONFfile, CONFIGfile, ABEVCONFfile,
         DOLGfile, DOLGRENDfile, JVfile, JVMfile, CSALSZABfile, DBfile, NYPfile, EGPfile, TFfile, TFDOLGfile, JOGCfile,
         BERTABLAfile, BERTILTOfile, MSZfile, ADATfile, KONTfile, KONTkozpontifile, UTALfile, HBfile, BJfile, JRfile,
         HMIfile, HMTRfile, ALAPHMfile, MSZHfile, KIESOfile, EgybeJVFile, DBmunkafile, VORTYPOZfile, PRVERZIOfile,
         INTBEALLfile, INTHIBAfile);
    EXPECT_TRUE(HNfile.ut().endsWith("/HN201801.dta"));
    EXPECT_TRUE(BTfile.ut("07").endsWith("/BT072018.DTA"));
    EXPECT_THROW(ADATfile.ut("../ADATLAP"), Hiba);
}

TEST(Katalogus, a_ceg_kontirozasa_a_kozpontibol_indul)
{
    const ProbaMappa mappa;
    KONTtype szabaly;
    szabaly.jogcim = "1101";
    KONTkozpontifile.munka().hozzafuz(szabaly);
    EXPECT_EQ(KONTfile.munka().olvas().jogcim, "1101");
    szabaly.jogcim = "1102";
    KONTkozpontifile.munka().hozzafuz(szabaly);
    EXPECT_EQ(KONTfile.munka().rekordok().size(), 1u);
}

#ifdef __linux__
// Else a payroll that was deleted would be paid.
TEST(Katalogus, a_regi_helyi_masolat_helyett_a_kozos_fajl_szamit)
{
    const ProbaMappa mappa;
    ProgramKonyvtar = mappa.ut("helyi");
    QDir().mkpath(mappa.ut("helyi/PROBA/2018"));
    BJtype torolt, maradt;
    torolt.ssz = 1;
    maradt.ssz = 2;
    BJfile.munka(3).hozzafuz(std::vector{torolt, maradt});
    EXPECT_EQ(BJfile.helyi(3).rekordok().size(), 2);
    EXPECT_NE(BJfile.helyi(3).ut(), BJfile.ut(3));
    EXPECT_EQ(BJfile.munka(3).torolMind([](const BJtype &f) { return f.ssz == 1; }), 1);
    const KisLemez betelt(sizeof(BJtype) - 1);
    const auto fejek = BJfile.helyi(3).rekordok();
    ASSERT_EQ(fejek.size(), 1);
    EXPECT_EQ(fejek[0].ssz, 2);
}
#endif

/*
 * Exercises the two ways people get into the current company's employee file: copying them from
 * another company's files, and importing them from a workbook. The copy tests build a small
 * company under MASIK, call DolgozokAtemelese and then read the current company's files back
 * through munka() without arguments. The import test renders an employee with the same column
 * table the importer is checked against, wraps the cells as a workbook and compares what returns.
 * ProbaMappa has to be constructed first in each test, because the folders and records that follow
 * are written after it.
 */
#include "exchange/DolgozoAtemeles.h"
#include "ProbaMappa.h"
#include "exchange/MunkafuzetImport.h"
#include "masterdata/DolgozoOszlopok.h"
#include "store/Jogok.h"
#include "store/Xlsx.h"
#include "store/nyomtatas/Nyomtatas.h"

namespace
{
DOLGtype dolgozo(Integer ssz, const char *nev, const char *adoazon)
{
    DOLGtype d;
    d.ssz = ssz;
    d.vez_nev1 = nev;
    d.adoazon = adoazon;
    d.szulido = "1990.01.01";
    return d;
}

// Appends to the company named by ceg; an empty CegEv means the same file that munka() reads. The
// record is taken by value, so stamping ssz on it leaves the caller's copy alone and one csalad
// can be reused.
template <class T> void felvesz(const Allomany<T> &hova, const CegEv &ceg, T rekord, Integer ssz)
{
    rekord.ssz = ssz;
    hova.munka({}, ceg).hozzafuz(rekord);
}

// Lists the owners in file order and keeps duplicates, so comparing with Kik checks order and row
// count as well as membership.
template <class T> QList<Integer> kike(const Allomany<T> &allomany)
{
    QList<Integer> kik;
    for (const T &r : allomany.munka().rekordok())
        kik += r.ssz;
    return kik;
}
using Kik = QList<Integer>;

QStringList fejlecek()
{
    QStringList mind;
    for (const DolgozoOszlop &oszlop : DolgozoOszlopok())
        mind += oszlop.fej;
    return mind;
}

// Builds the sheet with inline strings, so no shared string table is needed. Rows are numbered
// from 1, which is why a header in sorok[0] puts the first person in row 2.
QString munkafuzet(const std::vector<QStringList> &sorok)
{
    QByteArray xml;
    int sor = 0;
    for (const QStringList &cellak : sorok) {
        xml += "<row r='" + QByteArray::number(++sor) + "'>";
        for (int i = 0; i < cellak.size(); ++i) {
            // Column letters for at most two letters: index 25 gives Z, 26 gives AA, and 63 gives
            // BL (63 / 26 = 2, remainder 11).
            const QByteArray oszlop =
                (i < 26 ? QByteArray() : QByteArray(1, char('A' + i / 26 - 1))) + char('A' + i % 26);
            // Escaping keeps a name containing & or < from breaking the XML.
            xml += "<c r='" + oszlop + QByteArray::number(sor) + "' t='inlineStr'><is><t>" +
                   cellak[i].toHtmlEscaped().toUtf8() + "</t></is></c>";
        }
        xml += "</row>";
    }
    return xlsx(xml, {}, {});
}

QStringList oszlopai(const DOLGtype &d)
{
    QStringList cellak;
    for (const DolgozoOszlop &oszlop : DolgozoOszlopok())
        cellak += oszlop.ki(d);
    return cellak;
}
} // namespace

// Four people exist in the source, 1 to 3 are asked for, and 1 is already present under another
// number. The new ones must continue after the highest existing number, 7.
TEST(DolgozoAtemeles, masik_cegbol_uj_sorszammal)
{
    const ProbaMappa mappa;
    const CegEv masik{.ceg = "MASIK"};
    QDir().mkpath(HelyMappa(Hely::CegEv, masik));
    for (const auto &[ssz, nev, adoazon] :
         {std::tuple(1, "Itt van", "1"), {2, "Kis", "2"}, {3, "Nagy", "3"}, {4, "Marad", "4"}}) {
        felvesz(DOLGfile, masik, dolgozo(ssz, nev, adoazon), ssz);
        felvesz(JVfile, masik, JVtype{.jvssz = 2}, ssz);
        felvesz(JVMfile, masik, JVMtype{.jvssz = 2, .JVMssz = 1, .JVMazon = ssz}, ssz);
        // Each person gets three rows here, yet only one per person is expected in the target, so
        // two of them must be dropped on the way.
        felvesz(BERTABLAfile, masik, JRtype{.jvssz = 2, .JVMssz = 1, .kod = "9002    "}, ssz); // asks for an amount
        for (const char *kod : {"9001    ", "9002    "}) // of an advance that the other company has paid
            felvesz(BERTABLAfile, masik, JRtype{.jvssz = 2, .JVMssz = 1, .kod = kod, .erteke = 25'000}, ssz);
        felvesz(BERTILTOfile, masik, JRtype{.jvssz = 2, .JVMssz = 1}, ssz);
        CSALSZABtype csalad;
        csalad.nyito = csalad.kieg = 4;
        felvesz(CSALSZABfile, masik, csalad, ssz);
        felvesz(DBfile, masik, DBtype(), ssz);
        felvesz(NYPfile, masik, NYPtype(), ssz);
        felvesz(EGPfile, masik, EGPtype(), ssz);
        felvesz(DKfile, masik, DKtype(), ssz);
        felvesz(TKfile, masik, TKtype(), ssz);
    }
    // The same person as number 1 in the source, recognisable by the adoazon "1" and not by the
    // number, which is 7 here.
    felvesz(DOLGfile, {}, dolgozo(7, "Itt van", "1"), 7);
    felvesz(JVfile, {}, JVtype{.jvssz = 1}, 7);
    felvesz(JVMfile, {}, JVMtype{.jvssz = 1, .JVMssz = 1, .JVMazon = 9}, 7);
    CSALSZABtype csalad;
    csalad.nyito = 5;
    felvesz(CSALSZABfile, {}, csalad, 7);

    Nyomtatas ny;
    const FelvettDolgozok felvettek = DolgozokAtemelese(ny, {.konyvt = "MASIK"}, {1, 2, 3});
    EXPECT_EQ(felvettek.uzenet(),
              "Felvettem 2 dolgozót. Az új sorszámok: 8-9.\nKimaradt, mert az adóazonosítója vagy a TAJ száma már "
              "szerepel a dolgozók között: Itt van.");
    EXPECT_EQ(kike(DOLGfile), Kik({7, 8, 9}));
    // olvas counts records from zero, so record 1 is the first newcomer, number 8.
    EXPECT_EQ(DOLGfile.munka().olvas(1).vez_nev1, "Kis");
    EXPECT_EQ(kike(JVfile), Kik({7, 8, 9}));
    EXPECT_EQ(kike(JVMfile), Kik({7, 8, 9}));
    // Only distinctness is checked, not the values: the existing 9 and the two added rows must
    // give three different identifiers.
    QSet<Integer> azonositok;
    for (const JVMtype &m : JVMfile.munka().rekordok())
        azonositok.insert(m.JVMazon);
    EXPECT_EQ(azonositok.size(), 3);
    for (const auto &kik :
         {kike(BERTABLAfile), kike(BERTILTOfile), kike(DBfile), kike(NYPfile), kike(EGPfile), kike(DKfile)})
        EXPECT_EQ(kik, Kik({8, 9}));
    EXPECT_TRUE(TKfile.munka().rekordok().empty());

    EXPECT_EQ(kike(CSALSZABfile), Kik({7, 8, 9}));
    EXPECT_EQ(CSALSZABfile.munka().olvas(0).nyito, 5) << "only the new ones lose what was carried over";
    EXPECT_EQ(CSALSZABfile.munka().olvas(1).nyito, 0);
    EXPECT_EQ(CSALSZABfile.munka().olvas(1).kieg, 4);
    EXPECT_EQ(CSALSZABfile.munka().olvas(1).alapszab, 22) << "28 years old";

    // A second attempt for someone already present must add nobody and leave the file as it was.
    EXPECT_TRUE(DolgozokAtemelese(ny, {.konyvt = "MASIK"}, {1}).sorszamok.empty());
    EXPECT_EQ(kike(DOLGfile), Kik({7, 8, 9}));
}

TEST(DolgozoAtemeles, a_regi_ceg_nem_marad_munkahely)
{
    const ProbaMappa mappa;
    const CegEv masik{.ceg = "MASIK"};
    QDir().mkpath(HelyMappa(Hely::CegEv, masik));
    const VORTYtype regi{.nev = "Kovács és Társa Kereskedelmi és Szolgáltató Kft.", .konyvt = "MASIK"};
    CEGrek.nev = "Új Kft.";
    CEGrek.irsz = "2600";
    felvesz(DOLGfile, masik, dolgozo(1, "Kis", "1"), 1);
    felvesz(JVfile, masik, JVtype{.jvssz = 1}, 1);
    // The first workplace is the company name cut to 30 characters, so comparing it with the full
    // name would not match. The second is a separate site that must keep its own name and
    // postcode.
    for (const char *munkahely : {"Kovács és Társa Kereskedelmi é", "Győri telephely"}) {
        JVMtype munkakor{.jvssz = 1, .mhirsz = "9021"};
        munkakor.mhnev = munkahely;
        felvesz(JVMfile, masik, munkakor, 1);
    }
    Nyomtatas ny;
    // Asserted rather than expected, because the reads below rely on the workplace rows having
    // been copied.
    ASSERT_EQ(DolgozokAtemelese(ny, regi, {1}).sorszamok.size(), 1u);
    const JVMtype ceges = JVMfile.munka().olvas(0), telephelyi = JVMfile.munka().olvas(1);
    EXPECT_TRUE(ceges.mhnev == "Új Kft." && ceges.mhirsz == "2600");
    EXPECT_TRUE(telephelyi.mhnev == "Győri telephely" && telephelyi.mhirsz == "9021");
}

// Without an adoazon the tajszam identifies the person. Someone with neither cannot be recognised,
// so number 2 is never reported as skipped, even on repeated runs.
TEST(DolgozoAtemeles, adoazonosito_nelkul_is_egyszer_es_csonka_fajlbol_sehogy)
{
    const ProbaMappa mappa;
    const CegEv masik{.ceg = "MASIK"};
    QDir().mkpath(HelyMappa(Hely::CegEv, masik));
    DOLGtype d = dolgozo(1, "Adóazonosító nélküli", "");
    d.tajszam = "123456788";
    felvesz(DOLGfile, masik, d, 1);
    felvesz(DOLGfile, masik, dolgozo(2, "Szám nélküli", ""), 2);
    felvesz(JVfile, masik, JVtype{.jvssz = 1}, 1);
    const auto atemel = [] {
        Nyomtatas ny;
        return DolgozokAtemelese(ny, {.konyvt = "MASIK"}, {1, 2});
    };
    EXPECT_EQ(atemel().sorszamok, (std::vector<Integer>{1, 2}));
    EXPECT_EQ(atemel().kihagyottak, QStringList("Adóazonosító nélküli"));
    // The source now has an adoazon that the copied record lacks, so the match must still succeed
    // on tajszam alone.
    DOLGfile.munka({}, masik).valtoztat(0, [](DOLGtype &r) { r.adoazon = "8473820512"; }); // known since
    EXPECT_EQ(atemel().kihagyottak, QStringList("Adóazonosító nélküli"));

    const std::size_t eddig = DOLGfile.munka().rekordok().size();
    // One byte short of a whole record makes the file truncated. The refusal must leave the
    // employee file untouched: number 2 is never skipped as known, so a half-done copy would show
    // up in the count.
    ASSERT_TRUE(QFile::resize(JVfile.ut({}, masik), sizeof(JVtype) - 1));
    EXPECT_THROW(atemel(), Elutasitas);
    EXPECT_EQ(DOLGfile.munka().rekordok().size(), eddig);
}

TEST(DolgozoAtemeles, csak_ahova_a_kezelo_belephet)
{
    const ProbaMappa mappa;
    KezeloAzonosito = 2;
    int cegkod = 0;
    // Codes run from 1 to 4 in this order. PROBA, TILOS and URES must each be missing from the
    // list, and only MASIK may remain.
    for (const char *konyvtar : {"PROBA", "MASIK", "TILOS", "URES"}) {
        VORTYtype ceg;
        ceg.cegkod = ++cegkod;
        ceg.konyvt = konyvtar;
        CEGfile.munka().hozzafuz(ceg);
        const CegEv ceg_ev{.ceg = konyvtar};
        QDir().mkpath(HelyMappa(Hely::CegEv, ceg_ev));
        // URES gets a folder but no employee, so there is nobody to copy from it.
        if (cegkod < 4)
            DOLGfile.munka({}, ceg_ev).hozzafuz(DOLGtype());
    }
    // Denies operator 2, set above as KezeloAzonosito, access to company 3, which is TILOS.
    JogIras(2, 3, CegHozzaferes, false);
    const auto cegek = AtemelhetoCegek();
    ASSERT_EQ(cegek.size(), 1u);
    EXPECT_EQ(cegek[0].konyvt, "MASIK");
}

TEST(MunkafuzetImport, a_sajat_export_visszaolvashato)
{
    const ProbaMappa mappa;
    DOLGtype d = dolgozo(5, "Szűcs", "8473820517");
    d.ker_nev1 = "Éva";
    d.avez_nev = "=Nagy"; // no formula
    d.szulido = "1996.09.23";
    d.tajszam = "012345678";
    d.ny_fajta = 3;
    d.kulfoldi = true;
    d.adoszam = "        - -  ";
    d.all_jell = 4;
    d.betegszaz = 70;
    d.isk_vegz = 4;
    const QStringList sor = oszlopai(d);
    QStringList rossz = sor;
    // The leading apostrophe is dropped in the expected message. Weighting the first nine digits
    // by 1 to 9 gives 150, and 150 mod 11 is 7, so the number ending in 7 is valid and this one is
    // not.
    rossz[1] = "'8473820512"; // check digit
    rossz[6] = "nyugdíjas";   // not in the list
    rossz[17] = "";           // name
    rossz[27] = "1996.02.30"; // no such day
    rossz[31] = "11111";      // too long
    rossz[63] = "sok";

    const MunkafuzetDolgozoi hibas = DolgozokMunkafuzetbol(munkafuzet({fejlecek(), sor, rossz}));
    // Row 2 is valid and yields no message. Errors follow column order, except that the missing
    // name comes last although its column precedes the birth date.
    EXPECT_EQ(hibas.hibak,
              QStringList({"   3. sor: Adóazonosító: \"8473820512\"", "   3. sor: Nyugdíj státusz: \"nyugdíjas\"",
                           "   3. sor: Szül.idő: \"1996.02.30\"", "   3. sor: Áll.irszám: \"11111\"",
                           "   3. sor: Betegszab: \"sok\"", "   3. sor: hiányzik a neve"}));
    EXPECT_FALSE(QFile::exists(ProgramKonyvtar + "/munka.txt"));

    // With no header row the first cell holds "5" where "SSz" is due, so nobody is read, even
    // though the rows themselves are valid.
    const MunkafuzetDolgozoi fejlecNelkul = DolgozokMunkafuzetbol(munkafuzet({sor, sor}));
    EXPECT_TRUE(fejlecNelkul.dolgozok.empty());
    EXPECT_EQ(fejlecNelkul.hibak.value(0), "   1. sor: a(z) 1. oszlop fejléce \"SSz\" legyen, nem \"5\"");

    QStringList kartyarol = sor;
    kartyarol[28] = "012-345 678"; // the TAJ number in threes
    // The same person twice in one workbook: the first is added and the second is skipped as a
    // duplicate. The number 5 in the sheet is not kept; the newcomer gets 1.
    const MunkafuzetDolgozoi jo = DolgozokMunkafuzetbol(munkafuzet({fejlecek(), kartyarol, sor}));
    EXPECT_EQ(jo.hibak, QStringList());
    const FelvettDolgozok felvettek = MunkafuzetFelvetele(jo.dolgozok);
    EXPECT_EQ(felvettek.sorszamok, std::vector{1});
    EXPECT_EQ(felvettek.kihagyottak, QStringList("Szűcs Éva"));
    DOLGtype uj = DOLGfile.munka().olvas();
    EXPECT_EQ(uj.vez_nev1.meret(), 40);
    EXPECT_TRUE(uj.ny_fajta == 3 && uj.kulfoldi && uj.all_jell == 4 && uj.isk_vegz == 4 && uj.adoszam.ures());
    // These three fields are put back to the exported state, since the number is newly assigned
    // and the blank adoszam arrives empty. Every other column must survive the round trip
    // unchanged, including the tajszam typed with separators.
    uj.ssz = 5;
    uj.adoszam = d.adoszam;
    uj.orvfelulv = "";
    EXPECT_EQ(oszlopai(uj), sor);
}

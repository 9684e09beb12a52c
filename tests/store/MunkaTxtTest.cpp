#include "store/MunkaTxt.h"
#include "ProbaMappa.h"
#include "platform/Hiba.h"
#include "platform/Kodlap.h"
#include "store/Xlsx.h"
#include <QElapsedTimer>

namespace
{
std::string munkaTxt()
{
    QFile fajl(ProgramKonyvtar + "/munka.txt");
    EXPECT_TRUE(fajl.open(QIODevice::ReadOnly));
    return kodlaprol(fajl.readAll()).replace('\t', '|').remove('\r').toStdString();
}

// The oldest form of the binary workbook: records of a type, a length and their data.
QByteArray xls()
{
    QByteArray fajl;
    const auto rekord = [&](quint16 fajta, const QByteArray &adat) {
        const quint16 fej[] = {fajta, quint16(adat.size())};
        fajl.append(reinterpret_cast<const char *>(fej), sizeof fej).append(adat);
    };
    const auto szoveg = [&](char sor, char oszlop, const QByteArray &s) {
        const char hely[] = {sor, 0, oszlop, 0, 0, 0, 0, char(s.size())};
        rekord(4, QByteArray(hely, sizeof hely) + s);
    };
    rekord(9, QByteArray::fromHex("00001000"));
    rekord(0x42, QByteArray::fromHex("E204")); // code page 1250
    rekord(0, QByteArray::fromHex("0000030000000200"));
    szoveg(0, 0, "Fej");
    szoveg(1, 0,
           "\xC1"
           "cs");
    const double x = 1234.5;
    rekord(3, QByteArray::fromHex("01000100000000") + QByteArray(reinterpret_cast<const char *>(&x), sizeof x));
    szoveg(2, 0, "Vas");
    rekord(10, {});
    return fajl;
}

// The frame of a newer one around its records: a file system with one file in eight blocks.
QByteArray xls97(const QByteArray &rekordok)
{
    QByteArray fej = QByteArray::fromHex("D0CF11E0A1B11AE1").leftJustified(512, '\0');
    fej[30] = fej[48] = 9; // the size of a block; where the folder stands
    fej[76] = 8;           // where the chain of blocks stands
    const qint32 lanc[] = {1, 2, 3, 4, 5, 6, 7, -2, -3, -2};
    const char16_t nev[] = u"Workbook";
    QByteArray mappa(128, '\0');
    mappa.append(reinterpret_cast<const char *>(nev), sizeof nev);
    mappa = mappa.leftJustified(512, '\0');
    mappa[128 + 64] = sizeof nev;
    mappa[128 + 66] = 2;     // a file
    mappa[128 + 121] = 0x10; // of 4096 bytes
    return fej + rekordok.leftJustified(4096, '\0') +
           QByteArray(reinterpret_cast<const char *>(lanc), sizeof lanc).leftJustified(512, '\xff') + mappa;
}
} // namespace

TEST(ExcelbolMunkaTxt, a_cellak_szovege_es_a_beolvasas_vege)
{
    const ProbaMappa mappa;
    struct Eset {
        QByteArray sorok;
        int sorhatar;
        std::string vart;
    };
    const Eset esetek[] = {
        {"<row r='2'><c r='A2' t='s'><v>1</v></c><c r='C2' t='inlineStr'><is><t> c </t></is></c></row>"
         "<row r='3'><c r='A3' t='s'><v>2</v></c><c r='B3' t='str'><f>A1</f><v>képlet</v></c></row>",
         0, "Kis Ubul||c|\nkét sor és tab|képlet||\n"},
        {"<row r='2'><c r='A2'><v>8123456789</v></c><c r='B2' s='1'><v>43115</v></c><c r='C2' s='3'><v>43115.75</v></c>"
         "</row><row r='3'><c r='A3' s='2'><v>0.30000000000000004</v></c><c r='B3'><v>11773416000000001</v></c></row>",
         0, "8123456789|2018.01.15|2018.01.15 18:00:00|\n0,3|11773416000000000||\n"},
        {"<row r='2'><c r='B2'><v>1</v></c></row><row r='3'><c r='A3'><v>1</v></c></row>", 0, ""},
        {"<row r='3'><c r='A3'><v>1</v></c></row>", 0, ""},
        {"<row><c><v>2</v></c></row><row><c><v>3</v></c></row><row><c><v>4</v></c></row>", 4, "2|||\n3|||\n"},
    };
    for (const Eset &eset : esetek) {
        SCOPED_TRACE(eset.sorok.toStdString());
        ExcelbolMunkaTxt(xlsx(eset.sorok), eset.sorhatar, 3);
        EXPECT_EQ(munkaTxt(), eset.vart);
    }
}

TEST(ExcelbolMunkaTxt, regi_munkafuzet)
{
    const ProbaMappa mappa;
    ir("proba.xls", xls());
    ExcelbolMunkaTxt(ProgramKonyvtar + "/proba.xls", 0, 2);
    EXPECT_EQ(munkaTxt(), "Ács|1234,5|\nVas||\n");

    // The first of two texts tells a length of 1.5 GB for its notes: the library dies of it.
    ir("proba.xls", xls97(QByteArray::fromHex("0908100000060500000000000000000000000000"
                                              "FC00100002000000020000000100040000006061"
                                              "3C00040061626364"
                                              "0A000000")));
    EXPECT_THROW(ExcelbolMunkaTxt(ProgramKonyvtar + "/proba.xls", 0, 2), Elutasitas);
}

TEST(ExcelbolMunkaTxt, rosszindulatu_munkafuzet_nem_foglal_idot_es_memoriat)
{
    const ProbaMappa mappa;
    const QByteArray sor = "<row r='2'><c r='A2' s='2'><v>1</v></c></row>";
    QElapsedTimer ora;
    ora.start();
    ExcelbolMunkaTxt(xlsx(sor, QByteArray(200000, '[')), 0, 1);
    EXPECT_LT(ora.elapsed(), 10000);
    EXPECT_EQ(munkaTxt(), "1|\n");
    try { // sixty kilobytes in the file
        ExcelbolMunkaTxt(xlsx(QByteArray(64'000'000, ' ')), 0, 1);
        ADD_FAILURE() << "read whole";
    } catch (const Elutasitas &hiba) {
        EXPECT_TRUE(hiba.uzenet().startsWith("A munkafüzet túl nagy.")) << hiba.what();
    }
}

TEST(ExcelbolMunkaTxt, hibas_munkafuzetrol_hiba_jon)
{
    const ProbaMappa mappa;
    const QString jo = xlsx("<row r='2'><c r='A2'><v>1</v></c></row>");
    QFile fajl(jo);
    ASSERT_TRUE(fajl.open(QIODevice::ReadOnly));
    const QByteArray egesz = fajl.readAll();
    ir("csonka.xlsx", egesz.left(egesz.size() / 2));
    ir("szoveg.xls", "nem munkafüzet");
    for (const char *nev : {"csonka.xlsx", "szoveg.xls", "nincs.xlsx"}) {
        SCOPED_TRACE(nev);
        EXPECT_THROW(ExcelbolMunkaTxt(ProgramKonyvtar + "/" + nev, 0, 1), Hiba);
    }
    for (const char *sorok :
         {"<row r='2'><c r='ZZZZZZZZ2'><v>1</v></c></row>", "<row r='2'><c r='A2'>", "<row r='2'>&x;"})
        EXPECT_THROW(ExcelbolMunkaTxt(xlsx(sorok), 0, 1), Hiba) << sorok;
    const QByteArray egymasban = QByteArray("<r>").repeated(300000) + QByteArray("</r>").repeated(300000);
    ExcelbolMunkaTxt(xlsx("<row r='2'><c r='A2'><is>" + egymasban + "</is></c></row>"), 0, 1); // exhausts no stack
}

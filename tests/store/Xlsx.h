#pragma once
#include "platform/Zip.h"
#include "store/Allapot.h"

#include <QFile>
#include <gtest/gtest.h>

inline void ir(const QString &nev, const QByteArray &tartalom)
{
    QFile fajl(ProgramKonyvtar + "/" + nev);
    ASSERT_TRUE(fajl.open(QIODevice::WriteOnly));
    fajl.write(tartalom);
}

// A workbook as office programs write them, with this content between the rows' tags.
inline QString xlsx(const QByteArray &sorok, const QByteArray &formatum = "#,##0\\ &quot;db&quot;;[Red]0",
                    const QByteArray &fejlec = "<row r='1'><c r='A1' t='s'><v>0</v></c></row>")
{
    const QByteArray tipus = "http://schemas.openxmlformats.org/officeDocument/2006/relationships/";
    const std::pair<const char *, QByteArray> reszek[] = {
        {"_rels/.rels", "<Relationships><Relationship Id='r1' Type='" + tipus +
                            "officeDocument' Target='xl/workbook.xml'/>"
                            "</Relationships>"},
        {"xl/workbook.xml", "<workbook xmlns:r='" + tipus +
                                "'><sheets><sheet name='Diagram' r:id='r9'/><sheet name='Dolgozók' r:id='r2'/>"
                                "<sheet name='Egyéb' r:id='r1'/></sheets></workbook>"},
        {"xl/_rels/workbook.xml.rels",
         "<Relationships><Relationship Id='r1' Type='" + tipus + "worksheet' Target='worksheets/sheet1.xml'/>" +
             "<Relationship Id='r2' Type='" + tipus + "worksheet' Target='/xl/worksheets/sheet2.xml'/>" +
             "<Relationship Id='r9' Type='" + tipus + "chartsheet' Target='chart.xml'/>" +
             "<Relationship Id='r3' Type='" + tipus + "sharedStrings' Target='sharedStrings.xml'/>" +
             "<Relationship Id='r4' Type='" + tipus + "styles' Target='styles.xml'/></Relationships>"},
        {"xl/sharedStrings.xml", "<sst><si><t>Szűcs Éva</t></si><si><r><rPr><b/></rPr><t>Kis </t></r><r><t>Ubul</t></r>"
                                 "<rPh><t>x</t></rPh></si><si><t>két\nsor\tés tab</t></si></sst>"},
        {"xl/styles.xml",
         "<styleSheet><numFmts><numFmt numFmtId='170' formatCode='yyyy\\-mm\\-dd;@'/>"
         "<numFmt numFmtId='171' formatCode='" +
             formatum +
             "'/></numFmts><cellStyleXfs><xf "
             "numFmtId='14'/>"
             "</cellStyleXfs><cellXfs><xf numFmtId='0'/><xf numFmtId='170'/><xf numFmtId='171'/><xf numFmtId='22'/>"
             "</cellXfs></styleSheet>"},
        {"xl/worksheets/sheet2.xml", "<worksheet><sheetData>" + fejlec + sorok + "</sheetData></worksheet>"},
    };
    const QString ut = ProgramKonyvtar + "/proba.xlsx";
    ZipIro zip(ut);
    int n = 0;
    for (const auto &[nev, tartalom] : reszek) {
        const QString resz = QString("resz%1").arg(n++);
        ir(resz, tartalom);
        zip.hozzaad(ProgramKonyvtar + "/" + resz, nev);
    }
    zip.kesz();
    return ut;
}

#include "masterdata/DolgozoTorzslap.h"
#include "Nyomtatott.h"
#include "ProbaMappa.h"
#include "store/Katalogus.h"

#include <QRegularExpression>
#include <gtest/gtest.h>

TEST(DolgozoTorzslapTest, egy_dolgozo_sorai)
{
    const ProbaMappa mappa;
    CEGrek = {};
    CEGrek.varos = "Őriszentpéter                 ";
    DOLGtype d;
    d.ssz = 12;
    d.titulus1 = "DR.    ";
    d.vez_nev1 = QString("Szűcs").leftJustified(40);
    d.ker_nev1 = QString("Ágnes").leftJustified(40);
    d.szulido = "1990.05.06";
    d.szulhely = "Győr";
    d.adoazon = "8473820512";
    d.ny_fajta = 99; // damaged
    d.all_irsz = "9941";
    d.all_varos = "Őriszentpéter";
    DBtype b;
    b.ssz = 12;
    b.szla = "11111111-22222222-33333333";
    b.kezd = "2018.01.01";
    DBfile.munka().hozzafuz(b);
    JVtype jv;
    JVMtype m;
    m.munkakor = "Könyvelő";
    m.feor = "3614";
    m.hetiora = 40;
    for (int ssz : {11, 12}) {
        jv.ssz = m.ssz = ssz;
        jv.jvssz = m.jvssz = 1;
        jv.belep = "2017.03.01";
        JVfile.munka().hozzafuz(jv);
        JVMfile.munka().hozzafuz(m);
    }
    m.ervkezd = "2018.02.01";
    JVMfile.munka().hozzafuz(m);

    Nyomtatas ny;
    DolgozoTorzslap(ny, d, "HU Magyarország");
    ny.NyomtatasVege();
    CEGrek = {};
    QString lap = nyomtatott().section('\n', 4);
    lap.replace(QRegularExpression(" +\n"), "\n");
    EXPECT_EQ(lap, R"(␈           Dolgozó törzslapja           ␉


␁Dolgozó sorszáma     : ␂12
␁Dolgozó neve         : ␂DR. Szűcs Ágnes
␁Előző neve           : ␂
␁Születési név        : ␂
␁Anyja leánykori neve : ␂
␁Születési idő és hely: ␂1990.05.06, Győr
␁Adóazonosító         : ␂8473820512          ␁ Adószám: ␂
␁TAJ szám             : ␂
␁Nyugdíjas törzsszáma : ␂                    ␁ Nyugdíjas? ␂
␁Igazolvány szám      : ␂                    ␁ Okmány: ␂Személyi igazolvány
␁Állampolgárság       : ␂HU Magyarország
␁Állandó lakóhelye    : ␂9941 Őriszentpéter
␁Tartózkod. helye     : ␂
␁Iskolai végzettség   : ␂Válasszon!

␁Bankszámlák          : ␂
11111111-22222222-33333333 Érvényes: 2018.01.01-    .  .
␁Megnyitott jogviszony(ok)␂
\\FONTSIZE=08\SSz FEOR     H.óra Munkakör                        Belépés    Kilépés   Foglalkoztatás módja Foglalkoztatás jellege
───────────────────────────────────────────────────────────────────────────────────────────────────────────────────
 12 3614     40,00 Könyvelő                       2017.03.01     .  .   Normál foglalkoztatá Főfoglalkozású munka
 12 3614     40,00 Könyvelő                       2018.02.01     .  .   Normál foglalkoztatá Főfoglalkozású munka
───────────────────────────────────────────────────────────────────────────────────────────────────────────────────

Kelt: Őriszentpéter, 2018.01.01

A fenti adatok a valóságnak megfelelnek. Dolgozó aláírása: _________________________
)");
}

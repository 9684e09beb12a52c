#include "rules/KozpontiTablak.h"
#include "rules/EvTabla.h"
#include "rules/Kodtablak.h"
#include "rules/SzochoKedvezmenyek.h"
#include "rules/Torveny.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

#include <QDate>
#include <QRegularExpression>
#include <cmath>

namespace
{
const JRtype &jogcim(const KozpontiTablak &tablak, const QByteArray &kod)
{
    for (const JRtype &j : tablak.jogcimek)
        if (j.kod.bajtok().trimmed() == kod)
            return j;
    throw std::out_of_range(kod.toStdString());
}

QString kodok(const std::vector<JRtype> &sorok)
{
    QStringList mind;
    for (const JRtype &r : sorok)
        mind.append(r.kod.szoveg().trimmed());
    return mind.join(' ');
}

// The tables are corrected by hand: what the payroll relies on must hold after each correction, in every year.
class KozpontiTablakEve : public testing::TestWithParam<QString>
{
protected:
    const QString ev = GetParam();
    const KozpontiTablak tablak{ev};
};

INSTANTIATE_TEST_SUITE_P(, KozpontiTablakEve, testing::ValuesIn(IsmertEvek()),
                         [](const auto &eset) { return eset.param.toStdString(); });
} // namespace

TEST(KozpontiTablak, rekordjai)
{
    const KozpontiTablak tablak("2018");
    const JRtype ejszakai = jogcim(tablak, "1103");
    EXPECT_TRUE(ejszakai.kod == "1103    " && ejszakai.nev.meret() == 50 && ejszakai.nev.szoveg().startsWith("Éjsz"));
    EXPECT_TRUE(ejszakai.noveli && ejszakai.szkeres && !ejszakai.foglalk && !ejszakai.alapjc);
    EXPECT_TRUE(ejszakai.szamol == 12 && ejszakai.erteke == 15 && ejszakai.egyseg == 1 && ejszakai.szorzo == 1);
    EXPECT_TRUE(ejszakai.TBalap == 100 && ejszakai.SZJAalp == 100 && ejszakai.Koralap == 0);
    EXPECT_TRUE(ejszakai.idkezd == "2018.01.01" && ejszakai.idvege == "2018.12.31" && ejszakai.ssz == 0);

    const JRtype kutato = jogcim(tablak, "4410"); // 19.5 % of at most 500 000
    EXPECT_TRUE(kutato.foglalk && kutato.alapjc && kutato.mibol == 8 && kutato.szamol == 4 && kutato.hmax == 97500);
    EXPECT_EQ(jogcim(tablak, "6103").ajogc, "1951    ");
    EXPECT_TRUE(jogcim(tablak, "61").nev.szoveg().startsWith('\\') && jogcim(tablak, "6101").ajogc.ures());
    EXPECT_EQ(jogcim(tablak, "3121").erteke, 7320);
    EXPECT_EQ(jogcim(tablak, "6204").erteke, 6900);

    EXPECT_EQ(kodok(tablak.bertablak[0]), "2111 3111 3112 3113 6101 2121 2141 51191 51192");
    const JRtype berlet10 = tablak.bertablak[17 - 1][0], berletTeteles = tablak.bertablak[18 - 1][0];
    EXPECT_TRUE(berlet10.ktsgtip == 1 && berlet10.ktsg_sz == 10);
    EXPECT_TRUE(berletTeteles.ktsgtip == 3 && berletTeteles.ktsg_sz == 0);

    const KONTtype &elso = tablak.konyveles.front(), &utolso = tablak.konyveles.back();
    EXPECT_TRUE(elso.jogcim == "1101    " && elso.tartozik == "541     " && elso.kovetel == "471     ");
    EXPECT_TRUE(utolso.jogcim == "TKOT    " && utolso.munkaszam.ures());
    EXPECT_TRUE(KozpontiTablak("2017").jogcimek.empty());
}

TEST_P(KozpontiTablakEve, torvenye_es_naptara)
{
    const Torveny &januar = TorvenyEkkor(1, ev);
    EXPECT_EQ(januar.MinimalberOra, std::ceil(januar.Minimalber / januar.HaviOrak));
    EXPECT_EQ(januar.GarantaltBerminimumOra, std::ceil(januar.GarantaltBerminimum / januar.HaviOrak));
    const auto napi = [&](double havi) { return 10 * std::ceil(havi / (januar.HaviOrak / 8) / 10); };
    EXPECT_EQ(januar.MinimalberNap, napi(januar.Minimalber));
    EXPECT_EQ(januar.GarantaltBerminimumNap, napi(januar.GarantaltBerminimum));

    int cserelt = 0; // rest days whose work is not done on another day
    for (const EvTablaSor &sor : EvTabla(ev, "naptar.tsv")) {
        const QDate nap = QDate::fromString(ev + "." + sor["nap"], "yyyy.MM.dd");
        const QString fajta = sor["fajta"];
        ASSERT_TRUE(nap.isValid() && QStringList({"ünnep", "pihenőnap", "munkanap"}).contains(fajta))
            << sor["nap"].toStdString();
        EXPECT_TRUE(fajta == "ünnep" || (nap.dayOfWeek() > Qt::Friday) == (fajta == "munkanap"))
            << sor["nap"].toStdString();
        cserelt += (fajta == "pihenőnap") - (fajta == "munkanap");
    }
    EXPECT_EQ(cserelt, 0);
}

// The last digit of each half of an account number is a check digit.
TEST_P(KozpontiTablakEve, szamlaszamok_es_foglalkozasok)
{
    const auto ellenorzoOsszeg = [](const QString &szamjegyek) {
        int osszeg = 0;
        for (int i = 0; i < szamjegyek.size(); ++i)
            osszeg += szamjegyek[i].digitValue() * std::array{9, 7, 3, 1}[std::size_t(i % 4)];
        return osszeg % 10;
    };
    ASSERT_EQ(tablak.utalasok.size(), 20u);
    for (int i = 1; i <= 20; ++i)
        EXPECT_EQ(tablak.utalasok[std::size_t(i - 1)].kod, QString::number(i) + ".");
    for (const UTALtype &sor : tablak.utalasok) {
        const QString szamla = sor.bankszamla.szoveg().remove('-');
        const bool jo = szamla.size() == 24 && ellenorzoOsszeg(szamla.left(8)) + ellenorzoOsszeg(szamla.mid(8)) == 0;
        EXPECT_TRUE(sor.bankszamla == UresSzamlaszam || (jo && sor.adonem != 0)) << sor.kod.szoveg().toStdString();
    }

    QSet<QString> kodok;
    static const QRegularExpression KOD("^\\d{4}    $"), REGI("^(\\d{4}| {4})    $");
    for (const FEORtype &f : tablak.feor) {
        EXPECT_TRUE(KOD.match(f.ujkod).hasMatch() && REGI.match(f.regikod).hasMatch())
            << f.ujkod.szoveg().toStdString();
        EXPECT_EQ(f.ujnev.meret(), 60);
        kodok.insert(f.ujkod);
    }
    EXPECT_EQ(kodok.size(), qsizetype(tablak.feor.size()));
    EXPECT_TRUE(kodok.contains("4121    "));
}

TEST_P(KozpontiTablakEve, osszefuggesei)
{
    QSet<QString> eddigi;
    for (const JRtype &j : tablak.jogcimek) {
        const QString kod = j.kod.szoveg().trimmed();
        SCOPED_TRACE(kod.toStdString());
        EXPECT_FALSE(eddigi.contains(kod));
        eddigi.insert(kod);
        EXPECT_TRUE(j.mibol < JogcimMibol.size() && j.szamol < JogcimSzamitasok.size());
        EXPECT_TRUE(j.egyseg < JogcimEgysegek.size() && j.ktsgtip < KoltsegFajtak.size());
        EXPECT_TRUE(j.ajogc.ures() ||
                    (j.szamol == 3 && jogcim(tablak, j.ajogc.bajtok().trimmed().toByteArray()).kod == j.ajogc));
        if (j.nev.szoveg().startsWith('\\'))
            continue;
        EXPECT_EQ(j.mibol == 8, kod.startsWith("44")); // only these lower the social contribution tax itself
        if (kod.startsWith("44")) {
            const SzochoKedvezmeny &kedvezmeny = SzochoKedvezmenySora(j.kod);
            EXPECT_EQ(kedvezmeny.kod, kod) << "no row of its own";
            EXPECT_EQ(j.hmax, Kerekites(0, TorvenyEkkor(1, ev).*kedvezmeny.hatar * j.erteke / 100));
        }
        EXPECT_TRUE(!kod.startsWith("85") || j.mibol == 1) << "a benefit in the gross wage";
        EXPECT_TRUE(!kod.startsWith("1156") || j.EGBalap == 100);
    }
    // The payroll takes each of these as the model of the fund payments, and finds these by their amounts.
    for (const char *minta : {"2202", "2203", "3201", "3202"})
        EXPECT_EQ(std::count_if(eddigi.begin(), eddigi.end(), [&](auto &kod) { return kod.startsWith(minta); }), 1);
    EXPECT_EQ(jogcim(tablak, "3121").erteke, TorvenyEkkor(1, ev).EuSzolgJarulek);
    EXPECT_EQ(jogcim(tablak, "6204").erteke, TorvenyEkkor(1, ev).SzemelyiKedvezmeny);

    ASSERT_EQ(tablak.bertablak.size(), std::size_t(BertablaFajtak.size()));
    for (std::size_t i = 0; i < tablak.bertablak.size(); ++i) {
        QSet<QString> sorok;
        for (const JRtype &r : tablak.bertablak[i]) {
            EXPECT_FALSE(sorok.contains(r.kod)) << i + 1 << " " << r.kod.szoveg().toStdString();
            sorok.insert(r.kod);
        }
    }
}

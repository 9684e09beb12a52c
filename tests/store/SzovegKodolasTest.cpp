#include "store/SzovegKodolas.h"
#include "ProbaMappa.h"
#include "platform/Hiba.h"
#include "store/ShortString.h"

#include <QFile>
#include <gtest/gtest.h>
#include <set>

TEST(SzovegKodolas, visszaadja_es_elfer_a_mezoben)
{
    ProbaMappa mappa;
    std::set<QString> kodolt;
    QStringList szovegek{
        "a", "ab", "jel  szó 1", "smtp.pelda.hu", "Őrségi űrhajó €", QString(50, 'x'), "x" + QString(48, ' ') + "x"};
    for (int i = 0; i < 300; ++i)
        szovegek += QString("jelszo %1").arg(i);
    for (const QString &szoveg : szovegek) {
        const QString kod = SzovegKodolas(szoveg);
        kodolt.insert(kod);
        ASSERT_EQ(kod.size(), szoveg.size());
        const ShortString<50> mezo(kod);
        ASSERT_EQ(mezo.szoveg().trimmed(), kod);
        ASSERT_EQ(SzovegKodolas(mezo.szoveg()), szoveg);
    }
    EXPECT_EQ(kodolt.size(), std::size_t(szovegek.size()));
    EXPECT_EQ(SzovegKodolas(""), "");
    EXPECT_EQ(SzovegKodolas(SzovegKodolas("  a b ")), "a b");

    // Each installation has a key of its own, and a damaged one is not replaced silently.
    const QString eredeti = SzovegKodolas("smtp.pelda.hu"), ut = MunkaKonyvtar + "/szoveg.kulcs";
    EXPECT_FALSE(QFile::permissions(ut) & (QFile::ReadGroup | QFile::ReadOther));
    QFile::remove(ut);
    EXPECT_NE(SzovegKodolas("smtp.pelda.hu"), eredeti);
    QFile::resize(ut, 5);
    EXPECT_THROW(SzovegKodolas("a"), IOHiba);
}

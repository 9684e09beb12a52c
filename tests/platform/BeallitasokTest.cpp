/*
 * Checks that loading the settings file takes it away from group and others, and how its lines are
 * read.
 */
#include "platform/Beallitasok.h"
#include <QDir>
#include <QFile>
#include <QTemporaryDir>
#include <gtest/gtest.h>

TEST(Beallitasok, fajl_csak_a_tulajdonose)
{
    const Beallitasok eredeti = beallitasokCsere({});
    QTemporaryDir mappa;
    const QString ut = mappa.filePath("beallitasok.txt");
    const auto masokJoga = [&] {
        return QFile::permissions(ut) & (QFile::ReadGroup | QFile::WriteGroup | QFile::ReadOther | QFile::WriteOther);
    };

    beallitasokBetoltes(mappa.path());
    EXPECT_FALSE(masokJoga());
    EXPECT_EQ(beallitasokCsere({}), Beallitasok()) << "the example sets nothing";

    QFile fajl(ut);
    ASSERT_TRUE(fajl.open(QIODevice::WriteOnly));
    // Gives four settings: the comment and the line without an equals sign do not count. Only the
    // first equals sign splits, and an empty value counts but yields to the default.
    fajl.write("\xEF\xBB\xBFtitok = a = b \r\n# kapcsolo = nem\r\nkapcsolo=Igen\r\nures =\r\nősi = ű\nzaj");
    fajl.close();
    // Lets group and others read, so that loading has something to withdraw.
    fajl.setPermissions(QFile::Permissions(0x6644));
    beallitasokBetoltes(mappa.path());
    EXPECT_FALSE(masokJoga());
    EXPECT_EQ(beallitas("titok"), "a = b");
    EXPECT_TRUE(beallitasBe("kapcsolo"));
    EXPECT_EQ(beallitas("ures", "alap"), "alap");
    EXPECT_EQ(beallitasokCsere(eredeti).size(), 4);
}

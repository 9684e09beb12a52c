#include <QCoreApplication>
#include <QDirIterator>
#include <QRegularExpression>
#include <gtest/gtest.h>

namespace
{
QString tartalom(const QString &ut)
{
    QFile fajl(ut);
    EXPECT_TRUE(fajl.open(QIODevice::ReadOnly)) << ut.toStdString();
    return QString::fromUtf8(fajl.readAll());
}
} // namespace

TEST(Mappak, csak_a_readme_tablajaban_folottuk_allokat_hasznaljak)
{
    const QDir gyoker(QCoreApplication::applicationDirPath() + "/..");
    QStringList folotte;
    for (const auto &sor :
         QRegularExpression("\\| `src/(\\w+)` \\|").globalMatch(tartalom(gyoker.filePath("README.md")))) {
        folotte.append(sor.captured(1));
        QDirIterator fajlok(gyoker.filePath("src/" + sor.captured(1)), {"*.h", "*.cpp"}, QDir::Files,
                            QDirIterator::Subdirectories);
        while (fajlok.hasNext()) {
            const QString fajl = fajlok.next();
            for (const auto &mit : QRegularExpression("#include \"(\\w+)/").globalMatch(tartalom(fajl)))
                EXPECT_TRUE(folotte.contains(mit.captured(1)))
                    << fajl.toStdString() << ": " << mit.captured(1).toStdString();
        }
    }
    folotte.sort();
    EXPECT_EQ(folotte, QDir(gyoker.filePath("src")).entryList(QDir::Dirs | QDir::NoDotAndDotDot, QDir::Name));
}

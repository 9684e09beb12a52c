#include "platform/Hiba.h"
#include "KisLemez.h"
#include "platform/CsereFajl.h"
#include "platform/Zip.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>
#ifdef __linux__
#include <unistd.h>
#endif

namespace
{
std::string uzenete(const std::function<void()> &muvelet)
{
    try {
        muvelet();
    } catch (const std::exception &hiba) {
        return hibaSzoveg(hiba).toStdString();
    }
    return "(no error)";
}
} // namespace

TEST(Hiba, ahogy_a_felhasznalo_olvassa)
{
    const auto szoveg = [](const auto &hiba) { return hibaSzoveg(hiba).toStdString(); };
    EXPECT_EQ(szoveg(IOHiba(IOKod::NincsUtvonal, "x")),
              "I/O error 21: Nem létező meghajtó, vagy útvonal. Adjon meg másikat!");
    EXPECT_TRUE(szoveg(std::runtime_error("i / o Error 32")).starts_with("Hálózati hozzáférési hiba (I/O error 32)."));
    const std::string altalanos = szoveg(std::runtime_error("I/O error 210"));
    EXPECT_TRUE(altalanos.starts_with("Hiba történt. Kérem, írja fel")) << altalanos;
    EXPECT_TRUE(altalanos.ends_with("Üzenet: \"I/O error 210\"")) << altalanos;
}

#ifdef __linux__
TEST(Hiba, megtelt_lemez_es_hianyzo_jog)
{
    const QTemporaryDir mappa;
    const QString fajl = mappa.filePath("A.DTA"), nagy = mappa.filePath("nagy");
    QByteArray adat; // does not get smaller in a package
    for (quint32 i = 0, x = 1; i < 100000; ++i)
        adat += char((x = x * 1664525 + 1013904223) >> 24);
    fajlIras(nagy, adat);
    const auto csomagol = [&] {
        ZipIro zip(fajl);
        zip.hozzaad(nagy);
        zip.kesz();
    };
    {
        const KisLemez kicsi(10000);
        const std::string megtelt = "A lemez megtelt: " + fajl.toStdString() + " (I/O error 101)";
        EXPECT_EQ(uzenete([&] { fajlIras(fajl, adat); }), megtelt);
        EXPECT_EQ(uzenete(csomagol), megtelt);
    }
    QFile::setPermissions(mappa.path(), QFile::ReadOwner | QFile::ExeOwner | QFile::ReadOther | QFile::ExeOther);
    const uid_t en = ::geteuid();
    ASSERT_TRUE(en != 0 || ::seteuid(65534) == 0); // to the administrator nothing is forbidden
    const std::string uzenet = uzenete([&] { fajlIras(fajl, "x"); });
    ASSERT_EQ(::seteuid(en), 0);
    EXPECT_EQ(uzenet, "Nincs írási jog: " + mappa.path().toStdString() + " (I/O error 5)");
}
#endif

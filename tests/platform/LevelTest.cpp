#include "platform/Level.h"
#include "Valaszok.h"

#include <QtCore>

TEST(mapiLevelKuldes, a_felhasznalo_levelezoje_kapja_a_levelet_a_melleklettel)
{
    QTemporaryDir mappa;
    // What the desktop's hand-over asks first; it gets the letter in place of a mail program.
    QFile levelezo(mappa.filePath("xdg-email-hook.sh"));
    ASSERT_TRUE(levelezo.open(QIODevice::WriteOnly));
    levelezo.write("#!/bin/sh\nprintf %s \"$1\" > \"$(dirname \"$0\")/level\"\n");
    levelezo.close();
    levelezo.setPermissions(QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
    QFile csomag(mappa.filePath("CSOMAG 2018.QPK"));
    ASSERT_TRUE(csomag.open(QIODevice::WriteOnly));

    const QByteArray ut = qgetenv("PATH");
    qputenv("PATH", QFile::encodeName(mappa.path()) + ":" + ut);
    EXPECT_EQ(mapiLevelKuldes({{}, {"iroda@ceg.hu"}, "Információ; $(id) 'x'", "", csomag.fileName()}), 0);
    QFile kapott(mappa.filePath("level"));
    ASSERT_TRUE(kapott.open(QIODevice::ReadOnly));
    const QString level = QUrl::fromPercentEncoding(kapott.readAll());
    EXPECT_EQ(level, "mailto:iroda@ceg.hu?subject=Információ; $(id) 'x'&attach=" + csomag.fileName());

    Valaszok valaszok;
    valaszok.var("Hiba a levél küldésekor (-1).");
    qputenv("PATH", "/nincs");
    EXPECT_EQ(mapiLevelKuldes({}), -1);
    qputenv("PATH", ut);
}

#pragma once
#include "platform/Kodlap.h"
#include "store/nyomtatas/NyomtatottSzoveg.h"

#include <QFile>

// The print text as a test writes it down: lines end in "\n", ruled lines are box characters, and each other code
// is its control picture (1, bold on, is "␁"; 12, a new page, "␌").
inline QString nyomtatott()
{
    QFile fajl(NyomtFile());
    if (!fajl.open(QIODevice::ReadOnly))
        return "(nincs nyomtat.txt)";
    QString szoveg = kodlaprol(fajl.readAll()).replace("\r\n", "\n");
    for (QChar &c : szoveg)
        if (const int kod = c.unicode(); kod >= DOBOZ_KOD && kod < DOBOZ_KOD + DOBOZ_JELEK.size())
            c = DOBOZ_JELEK[kod - DOBOZ_KOD];
        else if (kod < 32 && kod != '\n')
            c = QChar(0x2400 + kod);
    return szoveg;
}

// Without the codes of fonts and styles.
inline QString nyomtatottBetuk()
{
    QString szoveg = nyomtatott();
    szoveg.removeIf([](QChar c) { return c >= u'␀' && c < u'␌'; });
    return szoveg;
}

// Keeps the printed pages as a PDF file in the folder that PALVENA_KEPEK names, for looking at them.
inline void pdf(const QString &nev)
{
    if (const QString mappa = qEnvironmentVariable("PALVENA_KEPEK"); !mappa.isEmpty())
        KikuldesPDFbe(mappa, nev + ".pdf");
}

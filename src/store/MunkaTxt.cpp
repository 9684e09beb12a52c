#include "store/MunkaTxt.h"
#include "platform/CsereFajl.h"
#include "platform/Kodlap.h"
#include "platform/Munkafuzet.h"
#include "platform/Utvonal.h"
#include "store/Allapot.h"
#include "store/Szovegek.h"

void ExcelbolMunkaTxt(const QString &munkafuzet, int sorhatar, int oszlopok)
{
    // A tab or a line break would shift the columns of the work file.
    const auto szoveg = [](const QString &cella) {
        QString eleje = cella.left(255);
        std::replace_if(
            eleje.begin(), eleje.end(), [](QChar c) { return c < u' '; }, u' ');
        return SzokozTorles(eleje);
    };
    CsereFajl munka(utvonal({ProgramKonyvtar, "munka.txt"}));
    int kovetkezo = 2;
    munkafuzetOlvasas(munkafuzet, [&](int sor, const QStringList &cellak) {
        if (sor < 2)
            return true;
        if (sor != kovetkezo || sor == sorhatar || szoveg(cellak.value(0)).isEmpty())
            return false;
        for (int i = 0; i < oszlopok; ++i)
            munka.write(kodlapra(szoveg(cellak.value(i)) + "\t"));
        munka.write("\r\n");
        ++kovetkezo;
        return true;
    });
    munka.helyere();
}

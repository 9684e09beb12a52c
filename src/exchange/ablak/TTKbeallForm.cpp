#include "exchange/ablak/TTKbeallForm.h"

QString TTKbeallForm::sor(const KONTtype &szabaly) const
{
    return FixSzelesseg(szabaly.jogcim, 8) + ' ' + FixSzelesseg(szabaly.nev, 50) + ' ' +
           FixSzelesseg(szabaly.tartozik, 8) + ' ' + FixSzelesseg(szabaly.kovetel, 8) + ' ' +
           FixSzelesseg(szabaly.munkaszam, 9) + ' ' + FixSzelesseg(szabaly.tovabb, 11) + ' ';
}

void TTKbeallForm::torles()
{
    torol("Először válassza ki, melyik tételt!", [](const KONTtype &szabaly) {
        return "\"" + SzokozTorles(szabaly.jogcim) + " " + SzokozTorles(szabaly.nev) +
               "\" kontírozásának törlése. "
               "Mehet?";
    });
}

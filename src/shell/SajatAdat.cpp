#include "shell/SajatAdat.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "store/Allapot.h"

namespace
{
QString fajlUt()
{
    return utvonal({ProgramKonyvtar, "sajattxt.txt"});
}
} // namespace

SajatAdat SajatAdatBeolvasas()
{
    const QStringList sorok = szovegSorok(fajlUt());
    return {sorok.value(0), sorok.value(1), sorok.value(2)};
}

void SajatAdatTarolas(const SajatAdat &adat)
{
    szovegSorokIrasa(fajlUt(), {adat.mailcim, adat.nev, adat.tel});
}

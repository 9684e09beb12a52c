#include "rules/Jogcimcsoportok.h"
#include "rules/Szabalyok.h"

bool JogcimCsoport125E(const ShortString<8> &kod)
{
    return kod.kezdodik("125", "160", "114", "190", "157", "1154  ", "11562   ") ||
           (kod.kezdodik("126") && !CegreBeallitva("jogcim_126_nelkul"));
}

bool Jogcim1803E(const ShortString<8> &kod)
{
    return kod.kezdodik("1803", "1804") && !CONFIGrek.kulszolgegyben && !CegreBeallitva("kikuldetes_berrel_egyben");
}

bool Jogcim1191E(const ShortString<8> &kod)
{
    return kod.kezdodik("1191") || (AktualisEv == "2017" && kod.kezdodik("1192"));
}

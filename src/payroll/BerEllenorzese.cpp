#include "payroll/SzamfejtesEllenorzes.h"

namespace
{
QStringList tulajdonosBetegszabadsaga(const Szamolas &sz)
{
    if (sz.munkaido.betegszab == 0 || !VallalkozoE(sz.jogviszony))
        return {};
    return {
        "Vállalkozónak és tagnak nem jár betegszabadság, ezért nem számoltam. Ha táppénzen volt, a havi munkaidőben "
        "táppénzes napokat adjon meg!"};
}
} // namespace

QStringList BerEszrevetelei(const Szamolas &sz)
{
    return Eszrevetelek(sz, {tulajdonosBetegszabadsaga});
}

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

// Apprentices and owners get no wage; what they get has codes of its own.
QStringList munkaberMunkaviszonyNelkul(const Szamolas &sz)
{
    const JVtype &jv = sz.jogviszony;
    const char *helyette = jv.jelleg == Jelleg::Tanuloszerzodes ? "1181"
                           : TarsasVallalkozoE(jv)              ? "1201"
                           : EgyeniVallalkozoE(jv)              ? "1202"
                                                                : nullptr;
    if (!helyette || sz.fej.brutto < 0 || !VanErteke(sz, MunkaberE))
        return {};
    return {QString("A munkabér (1101) munkaviszonyban jár. Kérem, ebben a jogviszonyban a(z) %1 jogcímet vegye fel a "
                    "bértáblába helyette!")
                .arg(helyette)};
}
} // namespace

QStringList BerEszrevetelei(const Szamolas &sz)
{
    return Eszrevetelek(sz, {munkaberMunkaviszonyNelkul, tulajdonosBetegszabadsaga});
}

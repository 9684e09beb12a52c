#include "payroll/ablak/TTPform.h"

std::optional<TTPform::Napok> TTPform::beker()
{
    return megnyit() ? std::optional(Napok{int(ertek(EKnap)), int(ertek(EVnap))}) : std::nullopt;
}

void TTPform::betolt()
{
    EKnap->clear();
    EVnap->clear();
}

void TTPform::rendben()
{
    const auto jo = [](const SzamEdit *mezo) {
        const double nap = ertek(mezo);
        return nap == std::trunc(nap) && nap >= 1 && nap <= 31;
    };
    const bool kezdet = jo(EKnap), veg = jo(EVnap);
    if (!kezdet)
        uzenet("Értelmetlen a kezdő nap megadása!");
    if (!veg)
        uzenet("Értelmetlen a záró nap megadása!");
    if (kezdet && veg)
        accept();
    else
        fokuszba(kezdet ? EVnap : EKnap);
}

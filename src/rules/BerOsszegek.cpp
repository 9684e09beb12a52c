#include "rules/BerOsszegek.h"

double KifizetoiJuttatas(const BJtype &f)
{
    return f.kifizj + f.EFOejsz + f.EFOdu + f.EFOtulm + f.EFOvas + f.EFOfizun;
}

double BruttoJovedelem(const BJtype &f)
{
    return f.brutto + KifizetoiJuttatas(f);
}

double Jarandosag(const BJtype &f)
{
    return BruttoJovedelem(f) + f.nettohoz;
}

double AdoEsJarulek(const BJtype &f)
{
    return f.nyugdd + f.egbiztd - f.csalkedvjar_t + f.MNYP + f.szjam + f.szjak - f.szjakem - f.szjakek + f.MEPJD;
}

double Levonasok(const BJtype &f)
{
    return AdoEsJarulek(f) + f.egyeble + f.LevontEHO;
}

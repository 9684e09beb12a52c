#include "store/Allapot.h"
#include "store/Kiadas.h"

QString VerzioSzoveg()
{
    return KIADAS + "." + ProgramDatum.mid(5, 2) + ProgramDatum.mid(8, 2);
}

QString ProgramCim()
{
    return "Palvena " + VerzioSzoveg() + " verzió";
}

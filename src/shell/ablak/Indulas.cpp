#include "shell/ablak/Indulas.h"
#include "shell/Program.h"
#include "shell/ablak/TFoform.h"
#include "store/Allapot.h"
#include "store/HasznalatiNaplo.h"

namespace
{
// True when the operator can begin to work.
bool lepesek()
{
    TFoform &foform = ablak<TFoform>();
    FutasJelzoLetrehozas();
    KezeloAzonosito = 1;
    KezeloNev = "Kezelő 1.";
    HNiras("Belépés (jelszó nélkül) - " + ProgramCim());
    foform.menuJogok();
    foform.kezeloKiiras();
    return true;
}
} // namespace

void indulas()
{
    bool kesz = false;
    vedett([&] { kesz = lepesek(); });
    if (!kesz)
        ProgramVege();
}

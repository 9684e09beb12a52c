#include "masterdata/ablak/TMUSZlapForm.h"
#include "store/HasznalatiNaplo.h"

void TMUSZlapForm::rogzit()
{
    RekordLap::rogzit(MSZfile.munka());
    HNiras((uj() ? "Munkaszám felvitele: " : "Munkaszám módosítása: ") + rek.kod.szoveg());
}

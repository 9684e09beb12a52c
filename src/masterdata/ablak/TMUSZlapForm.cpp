#include "masterdata/ablak/TMUSZlapForm.h"
#include "store/HasznalatiNaplo.h"

void TMUSZlapForm::besorol(std::span<const MSZtype>)
{
    HNiras((uj() ? "Munkaszám felvitele: " : "Munkaszám módosítása: ") + rek.kod.szoveg());
}

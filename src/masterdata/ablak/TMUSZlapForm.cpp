#include "masterdata/ablak/TMUSZlapForm.h"
#include "masterdata/Munkaszamok.h"
#include "platform/EgyuttIras.h"
#include "store/HasznalatiNaplo.h"

void TMUSZlapForm::rogzit()
{
    // A new code goes into the splits and posting rules, too.
    egyuttIr(HelyMappa(Hely::Ceg), [&] { RekordLap::rogzit(MSZfile.munka()); });
}

void TMUSZlapForm::besorol(std::span<const MSZtype> vannak)
{
    if (uj() || !(rek.kod == regi().kod)) {
        if (rek.kod.ures())
            elutasit(Ekod, "Adja meg a munkaszámot!");
        if (std::ranges::find(vannak, rek.kod, &MSZtype::kod) != vannak.end())
            elutasit(Ekod, "Már van ilyen munkaszám! Adjon meg különbözőt!");
        // Of two that have the same code from earlier times, the other one keeps what refers to it.
        if (!uj() && !regi().kod.ures() && std::ranges::count(vannak, regi().kod, &MSZtype::kod) == 1)
            MunkaszamCsere(regi().kod, rek.kod);
    }
    HNiras((uj() ? "Munkaszám felvitele: " : "Munkaszám módosítása: ") + rek.kod.szoveg());
}

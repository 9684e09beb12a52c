#include "masterdata/ablak/TTKBlapForm.h"
#include "store/Sorszam.h"

TTKBlapForm::TTKBlapForm() : KedvezmenyezettLap("Tartási kötelezettség / letiltás megbontása")
{
    kot([this] { Ehatsz->setText(rek.hatsz.szoveg().trimmed()); }, [] {});
}

void TTKBlapForm::besorol(std::span<const TKBtype> vannak)
{
    const auto egyutt = [this](const TKBtype &r) { return r.ssz == rek.ssz && r.hatsz == rek.hatsz; };
    double szazalekok = rek.szaz;
    for (const TKBtype &r : vannak)
        if (egyutt(r) && (uj() || r.sorszam != rek.sorszam))
            szazalekok += r.szaz;
    if (valtozott(&TKBtype::szaz) && Kerekites(3, szazalekok) > 100)
        elutasit(ESzaz, "A részek százalékainak összege legfeljebb 100 lehet! Kérem, javítsa!");
    if (!uj())
        return;
    // The payrolls know a part by its number, so that of a deleted one is not given again.
    const auto kovetkezo = [&](std::span<const TKBtype> reszek) {
        return KovetkezoSorszam(reszek, &TKBtype::sorszam, egyutt);
    };
    rek.sorszam = std::max(kovetkezo(vannak), kovetkezo(TKBfile.toroltek().rekordok()));
}

#include "masterdata/ablak/TTKBlapForm.h"
#include "store/Sorszam.h"

TTKBlapForm::TTKBlapForm() : KedvezmenyezettLap("Tartási kötelezettség / letiltás megbontása")
{
    kot([this] { Ehatsz->setText(rek.hatsz.szoveg().trimmed()); }, [] {});
}

void TTKBlapForm::besorol(std::span<const TKBtype> vannak)
{
    if (!uj())
        return;
    // The payrolls know a part by its number, so that of a deleted one is not given again.
    const auto kovetkezo = [this](std::span<const TKBtype> reszek) {
        return KovetkezoSorszam(reszek, &TKBtype::sorszam,
                                [this](const TKBtype &r) { return r.ssz == rek.ssz && r.hatsz == rek.hatsz; });
    };
    rek.sorszam = std::max(kovetkezo(vannak), kovetkezo(TKBfile.toroltek().rekordok()));
}

#pragma once
#include "store/Katalogus.h"

// Stores a posting rule of the company, in place of `regi` when it was changed. The first rule that fits a pay item is
// the one that counts, so those for a single job number stand before the general one of their code. `ellenoriz` gets
// the old rule as it is stored now, and throws when it must not be written over.
void KontirozasiSzabalyTarolas(
    const KONTtype &uj, const std::optional<KONTtype> &regi,
    const std::function<void(const KONTtype &tarolt)> &ellenoriz = [](const KONTtype &) {});

#pragma once
#include "certificates/KorabbiHonapok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct EgyebJovedelemIgazolasValasztas {
    ShortString<80> cel;    // what it is needed for
    Datum datum = MaiDatum; // of printing
    Integer idoszak = 0;    // index of JOVEDELEM_IDOSZAKOK
};
inline const QStringList JOVEDELEM_IDOSZAKOK = {"Válasszon!", "utolsó havi", "utolsó 3 havi", "utolsó 6 havi",
                                                "utolsó 1 év"};
inline const QStringList JOVEDELEM_CELOK = {"letelepedési engedély kiadásához",
                                            "tartózkodási engedély kiadásához",
                                            "tartózkodási engedély hosszabbításához",
                                            "banki hitelhez",
                                            "vízum kiadásához",
                                            "meghívólevél kiadásához"};

// The monthly income, taxes and contributions of the last months, for authorities and banks.
void EgyebJovedelemIgazolas(Nyomtatas &ny, const DOLGtype &dolgozo, std::span<const KorabbiHonap> honapok,
                            const EgyebJovedelemIgazolasValasztas &valasztas);

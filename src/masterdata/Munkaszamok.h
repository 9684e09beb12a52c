#pragma once
#include "store/Katalogus.h"

// What refers to a job number by its code: the splits of wages and the posting rules.

// Gives them the new code.
void MunkaszamCsere(const ShortString<8> &regi, const ShortString<8> &uj);
// Throws while one of them has the code.
void MunkaszamTorlesEllenorzes(const ShortString<8> &kod);

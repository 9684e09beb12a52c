#pragma once
#include "store/rekordok/BJtype.h"
#include "store/rekordok/TKMtype.h"

// Whether this payroll, of the movement's month, has made the deduction. Old movements may not know their payroll.
inline bool LevontaE(const BJtype &fej, const TKMtype &levonas)
{
    return levonas.ssz == fej.ssz && (levonas.jvssz == fej.jvssz || levonas.jvssz == 0) &&
           (levonas.hanyadik == fej.hanyadik || levonas.hanyadik == 0);
}

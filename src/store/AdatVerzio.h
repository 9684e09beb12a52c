#pragma once
#include "platform/Utvonal.h"
#include "store/Katalogus.h"

// The file that tells which program has last brought the tables of the work folder, or of the open company year, up to
// date.
inline QString AdatVerzioUt(Hely hely)
{
    return utvonal({HelyMappa(hely), "DVER" + AktualisEv + ".DTA"});
}

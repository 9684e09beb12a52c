#pragma once
#include "store/ShortString.h"

// The mail account that sends the payslips. The five texts are stored scrambled.
struct EMCtype {
    ShortString<50> smtphostnev;
    Word smtphostport = 587;
    ShortString<50> smtpusernev;
    ShortString<50> smtppwd;
    ShortString<50> mailkuldonev;
    ShortString<50> mailkuldocim;

    bool operator==(const EMCtype &) const = default;
};
static_assert(sizeof(EMCtype) == 258 && offsetof(EMCtype, smtpusernev) == 54);

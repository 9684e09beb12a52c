#pragma once
#include "store/Datumok.h"
#include "store/RekordFile.h"
#include "store/rekordok/JHOtype.h"

struct JogcimGyujtes {
    Integer honap = ElozoHonap();
    ShortString<4> irsz; // of the workplace begins with this
    ShortString<8> msz;  // the shares of the job numbers that begin with this
    Boolean mszbontva;   // or those of each number in the company's list, apart
    Boolean koltseghelyenkent;
};

// Adds up the month by pay item code, in the order of the codes, with the accounts to which the sums are posted. What
// payrolls and garnishments hold beside the pay items gets codes of its own.
std::vector<JHOtype> JogcimHaviGyujtes(const JogcimGyujtes &mit);
// The work file in which the last result stays, for the export to bookkeeping programs.
RekordFile<JHOtype> JHOfile();

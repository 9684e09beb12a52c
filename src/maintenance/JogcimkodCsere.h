#pragma once
#include "store/rekordok/JRtype.h"

// Puts another pay item code, with its name, into the place of one that the company has used: in the wage tables, the
// blocked items and the stored payrolls of the year. Amounts stay, and so does every payroll of a closed month. Refused
// when a job or a payroll would then have a code twice, and by what the check before it refuses. Returns what to tell.
QString JogcimkodCsere(const ShortString<8> &regi, const JRtype &uj);
// Throws when the codes do not work alike, or when the program makes the items of one by itself: only the code would
// change, but not what was calculated.
void JogcimkodCsereEllenorzes(const ShortString<8> &regi, const JRtype &uj);

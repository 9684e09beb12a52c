#pragma once
#include "masterdata/Dolgozok.h"
#include "store/Katalogus.h"

class Nyomtatas;

// The other companies that have employees in this year, as far as the operator may enter them.
std::vector<VORTYtype> AtemelhetoCegek();

// Takes over employees of another company in the same year, with relationships, jobs, wage tables, family and leave
// data, accounts, funds and qualifications: all of it or nothing. Their leave is set by this year's rule and listed.
// Garnishments, payrolls and working time stay behind, and so does what the old company still deducts of an advance.
FelvettDolgozok DolgozokAtemelese(Nyomtatas &ny, const VORTYtype &honnan, const QSet<Integer> &kik);

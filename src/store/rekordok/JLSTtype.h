#pragma once
#include "store/ShortString.h"

// A right of an operator in a company, granted or refused. Without a row the right is granted.
struct JLSTtype {
    Integer cegkod = 0; // 0: every company
    Integer kezelo = 0;
    Integer jog = 0;
    Boolean enged;

    auto kulcs() const { return std::tie(cegkod, kezelo, jog); }
};
static_assert(sizeof(JLSTtype) == 16 && offsetof(JLSTtype, enged) == 12);

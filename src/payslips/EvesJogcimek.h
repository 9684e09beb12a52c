#pragma once
#include "store/nyomtatas/Nyomtatas.h"
#include "store/rekordok/DOLGtype.h"
#include "store/rekordok/JRtype.h"
#include "store/rekordok/JVtype.h"

#include <optional>

// The year's pay items month by month; both lists are landscape.

// All items of an employment relationship.
void DolgozoEvesJogcimei(Nyomtatas &ny, const DOLGtype &dolgozo, const JVtype &jogviszony);

// One item in all relationships, or in those whose workplace has a postcode that begins with the text.
void JogcimDolgozokra(Nyomtatas &ny, const JRtype &jogcim, const ShortString<4> &irsz);
// The item of this code in the company's list, or an allowance that payrolls store without being listed there.
std::optional<JRtype> LekerdezhetoJogcim(const QString &kod);

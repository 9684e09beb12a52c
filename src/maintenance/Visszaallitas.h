#pragma once
#include "store/Katalogus.h"

#include <QHash>

// Brings back what was deleted: the records move from the deleted-records files to where they had been. Whatever has
// its key in the main file again stays deleted.

// Of several with one key only the last deleted, which is the one that can come back.
std::vector<DOLGtype> ToroltDolgozok();
std::vector<JVtype> ToroltJogviszonyok();

// The employees by number, the deleted ones too.
QHash<Integer, DOLGtype> MindenDolgozo();

// With relationships, jobs and working time, also those that had been deleted before him. Refused when somebody else
// has his number or tax number. Returns what the user has to know.
QString DolgozoVisszaallitas(const DOLGtype &torolt);
// With its jobs. Refused without its employee, or when he has an active one of the same code.
QString JogviszonyVisszaallitas(const JVtype &torolt);
// The jobs of the relationships that have none; an EllenorzoRutin.
QString HianyzoMunkakorokVisszaallitasa();

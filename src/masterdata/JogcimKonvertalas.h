#pragma once
#include "store/rekordok/JRtype.h"

#include <QStringList>
#include <vector>

// The pay items of a list of the year before, valid in the processed year and with its statutory rates and amounts.
std::vector<JRtype> JRfileKonvert(const QString &elozoEvi);

// The central pay item codes of the year before, as they were delivered; where the program does not know that year, as
// the work folder has them. Empty when it has none.
std::vector<JRtype> ElozoEviKozpontiJogcimek();

// The same as JRfileKonvert for the wage tables of jobs: without the lines that ended in the year before, paid a bonus
// or the like for December, or took off what was paid already for it, and with the dates of those that begin or end
// within the processed year. Only what the law has changed since gets another value, and only what stands as it was
// delivered gets the new name, limit or setting.
std::vector<JRtype> FolytatodoTetelek(const QString &elozoEvi);

// Whether a line of the year before was valid from a day of December to the end of the year. Nothing tells whether it
// was for December alone: each line ends with the year until it gets another date.
bool DecemberiTetelE(const JRtype &elozoEvi);

// Starts the processed year's central pay item list, wage-table templates and posting rules from those of the year
// before. Returns the names of the files that had nothing to take over; this year's tables stay as they are there.
QStringList EvesTablakKonvertalasa();

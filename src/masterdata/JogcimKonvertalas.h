#pragma once
#include "store/rekordok/JRtype.h"

#include <vector>

// The pay items of a list of the year before, valid in the processed year and with its statutory rates and amounts.
std::vector<JRtype> JRfileKonvert(const QString &elozoEvi);

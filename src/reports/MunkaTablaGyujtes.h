#pragma once
#include "store/rekordok/JVTtype.h"

#include <vector>

// The jobs that had a payroll in the year, in the order of their numbers. The work files jvtmunka.dta and
// rjvtmunka.dta of this workstation keep them and their keys.
std::vector<JVTtype> MunkaTablaGyujtes();

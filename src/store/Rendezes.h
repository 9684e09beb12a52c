#pragma once
#include "store/Katalogus.h"

// Puts a list of pay items in the order of their codes.
void JogcimFileRendezes(const RekordFile<JRtype> &fajl);

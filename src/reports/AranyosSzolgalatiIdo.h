#pragma once
#include "store/nyomtatas/Nyomtatas.h"

// The insured days of the year in the proportion of the earnings to the minimum wage, by relationship.
void AranyosSzolgalatiIdo(Nyomtatas &ny);

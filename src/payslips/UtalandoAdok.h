#pragma once
#include "store/nyomtatas/Lapozo.h"
#include "store/rekordok/UTALtype.h"

// The first part of the list of transfers: what a month owes to the collection accounts. In thousands of forints when
// wanted; the accounts of sole proprietors stay in forints.
void UtalandoAdok(Lapozo &lapok, const std::vector<UTALtype> &tabla, int honap, bool ezerFt, bool munkaszamra);

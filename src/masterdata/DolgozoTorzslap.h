#pragma once
#include "store/nyomtatas/Nyomtatas.h"
#include "store/rekordok/DOLGtype.h"

// The printed master sheet of an employee, with the bank accounts and every job. The citizenship is its name: the
// record holds the code alone.
void DolgozoTorzslap(Nyomtatas &ny, const DOLGtype &dolgozo, const QString &allampolgarsag);

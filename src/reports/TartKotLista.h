#pragma once
#include "store/nyomtatas/Nyomtatas.h"

// All garnishment orders with what is still owed; in detail with every deduction, and whether they explain the debt.
void TartKotLista(Nyomtatas &ny, bool reszletes);

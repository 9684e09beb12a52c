#pragma once
#include "payslips/Kifizetesek.h"

// Which banknotes and coins the cashier needs to pay the wages that are not transferred; none is larger than that.
void Cimletjegyzek(Nyomtatas &ny, const KifizetesiLista &lista, double legnagyobb);

// Asks for the largest one.
double LegnagyobbCimlet();

#pragma once
#include "certificates/EFOmunka.h"

// The papers of one payroll of simplified employment.

// What was paid, with what garnishment orders have taken of it; `atvettem`: the employee signs for the money.
void EFOkifizetesiJegyzek(Nyomtatas &ny, const DOLGtype &dolgozo, const EFOmunka &munka, bool atvettem);
void EFOmunkaIgazolas(Nyomtatas &ny, const DOLGtype &dolgozo, const EFOmunka &munka);
void EFOmunkaszerzodes(Nyomtatas &ny, const DOLGtype &dolgozo, const EFOmunka &munka, const QString &kelt);

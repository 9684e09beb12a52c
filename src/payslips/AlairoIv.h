#pragma once
#include "payslips/Kifizetesek.h"

// The sheet on which the employees sign for their pay; with blank lines between them there is more room to sign.
void AlairoIv(Nyomtatas &ny, const KifizetesiLista &lista, bool duplaSorkoz);

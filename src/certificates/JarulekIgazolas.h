#pragma once
#include "certificates/Igazolas.h"

// The year's contribution bases, contributions and allowances; on demand with what the employer has paid.
void JarulekIgazolas(Nyomtatas &ny, const Igazolando &kie, bool munkaltatoit);

#pragma once
#include "payroll/JogviszonyLista.h"
#include "store/nyomtatas/Nyomtatas.h"

// What an attendance sheet shows on demand. The company keeps the last choice.
struct JelenletiIvValasztas {
    bool alairas = false;   // a line for the manager's signature
    bool osszesito = false; // blanks for the month's sums
    bool napnevek = false;

    static JelenletiIvValasztas tarolt();
    void tarol() const;
};

// A page to be filled in by hand with the comings and goings of a month, 0 for a month that is written in by hand, too.
void JelenletiIv(Nyomtatas &ny, const JogviszonySor &kie, int honap, const JelenletiIvValasztas &valasztas);

#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct JarulekEsAdoTablaValasztas {
    enum : Integer { Mindenki, Szellemi, Fizikai };

    HonapTartomany honapok{ElozoHonap(), ElozoHonap()};
    Integer foglmod = Mindenki;
    ShortString<4> irsz = {};      // of the workplace begins with this,
    ShortString<8> munkaszam = {}; // and the work numbers to which a share of the wage goes
    Boolean egyediis = true;       // special payrolls, too
};

// Contributions and taxes of the company by kind, with their bases and allowances, on one sheet.
void JarulekEsAdoTabla(Nyomtatas &ny, const JarulekEsAdoTablaValasztas &valasztas);

#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct JovedelemEsJarulekValasztas {
    HonapTartomany honapok = {ElozoHonap(), ElozoHonap()};
    ShortString<4> irsz{};      // the workplace in the last month begins with this
    ShortString<8> munkaszam{}; // the share of work numbers that begin with this
    Datum datum = MaiDatum;
};

// Income, deductions, what the employer pays, sick leave and sick pay by employment relationship; landscape.
void JovedelemEsJarulek(Nyomtatas &ny, const JovedelemEsJarulekValasztas &valasztas);

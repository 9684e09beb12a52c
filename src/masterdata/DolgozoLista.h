#pragma once
#include "store/nyomtatas/Nyomtatas.h"
#include "store/rekordok/DOLGtype.h"

#include <array>

// The data that the list of one's own choice prints below each job, in their order on paper.
enum class DolgozoAdat {
    SzuletesiNev,
    Cimek,
    Bankszamla,
    OnkentesNyugdijpenztar,
    Nyugdijpenztar,
    Brutto,
    Szuletes,
    Statusz,
    Egeszsegpenztar,
    Munkavegzes,
    Gyermekek,
    IskolaiVegzettseg,
    CsokkentMunkakepesseg,
    Darab
};
using DolgozoAdatok = std::array<Boolean, std::size_t(DolgozoAdat::Darab)>;

struct DolgozoListaValasztas {
    enum Fajta { Reszletes, Egyszeru, Egyedi };
    Fajta fajta = Reszletes;
    Boolean allandoLakcim; // in the simple list
    DolgozoAdatok adatok;  // in the list of one's own choice

    // Who is listed
    Datum kezd = "0000.00.00", vege = "9999.99.99";
    Boolean kilepett = true;
    Boolean egysz = true; // simplified employment
    Boolean csakAktiv, csokkent;
    Boolean utolsoErv;   // only jobs valid in the period; in the list of one's own choice
    ShortString<4> irsz; // of the workplace; its beginning is enough, except in the list of one's own choice
    Integer jvFajt = 0;  // 0 everybody, else one more than the employment mode; not in the list of one's own choice
};

// The company's employees by relationship, in the list of one's own choice by job.
void DolgozoLista(Nyomtatas &ny, const DolgozoListaValasztas &valasztas);

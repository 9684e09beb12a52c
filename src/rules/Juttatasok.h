#pragma once
#include "rules/Torveny.h"
#include "store/rekordok/JRtype.h"

// A benefit outside the wage, or what the employer pays into a fund.
struct Juttatas {
    // On what the employer owes the taxes on benefits: on all of it, at a lower rate up to the limit (Hatarig), or on
    // what exceeds it. BerHatarFelett: on nothing, since what exceeds the limit counts as wage.
    enum Ado { Adomentes, Egesz, Hatarig, HatarFelett, BerHatarFelett };
    // Where tax return and table of cafeteria taxes collect it. The table lacks the EgyesBevallasban.
    enum Rovat { Sehol, Egyes, EgyesBevallasban, BerenKivuli };
    // With the wage: as a part of the net in the payroll's header, or in cash on top of it.
    enum Kifizetes { Kulon, Nettoban, NettonFelul };
    enum Idoszak { Havi, Eves };

    const char *kod;
    Ado ado = Adomentes;
    Rovat rovat = Sehol;
    Kifizetes kifizetes = Kulon;
    double Torveny::*hatar = nullptr;
    Idoszak idoszak = Havi;   // of the limit
    const char *kerdes = "";  // for the part within it
    const char *felette = ""; // what the clerk is told to exceed it
};
const Juttatas &JuttatasSora(const ShortString<8> &kod);

// What is mostly paid once: a bonus, a dividend, some benefits, and an amount of which the second month would be beyond
// what the year has at the lower rate. Next year's wage tables lack it where it was valid for December alone.
bool EgyszeriTetelE(const JRtype &tetel);

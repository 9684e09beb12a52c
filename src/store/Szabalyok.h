#pragma once
#include "store/HonapAdatok.h"

// Rules that payroll, reports and declarations must apply alike.

// Groups of pay items, by code
bool AlapberJogcimE(const QString &kod);    // base wage lines
bool JogcimCsoport125E(const QString &kod); // left out of the bases of the 44xx allowances
bool Jogcim11562E(const QString &kod);
bool Jogcim1803E(const QString &kod); // posting abroad, paid apart from the wage
bool Jogcim16011E(const QString &kod);
bool Jogcim16014E(const QString &kod);
bool BesorolasiBerJogcimE(const QString &kod); // grade wage
bool PotlekJogcimE(const QString &kod);        // supplements
bool JutalekJogcimE(const QString &kod);       // commission
bool Jogcim1191E(const QString &kod);
bool Jogcim9999E(const QString &kod);
bool Jogcim1143E(const QString &kod);

bool EgyeniVallalkozoE(const JVtype &jogviszony); // sole proprietor
bool TarsasVallalkozoE(const JVtype &jogviszony); // partner
// Named after public employment, but true for every job that is not paid by the month: where paid holidays are shown
// apart from the wage.
bool KozfoglalkoztatasE(const JVtype &jogviszony, const JVMtype &munkakor);

// The amounts of payroll headers; keys, texts, dates and a few details stay as they are.
void BJosszeadas(BJtype &cel, const BJtype &forras);
void BJosszeadasSzorzoval(BJtype &cel, const BJtype &forras, double szorzo); // each product rounded to fillér
void BJszorzas(BJtype &fej, double szorzo);

// The template of a relationship's wage table. The user is told when there is none; it is an empty file then.
RekordFile<JRtype> BertablaFajlHozzarendeles(const JVtype &jogviszony);

// Net earnings of a relationship in that month, as certificates state them.
double HaviNettoKereset(const JVtype &jogviszony, const HonapAdatok &honap, bool kulonlegesIs, bool egyebLevonasNelkul);

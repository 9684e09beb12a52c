#pragma once
#include "rules/Szukites.h"

// The number of a line of the transfer table, from its code such as "13."; 0 for a code that is no number.
int UtalasSorszam(const UTALtype &sor);
bool EgyeniVallalkozokSora(const UTALtype &sor); // an account of sole proprietors, who pay to the forint
// After what is due or what was transferred in the month has changed.
void UtaltArany(UTALtype &sor, int honap);

// Computes the month in the table of taxes and contributions to be transferred. `ujra` begins it anew, as does a table
// that is not complete; otherwise other months and what was typed in stay.
void TablaFeltoltes(const RekordFile<UTALtype> &tabla, const HonapAdatok &honap, const TorzsAdatok &torzs,
                    const Szukites &szukites, bool ujra = false);

#pragma once
#include "store/mentes/Csomag.h"

// Package the open company year and give the package on. When it could not be packed, nothing is given on.
void mentesMappaba(const QString &mappa, CsomagFajta fajta, const Naplo &naplo);
void mentesLevelben(CsomagFajta fajta, const Naplo &naplo);
// True when the letter to support has been shown.
bool mentesUgyfelszolgalatnak(const Naplo &naplo);

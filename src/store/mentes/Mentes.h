#pragma once
#include "store/mentes/Csomag.h"

// Package the open company year and give the package on. When it could not be packed, nothing is given on. True when
// the package is in the folder.
bool MentesMappaba(const QString &mappa, CsomagFajta fajta, const Naplo &naplo);
void MentesLevelben(CsomagFajta fajta, const Naplo &naplo);
// True when the letter to support has been shown.
bool MentesUgyfelszolgalatnak(const Naplo &naplo);

#pragma once
#include "shell/Megnyitas.h"

// What the rows of the menu do that open the settings windows.

void BerlapZaradek();
void MunkaszerzodesSzoveg();
void EmailSzoveg();
void AdattablakFrissitese();

// The windows that opening a company year uses.
MegnyitasAblakok MegnyitasiAblakok();

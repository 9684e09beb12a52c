#pragma once
#include "shell/Megnyitas.h"

// What the rows of the menu do that open the settings windows.

void berlapZaradek();
void munkaszerzodesSzoveg();
void emailSzoveg();
void adattablakFrissitese();

// The windows that opening a company year uses.
MegnyitasAblakok megnyitasAblakok();

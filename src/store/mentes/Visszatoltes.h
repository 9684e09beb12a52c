#pragma once
#include "store/mentes/Naplo.h"

// Puts the data of a package in place of those of the open company year. The package is unpacked aside and checked;
// only a whole one replaces the data, all files together. A safety package of the present data is made first.

void VisszatoltesMappabol(const QString &mappa, const Naplo &naplo); // from the parts that a backup has written
void VisszatoltesFajlbol(const QString &mappa, bool regiSzuro, const Naplo &naplo); // asks for the package file

// Unpacks all members into the folder. False: the package is damaged, or nothing in it can be used.
bool SzetPakolZIP(const QString &csomag, const QString &mappa, const Naplo &naplo);

// Goes back to the data before a restore that was broken off by a crash. To be called before a company year is opened.
void FelbeszakadtVisszatoltes();

// Opens the company year again, with all its settings; set by the shell.
inline std::function<void()> cegevUjranyitasa = [] {};

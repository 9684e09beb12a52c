#pragma once
#include "platform/Atvitel.h"

// The update of the program: a version file and a list of files on the maker's server, and the files of the list that
// are newer than those of the program folder.

bool AutomataFrissitesKert(); // the work folder asks for an update without the user
bool InternetProbalhato();    // fewer than three downloads have failed

// Fetches the version file and the list into the program folder; what cannot be fetched is missing there.
void ListaBetoltesHTTP();
// The newest edition by the version file, which is used up by it; empty when there is none.
QString KiszolgaloVerzio();

struct LetoltesJelzo {
    std::function<void(const QString &szoveg)> allapot;
    std::function<void(const QString &nev)> fajl; // the file in hand
    AtvitelHaladas haladas;
};
// Fetches the newer files. True when a program file is among them, which EXEnevez.exe must put in its place.
bool LetoltesHTTP(const LetoltesJelzo &jelez);

// Hands over to that program, after which this one must end. False when it could not be started.
bool TelepitesInditasa();

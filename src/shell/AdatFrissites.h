#pragma once
#include <QString>
#include <functional>

// The tables that come with a program version get from the program folder into the work folder, and from there into
// the lists of the company whose year is open. A version file tells which program has last done so.

// Puts the tables, texts and pictures that travel inside the program into the program folder. A file is written when
// it is missing or comes with a new content; what users have changed in it since the last delivery stays until then.
void SzallitottFajlok(const QString &honnan = ":/data/program");

// True after the installation for a network: the program folder has the central tables, the work folder not yet.
bool TelepitesUtan();

// Puts the central tables of the processed year that come with the program into the work folder: where one is missing
// or empty, or is still as it was delivered before. What users have changed is theirs.
void KozpontiTablakSzallitasa();

// The title of the refresh when the data of the open company year are of an older program than this one, else nothing;
// says so when another workstation has a newer program.
QString AdatVerzioEllenorzes();
void AdatVerzioRogzitese(); // they are of this program now: the last step of a refresh, or what was broken off stays so

// The next refresh brings the common tables into the work folder again.
void AdatVerzioElfelejtes();

struct FrissitesModja {
    bool mindenFajl = false;   // not only those that are newer than the work folder's
    bool ujAlaplista = false;  // the company's list of pay items is built anew from the central one
    bool bertablakban = false; // the employees' own pay items follow the list
};
// The handler is told the file in hand and how far the refresh is, in per cent.
using FrissitesJelzo = std::function<void(const QString &fajl, int szazalek)>;
void AdatFrissites(const FrissitesModja &modja, const FrissitesJelzo &jelez);

// What a later program has corrected in the pay items and their accounts is corrected in the lists and wage tables that
// have it from an earlier one, too, but for what somebody has changed there.
void JavitasokAtvezetese();

// The company's list of pay items starts as a copy of the central one and gets what that has gained since; what
// somebody has changed in it stays.
void CegesAlaplistaMegnyitas();
// Makes it a copy of the central one again; what it was before stays beside it.
void CegesAlaplistaUjratoltes();

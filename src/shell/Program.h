#pragma once

// Where this copy of the program works, and how it begins and ends.

// The current folder is the program folder; its MUNKADIR.TXT names the work folder, MUNKAD_2.TXT one to look into
// when that cannot be reached.
enum class MunkaMappa { Megvan, Lokalis, Nincs };
MunkaMappa MunkadirBeolvas();

// The date of the program file, which the edition shows.
void RendszerdatumBeolvasas();

// The running marker: one program folder serves one copy of the program at a time. Asks the user to close the other
// copy. True when the marker is this copy's own; false when the user gives up the start.
bool FutasJelzoLetrehozas();
// Erases the marker that this copy has made.
void FutasJelzoTorles();

// Every end of the program.
void ProgramVege();

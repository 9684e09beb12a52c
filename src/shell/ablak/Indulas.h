#pragma once

// Who works on what: from the running marker to the open company year, once, when the main window has come up.
// Whatever cuts it short ends the program.
void Indulas();

// What the clerk is told when a working day begins.
void MunkanapKezdete();

void Cegvaltas();
void MasikKezelo();

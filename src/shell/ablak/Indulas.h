#pragma once

// What happens once, when the main window has come up: from the running marker to the open company year.
// Whatever cuts it short ends the program.
void indulas();

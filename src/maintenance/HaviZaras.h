#pragma once

// Closes the stored payrolls of a month for good, after the clerk has typed "IGEN": see LezartE. What is calculated for
// the month later stays open until it is closed again.
void HaviZaras(int honap);

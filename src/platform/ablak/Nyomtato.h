#pragma once
#include <QPrinter>

// The printer that the program prints on: the desktop's default one until another is chosen.
QPrinter &nyomtato();

// Shows the desktop's print dialog for it. False when the user has cancelled.
bool nyomtatoValasztas();

// The first and the last page to draw of so many: those chosen in the dialog for a PDF file. Printers get all, and
// leave out the others themselves.
std::pair<int, int> nyomtatandoOldalak(int oldalak);

// Runs a print job on it. Throws when its PDF file is not whole, or the print queue has not taken it: Qt tells neither.
void kinyomtat(const std::function<void(QPrinter &)> &feladat);

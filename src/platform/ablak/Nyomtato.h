#pragma once
#include <QPrinter>

// The printer that the program prints on: the desktop's default one until another is chosen.
QPrinter &nyomtato();

// Shows the desktop's print dialog for it. False when the user has cancelled.
bool nyomtatoValasztas();

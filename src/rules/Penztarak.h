#pragma once
#include <QStringList>

// Pension and health funds.

// The name of a fund by its number; empty when there is none.
QString NyugdijpenztarNev(int szam); // 0 is the state pension system
QString EgeszsegpenztarNev(int szam);

// What a membership is chosen from: the stored code of 4 letters, a blank and the name. The first line chooses none.
QStringList NyugdijpenztarValasztek();
QStringList EgeszsegpenztarValasztek();

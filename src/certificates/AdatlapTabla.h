#pragma once
#include "store/nyomtatas/Racs.h"

#include <functional>

// Tables that the tax data sheet of leaving employees and the yearly income certificate have in common.

// A row of an official form; its label may take several lines.
struct NyomtatvanySor {
    int szam;
    QStringList felirat;
};
// Their lines, each row with the ruled line above it; `fent` stands before the first one. The amounts stand beside the
// first line of the label.
QStringList NyomtatvanySorok(const std::vector<NyomtatvanySor> &mik, const Racs &fent, const Racs &racs,
                             QString (*sorszam)(int), const std::function<QStringList(int szam)> &osszegek);

// What the family allowance took off the contributions, month by month, with their total as the 13th; `honapok` is the
// width of the first column.
QStringList JarulekkedvezmenyTabla(const Racs &fent, int honapok, QString (*sorszam)(int),
                                   const std::function<QStringList(int honap)> &osszegek);

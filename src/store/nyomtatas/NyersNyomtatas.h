#pragma once
#include "store/nyomtatas/NyomtatottSzoveg.h"

// Prints without a driver: the printer's own escape sequences and a code page of DOS, for printers at a port.

enum class Nyomtatonyelv { HP, Epson };

struct NyersBeallitas {
    Nyomtatonyelv nyelv = Nyomtatonyelv::HP;
    bool kodlap437 = false; // else 852
    int csakOldal = 0;      // 0: all pages
};

// The device or file that stands for the port LPT1 or LPT2; null when it cannot be written.
std::unique_ptr<QFile> nyomtatoPort(int sorszam);

// After a failed write the user decides whether to go on. `halad` is told how many letters are done.
void NyersNyomtatas(const NyomtatottSzoveg &szoveg, QIODevice &hova, const NyersBeallitas &hogyan,
                    const std::function<void(int)> &halad);

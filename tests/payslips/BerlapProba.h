#pragma once
#include "Nyomtatott.h"
#include "payroll/SzamfejtesProba.h"
#include "payslips/BerlapIro.h"
#include "payslips/BerlapTorzs.h"

// The payslip of a payroll that was just calculated.
inline Berlap SzamfejtesBerlapja(int honap, const SzamfejtesProba &ki, const Szamfejtes &sz)
{
    Berlap lap;
    lap.honap = honap;
    lap.fej = sz.fej;
    lap.tetelek.assign(sz.tetelek.begin(), sz.tetelek.end());
    lap.munkaido = sz.munkaido;
    lap.dolgozo = ki.dolgozo;
    lap.jogviszony = ki.jogviszony;
    lap.munkakor = ki.munkakor;
    lap.torzs = std::make_shared<BerlapTorzs>();
    return lap;
}

// The lines that a block writes, as a raw string literal holds them: without the page head and the codes of fonts, and
// with a line end in front.
inline QString BerlapBlokk(const Berlap &lap, Nyelv nyelv, const std::function<void(BerlapIro &)> &blokk)
{
    const QString eleje = "--- a blokk ---";
    Nyomtatas ny;
    BerlapIro iro(ny, lap, nyelv);
    iro.lapok.sor(eleje);
    blokk(iro);
    ny.NyomtatasVege();
    return nyomtatottBetuk().section(eleje, 1);
}

#pragma once
#include "payroll/Szamfejtes.h"
#include "rules/SzemelySzamfejtesei.h"

// A payroll is stored with all that follows from it: its header and items, the weekly advances it withdraws, the
// working time it uses, and what the garnishment orders get. Deleting it undoes the same. Both happen whole or not at
// all, and both throw an Elutasitas when another workstation has changed what they rely on.

// The month's normal payroll of a job, of which there is at most one; null when there is none.
bool NormalSzamfejteseE(const BJtype &fej, const JVMtype &munkakor);
const BJtype *NormalSzamfejtes(const HonapAdatok &honap, const JVMtype &munkakor);
// Whether it is still to come: the job is in force on a working day of the month's calendar. One that was followed by
// another from the first working day on is not.
bool HianyzikNormalSzamfejtes(const HonapAdatok &honap, HMItype naptar, const JVtype &jogviszony,
                              const JVMtype &munkakor);
// The stored payroll that a new one takes the place of, and which it must not count beside itself;
const BJtype *UjraSzamfejtett(const HonapAdatok &honap, const SzamfejtesAlap &alap);
// and all others that the person has in these months.
SzemelySzamfejtesei TobbiSzamfejtes(const std::vector<const HonapAdatok *> &honapok, const SzamfejtesAlap &alap);

// The payroll gets its serial number and the stamp of who saved it. Simplified employment has no items.
void SzamfejtesTarolasa(const SzamfejtesAlap &alap, Szamfejtes &szamfejtes, Elozmenyek &elozmenyek);
inline void SzamfejtesTarolasa(const SzamfejtesAlap &alap, Szamfejtes &szamfejtes)
{
    Elozmenyek elozmenyek;
    SzamfejtesTarolasa(alap, szamfejtes, elozmenyek);
}

// Writes a stored header again, from which nothing else follows than before. `ellenoriz` gets it as it is stored now,
// and throws when it must not be written over.
void SzamfejtesModositasa(int honap, BJtype &fej, const std::function<void(const BJtype &tarolt)> &ellenoriz);

// `munkaidotIs`: the working time goes too; otherwise the next payroll of the month uses it.
void SzamfejtesTorlese(int honap, const JVtype &jogviszony, const BJtype &fej, bool munkaidotIs);

#pragma once
#include "store/HonapAdatok.h"

// How the labour statistics count the staff.

enum StatKategoria {
    TeljesFizikai, // full time
    TeljesSzellemi,
    Min60Fizikai, // not full time, but at least 60 hours a month
    Min60Szellemi,
    Alatt60,
    AllomanyonKivul,
    EgyebFoglalkoztatott,
    NincsKategoria
};
StatKategoria StatKategoriaMeghatarozas(const JVtype &jogviszony, const JVMtype &munkakor);

bool StatKozfoglalkoztatottE(const JVtype &jogviszony);
// Left out by all of them; some leave out further kinds.
bool StatKimaradE(const JVtype &jogviszony, const JVMtype &munkakor);
// Whoever is not known to be Hungarian. A code in small letters is Hungarian only when it is read as capitals.
bool StatKulfoldiE(const ShortString<3> &allampolgarsag, bool nagybetusen = false);
bool StatKor25Alatt55FelettE(const ShortString<10> &szuletes);

// The days on which somebody belongs to the staff, absences for a short time included.
bool StatNapSzamitE(const HMItype::Nap &nap);
int StatNapok(const HMItype &munkaido);

// Whose worked hours are added up together.
enum StatOraCsoport { TeljesFizikaiOrak, TeljesSzellemiOrak, Min60Orak, Alatt60Orak, NincsOraCsoport };
StatOraCsoport StatLedolgozottOraCsoport(const JVMtype &munkakor);

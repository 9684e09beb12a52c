#pragma once
#include "payslips/MunkaidoAllas.h"
#include "store/nyomtatas/Nyomtatas.h"
#include "store/rekordok/BJtype.h"
#include "store/rekordok/DOLGtype.h"
#include "store/rekordok/HMItype.h"
#include "store/rekordok/JRtype.h"
#include "store/rekordok/JVMtype.h"
#include "store/rekordok/JVtype.h"
#include "store/rekordok/TKMtype.h"

enum class Nyelv { Magyar = 1, Nemet, Angol };

// What a payslip shows.
struct Berlap {
    int honap;
    BJtype fej;
    std::vector<JRtype> tetelek;
    HMItype munkaido;
    DOLGtype dolgozo;
    JVtype jogviszony;
    JVMtype munkakor;
    std::vector<TKMtype> levonasok;
    MunkaidoAllas allas; // see MunkaidoAllasok
    bool nemRogzitett = false;
};

// Writes a payslip, from its page head to the end of its last page.
void BerszamfejtoLap(Nyomtatas &ny, const Berlap &lap, Nyelv nyelv);

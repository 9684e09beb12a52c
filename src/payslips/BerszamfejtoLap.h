#pragma once
#include "store/nyomtatas/Nyomtatas.h"
#include "store/rekordok/BJtype.h"
#include "store/rekordok/DOLGtype.h"
#include "store/rekordok/HMItype.h"
#include "store/rekordok/JRtype.h"
#include "store/rekordok/JVMtype.h"
#include "store/rekordok/JVtype.h"
#include "store/rekordok/TKMtype.h"

#include <memory>
#include <vector>

enum class Nyelv { Magyar = 1, Nemet, Angol };

struct BerlapTorzs;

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
    bool nemRogzitett = false;
    std::shared_ptr<const BerlapTorzs> torzs = {}; // shared by the payslips of a run; without it they read their own
};

// Writes a payslip, from its page head to the end of its last page.
void BerszamfejtoLap(Nyomtatas &ny, const Berlap &lap, Nyelv nyelv);

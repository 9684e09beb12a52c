#pragma once
#include "store/rekordok/JRtype.h"
#include "store/rekordok/JVMtype.h"
#include "store/rekordok/JVtype.h"

#include <vector>

// What the national employment fund takes over of the health service contribution for members of social cooperatives:
// all of it in the first year of the support, a quarter less in each further one.
struct NFATamogatas {
    double arany; // of the contribution
    int napok = 0;
    double osszeg = 0;
};

// Whether the fund supports what this pay item pays.
bool NFATamogatottE(const JRtype &tetel, const JVtype &jogviszony, const JVMtype &munkakor);

// Of such an item: one support for the days employed in the month, or two when the share changes on one of them. None
// where the job does not tell since when it is supported.
std::vector<NFATamogatas> NFATamogatasok(const JRtype &tetel, const JVtype &jogviszony, const JVMtype &munkakor,
                                         int honap);

// How much less than any pay item the employer has to pay.
double NFATamogatasOsszege(const JRtype &tetel, const JVtype &jogviszony, const JVMtype &munkakor, int honap);

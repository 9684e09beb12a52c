#pragma once
#include "payslips/BerszamfejtoLap.h"

// What a payslip tells of the working time that does not follow from its own records.
struct MunkaidoAllas {
    int dolgozoMunkanap = 0; // working days of the month's calendar within the relationship,
    int kivulMunkanap = 0;   // and outside of it
    double kivulOrak = 0;
    int szabadsag = 0, kivettSzabadsag = 0;   // leave of the year in days,
    double szabadsagOrak = 0, kivettOrak = 0; // and in hours
    // Since the first month of the working-time frame
    double keretOrak = 0;      // that it has no longer left,
    double keretKivulOrak = 0; // and of them those outside of the relationship
};

MunkaidoAllas MunkaidoAllasa(const Berlap &lap);

#pragma once
#include "store/HonapAdatok.h"

struct Berlap;

// What a payslip tells of the working time that does not follow from its own records.
struct MunkaidoAllas {
    int dolgozoMunkanap = 0; // working days of the month's calendar within the relationship,
    int kivulMunkanap = 0;   // and outside of it
    double kivulOrak = 0;
    int szabadsag = 0, kivettSzabadsag = 0;   // leave of the year in days,
    double szabadsagOrak = 0, kivettOrak = 0; // and in hours
    double keretOrak = 0;                     // that count in the working-time frame, since its first month
};

// Finds it for the payslips of a month. Make it once for all of them: it reads the earlier months.
class MunkaidoAllasok
{
public:
    MunkaidoAllasok(int honap, const TorzsAdatok &torzs);
    MunkaidoAllas operator()(const Berlap &lap) const;

private:
    double keretOrak(const Berlap &lap) const;

    const TorzsAdatok &m_torzs;
    HMItype m_alapnaptar;
    std::vector<HonapAdatok> m_honapok; // from January to that month
};

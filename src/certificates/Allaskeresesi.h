#pragma once
#include "certificates/Igazolas.h"

// What the certificate for the job-seeker allowance tells besides the records. It is proposed to the clerk, who may
// correct it.
struct AllaskeresesiAdatok {
    ShortString<40> munkakor; // the last one held for at least six months
    ShortString<4> feor;
    Datum kezdonap;         // of the four quarters before the end of the employment,
    Double jarulekalap = 0; // and the contribution base and insured months in them
    Double honapok = 0;
    struct {
        Datum kezd, vege;
    } fizetesNelkuli[3];           // unpaid leaves of more than 30 days
    Boolean megszunesModja = true; // is printed
};
AllaskeresesiAdatok AllaskeresesiJavaslat(const Igazolando &kie);

struct NegyedevekAlapja {
    double osszeg = 0, honapok = 0;
};
// Of the four quarters that begin on that day of the previous year; without a day the whole previous year counts.
NegyedevekAlapja NegyNegyedevAlapja(const Igazolando &kie, const QString &kezdonap);

void AllaskeresesiIgazolas(Nyomtatas &ny, const Igazolando &kie, bool mindenMunkakor);

#pragma once
#include "store/HonapAdatok.h"

// What a list of transfers is narrowed to; empty texts let all through.
struct UtalasSzukites {
    ShortString<8> munkaszam;
    Boolean pontosan; // that work number alone, not all that begin with it
    ShortString<4> irsz;

    // What part of a relationship's amounts belongs to the work number; also after the relationship has ended.
    template <class K> double resz(const HonapAdatok &honap, const K &kie) const
    {
        if (munkaszam.ures())
            return 1;
        double szazalek = 0;
        for (const MSZHtype &m : honap.munkaszamok(kie))
            if (pontosan ? m.kod == munkaszam : m.kod.kezdodik(munkaszam))
                szazalek += m.arany;
        return szazalek / 100;
    }
    // Whether the workplace of the relationship lies there in the month.
    bool munkahelye(const HonapAdatok &honap, const TorzsAdatok &torzs, const JVtype *jogviszony) const;
};

// The number of a line of the transfer table, from its code such as "13."; 0 for a code that is no number.
int UtalasSorszam(const UTALtype &sor);
bool EgyeniVallalkozokSora(const UTALtype &sor); // an account of sole proprietors, who pay to the forint
// After what is due or what was transferred in the month has changed.
void UtaltArany(UTALtype &sor, int honap);

// Computes the month in the table of taxes and contributions to be transferred. `ujra` begins it anew, as does a table
// that is not complete; otherwise other months and what was typed in stay.
void TablaFeltoltes(const RekordFile<UTALtype> &tabla, const HonapAdatok &honap, const TorzsAdatok &torzs,
                    const UtalasSzukites &szukites, bool ujra = false);

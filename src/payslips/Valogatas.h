#pragma once
#include "store/Datumok.h"
#include "store/HonapAdatok.h"

// Which payrolls of a month a pay-out document lists, as its window offers it.
struct BerjegyzekValogatas {
    Integer honap = ElozoHonap();
    ShortString<4> irsz = {}; // of the workplace begins with this
    Boolean egyszerusitett = true;
    Boolean kilepettis = true; // those who had left by the end of the month; only the signature sheet asks
    Boolean reszletes = true;
    Integer fmod = 0;   // 1 manual, 2 intellectual
    Integer jelleg = 0; // 1 no sole proprietors, 2 only them
    Integer ber = 0;    // 1 the month's normal payrolls, 2 special ones
    Datum datum = MaiDatum;

    bool megfelel(const BJtype &fej, const JVtype &jogviszony, const JVMtype &munkakor) const;
    QString idoszak() const;
    QString alcim() const;
};

// The same for documents of one workplace.
QString IranyitoszamAlcim(const ShortString<4> &irsz);

#pragma once
#include "store/Datumok.h"
#include "store/HonapAdatok.h"

// Which payrolls of a month a pay-out document lists, as its window offers it.
struct BerjegyzekValogatas {
    Integer honap = ElozoHonap();
    ShortString<4> irsz; // of the workplace begins with this
    Boolean egyszerusitett = true;
    Boolean kilepettis = true;
    Boolean reszletes = true;
    Integer fmod = 0;   // 1 manual, 2 intellectual
    Integer jelleg = 0; // 1 no sole proprietors, 2 only them
    Integer ber = 0;    // 1 the month's normal payrolls, 2 special ones
    Datum datum = MaiDatum;

    bool megfelel(const BJtype &fej, const JVtype &jogviszony, const JVMtype &munkakor) const;
    // Of those who had left before the month; the signature sheet alone asks.
    bool kilepettMiattKimarad(const JVtype &jogviszony) const;
    QString alcim() const;
};

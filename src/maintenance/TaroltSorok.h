#pragma once
#include "store/DolgozoIndex.h"
#include "store/rekordok/BJtype.h"
#include "store/rekordok/DOLGtype.h"
#include "store/rekordok/HMItype.h"
#include "store/rekordok/TKBtype.h"

// Lines of the lists that show stored records, with their column heads.

// Whose it is: each line starts with it. Some records belong to the employee alone.
inline const QString SZEMELY_FEJ = " SSz JV Dolgozó neve               ";
QString SzemelyOszlopok(Integer ssz, const QString &jogviszony, const DOLGtype *dolgozo);
template <class T> QString SzemelyOszlopok(const T &rekord, const DOLGtype *dolgozo)
{
    if constexpr (requires { rekord.jvssz; })
        return SzemelyOszlopok(rekord.ssz, QString::number(rekord.jvssz), dolgozo);
    else
        return SzemelyOszlopok(rekord.ssz, {}, dolgozo);
}

QString MunkaidoSor(const HMItype &munkaido);
QString MunkaidoFej();

// What a payroll has computed for a part of a garnishment order.
inline const QString LETILTASRESZ_FEJ =
    "Hónap   Szf. Határozat sorszáma   Kedvezményezett                Bankszámla                      Összeg Ft";
QString LetiltasReszSor(const TKBtype &resz);

// The payrolls that were deleted in the month; none when nothing was.
DolgozoIndex<BJtype> ToroltSzamfejtesek(int honap);
// The calendar days in the working time of a stored or deleted payroll; 0 when it has none.
int SzamfejtesNaptariNapjai(int honap, const BJtype &fej);

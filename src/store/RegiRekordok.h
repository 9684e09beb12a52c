#pragma once
#include "store/Katalogus.h"

// The records of a file of an earlier year or edition. They are shorter: the first bytes of today's. What they lack
// has its blank value.
template <class T> std::vector<T> RegiRekordok(const QString &ut) = delete;
template <> std::vector<BJtype> RegiRekordok(const QString &ut);
template <> std::vector<JRtype> RegiRekordok(const QString &ut);
template <> std::vector<JVMtype> RegiRekordok(const QString &ut);
template <> std::vector<CONFIGtype> RegiRekordok(const QString &ut);
template <> std::vector<TKMtype> RegiRekordok(const QString &ut); // of 2011

// The only year that is stored in the shorter records, and their length there; other kinds have kept theirs.
inline constexpr int ROVID_REKORDOK_EVE = 2017;
template <class T> inline constexpr qsizetype ROVID_REKORD = sizeof(T);
template <> inline constexpr qsizetype ROVID_REKORD<BJtype> = 816;
template <> inline constexpr qsizetype ROVID_REKORD<JRtype> = 512;
template <> inline constexpr qsizetype ROVID_REKORD<JVMtype> = 280;
template <> inline constexpr qsizetype ROVID_REKORD<CONFIGtype> = 284;

template <class T> constexpr qsizetype RekordMerete(int ev)
{
    return ev == ROVID_REKORDOK_EVE ? ROVID_REKORD<T> : qsizetype(sizeof(T));
}

// The whole records of a file of that year. One that was cut short may lack some.
template <class T> std::vector<T> EgeszRekordok(const QString &ut, int ev)
{
    if constexpr (ROVID_REKORD<T> != sizeof(T))
        if (ev == ROVID_REKORDOK_EVE)
            return RegiRekordok<T>(ut);
    const auto rekordok = RekordFile<T>(ut).rekordok();
    return {rekordok.begin(), rekordok.end()};
}

// Refuses a file of that year whose length does not fit its records: the last one would get lost.
void HosszEllenorzes(const QString &ut, int ev, qsizetype meret);

// All records of a file of that year, for what must not lack any.
template <class T> std::vector<T> EvRekordjai(const QString &ut, int ev)
{
    HosszEllenorzes(ut, ev, RekordMerete<T>(ev));
    return EgeszRekordok<T>(ut, ev);
}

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

// The only year that is stored in the shorter records.
inline constexpr int ROVID_REKORDOK_EVE = 2017;

// Refuses a file of that year whose length does not fit its records: they would be read as garbage, or the last one
// would get lost.
void HosszEllenorzes(const QString &ut, int ev, qsizetype meret);

// The records of a file of that year, in the length that they had then.
template <class T> std::vector<T> EvRekordjai(const QString &ut, int ev)
{
    HosszEllenorzes(ut, ev, sizeof(T));
    const auto rekordok = RekordFile<T>(ut).rekordok();
    return {rekordok.begin(), rekordok.end()};
}
template <> std::vector<BJtype> EvRekordjai(const QString &ut, int ev);
template <> std::vector<JRtype> EvRekordjai(const QString &ut, int ev);
template <> std::vector<JVMtype> EvRekordjai(const QString &ut, int ev);
template <> std::vector<CONFIGtype> EvRekordjai(const QString &ut, int ev);

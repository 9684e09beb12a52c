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

#pragma once
#include "store/Katalogus.h"

// The records of a file of an earlier year or edition. They are shorter: the first bytes of today's. What they lack
// has its blank value.
template <class T> std::vector<T> regiRekordok(const QString &ut) = delete;
template <> std::vector<BJtype> regiRekordok(const QString &ut);
template <> std::vector<JRtype> regiRekordok(const QString &ut);
template <> std::vector<JVMtype> regiRekordok(const QString &ut);
template <> std::vector<CONFIGtype> regiRekordok(const QString &ut);
template <> std::vector<TKMtype> regiRekordok(const QString &ut); // of 2011

#pragma once
#include "store/rekordok/ULSTtype.h"

// The operators: who may log in.

QString KezeloNeve(const ULSTtype &kezelo);
void KezeloNevIras(ULSTtype &kezelo, const QString &nev);
void KezeloJelszoIras(ULSTtype &kezelo, const QString &jelszo);

int AktivKezelok();
// The active operator of this name and password.
std::optional<ULSTtype> KezeloKereses(const QString &nev, const QString &jelszo);

// Sets KezeloAzonosito and KezeloNev: the operator, or who knows the recovery code or the service password, or nobody.
void Bejelentkezes(const QString &nev, const QString &jelszo);

void RendszerOperatorBelepes();

// The number of the new operator; 0: the list is full.
int UjKezelo(const QString &nev, const QString &jelszo);
// Changes the operator of this number; false when there is none.
bool KezeloModositas(int ssz, const std::function<void(ULSTtype &)> &modosito);

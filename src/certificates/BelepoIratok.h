#pragma once
#include "payroll/JogviszonyLista.h"
#include "store/nyomtatas/Nyomtatas.h"

// What is chosen for all papers of a print run.
struct BelepoIratValasztas {
    QString kelt = MaiDatum;   // date of issue
    int balmargo = 0;          // letters; for the papers that are filled in by hand
    bool konyvelonelIs = true; // personal data are processed by the accounting firm, too
};

// One person's records: all that the papers of a new employee know.
struct BelepoAdatok {
    DOLGtype dolgozo;
    JVtype jogviszony;
    JVMtype munkakor;          // at the end of the year
    JVMtype keltekoriMunkakor; // on the date of issue
    CSALSZABtype szabadsag;    // by the rule for that job where nothing else was entered
    std::vector<NYPtype> nyugdijpenztarak;
    QString helyseg; // where the papers are issued
    BelepoIratValasztas valasztas;
};
std::vector<BelepoAdatok> BelepoAdatokGyujtese(std::span<const JogviszonySor> kik,
                                               const BelepoIratValasztas &valasztas);

// The papers. Each writes one copy, from its page head to its page code.
// Declarations for the tax advance, to be completed by hand; their texts stand in data/nyilatkozatok.
void KoltsegNyil(Nyomtatas &ny, const BelepoAdatok &kie);      // deductible costs
void CsalKedvNyil(Nyomtatas &ny, const BelepoAdatok &kie);     // family allowance
void ElsoHazas(Nyomtatas &ny, const BelepoAdatok &kie);        // first-marriage allowance
void SzemelyiKedvNyil(Nyomtatas &ny, const BelepoAdatok &kie); // allowance of the severely disabled
void NyilvantartasbaVetel(Nyomtatas &ny, const BelepoAdatok &kie);
void EvesSzabadsagMegallapitas(Nyomtatas &ny, const BelepoAdatok &kie);
void GDPRnyilatkozat(Nyomtatas &ny, const BelepoAdatok &kie);

// For each of these a page on which the employee declares whether the employer is to assess the income tax of the year.
void AdomegallapitasiNyilatkozatok(Nyomtatas &ny, std::span<const JogviszonySor> kik);

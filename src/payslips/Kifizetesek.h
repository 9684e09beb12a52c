#pragma once
#include "payroll/HetiBer.h"
#include "payslips/Utalasok.h"
#include "payslips/Valogatas.h"
#include "store/nyomtatas/Nyomtatas.h"

// What a payroll pays, as its payslip promises it. The net of the header is not all of it.
struct Kifizetes : NettonKivul {
    double netto = 0;  // shared by the bank accounts
    double utalas = 0; // what they get

    double jarandosag() const { return netto + cafeteria; }
    double penztar() const { return netto + cafeteria - utalas; }
};
Kifizetes KifizetesSzamitas(const BJtype &fej, const JVtype &jogviszony, const HonapAdatok &honap,
                            const TorzsAdatok &torzs);

// The people whom a signature sheet or a cash denomination list names.
struct KifizetesiLista {
    struct Sor {
        DOLGtype dolgozo;
        JVMtype munkakor;
        double jarandosag, penztar;
    };
    QString idoszak, datum, alcim;
    bool vanAdat; // else there was nobody to choose from
    std::vector<Sor> sorok;

    // The heading of a page; returns how many lines the subtitle takes.
    int fejlec(Nyomtatas &ny, const QString &cim) const;
};
KifizetesiLista HaviKifizetesek(const BerjegyzekValogatas &valogatas);
KifizetesiLista HetiKifizetesek(const HetiKifizetes &melyik);

#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

// The days of a simplified employment in a year, as the work file egysztab.dta has them.
struct EGYSZTABtype {
    using Napok = Tomb1<Tomb1<Double, 31>, 12>; // by month and day

    Integer ssz = 0;
    ShortString<40> nev;
    ShortString<10> adoazon;
    Integer jvssz = 0;
    Napok kifiz;
    Napok mentes; // exempt from tax
    Napok kozteher;
    Integer napok = 0; // those with pay or public dues
    Integer hezag = 0;
    Double kifizossz = 0;
    Double kozteherossz = 0;
};
static_assert(sizeof(EGYSZTABtype) == 9016 && offsetof(EGYSZTABtype, kifiz) == 64 &&
              offsetof(EGYSZTABtype, napok) == 8992);

// Every simplified employment with the payrolls of the months spread over their days. Renews the work file.
std::vector<EGYSZTABtype> EFtablaGyujtes(const HonapTartomany &honapok);

struct EFtablaValasztas {
    enum Tabla : Integer { Nincs, Havi, Eves };

    Integer melyik = Nincs;
    Integer honap = 0; // of the month's table
    Boolean lapdobas;  // in the year's table a page for each employee
    Datum datum = MaiDatum;
};

// Both are landscape.
void EFhaviOssz(Nyomtatas &ny, const EFtablaValasztas &valasztas); // a sign for each day
void EFevesOssz(Nyomtatas &ny, const EFtablaValasztas &valasztas); // days and pay of each month

#pragma once
#include "certificates/Igazolas.h"
#include "payslips/HonapProba.h"

// An employee who leaves on 15 June 2018, with records to print certificates from. `szamfejtes` and the like of the
// base add what a test needs.
class IgazolasProba : public HonapProba
{
protected:
    void SetUp() override
    {
        MaiDatum = "2018.06.20";
        CEGrek.nev = "Minta Kft.";
        CEGrek.irsz = "8000";
        CEGrek.varos = JobbraToltes("Székesfehérvár", 30); // as the list of companies stores it
        CEGrek.cim = "Fő utca 1.";
        CEGrek.adosz = "12345678-2-07";
        d.ssz = 12;
        d.vez_nev1 = "Szűcs";
        d.ker_nev1 = "Ágnes";
        d.vez_nev3 = "Kis";
        d.ker_nev3 = "Ágnes";
        d.avez_nev = "Nagy";
        d.aker_nev = "Anna";
        d.szulido = "1980.05.06";
        d.szulhely = "Mór      "; // as older programs stored it
        d.tajszam = "123 456 789";
        d.adoazon = "8412345678";
        d.all_irsz = "8060";
        d.all_varos = "Mór";
        DOLGfile.munka().hozzafuz(d);
        jv = ujJogviszony(1, "0-20-000000-001", "2017.05.01", "2018.06.15");
        JVMtype munkakor;
        munkakor.ssz = d.ssz;
        munkakor.jvssz = jv.jvssz;
        munkakor.JVMssz = 1;
        munkakor.feor = "4110    ";
        munkakor.munkakor = "Irodai adminisztrátor";
        JVMfile.munka().hozzafuz(munkakor);
    }
    JVtype ujJogviszony(Integer jvssz, const char *azon, const char *belep, const char *kilep = Datum::URES,
                        const QString &ev = AktualisEv) const
    {
        JVtype uj;
        uj.ssz = d.ssz;
        uj.jvssz = jvssz;
        uj.azon = azon;
        uj.belep = belep;
        uj.kilep = kilep;
        JVfile.munka({}, {.ev = ev}).hozzafuz(uj);
        return uj;
    }
    // What a certificate writes, without the codes of fonts and the blanks at the ends of lines.
    template <class F> static QString kinyomtatva(F igazolas)
    {
        Nyomtatas ny;
        igazolas(ny);
        ny.NyomtatasVege();
        return nyomtatottBetuk().replace(QRegularExpression(" +\n"), "\n");
    }

    DOLGtype d;
    JVtype jv;
};

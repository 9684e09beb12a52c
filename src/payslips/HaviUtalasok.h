#pragma once
#include "masterdata/Letiltasok.h"
#include "payslips/UtalasFajlok.h"
#include "payslips/Valogatas.h"
#include "rules/Szukites.h"

// What a month's payrolls send to the payees of garnishments and to the accounts of the employees: the list of
// transfers prints it, the bank gets it.
class HaviUtalasok
{
public:
    explicit HaviUtalasok(int ho) : honap(ho) {}

    const HonapAdatok honap;
    const TorzsAdatok torzs;

    // The payroll that made a deduction; an empty one when it is no longer stored.
    BJtype levono(const TKMtype &mozgas) const;
    // Whom a deduction goes to, with the amount in `szamolt`. The payees of a divided one come with its first movement.
    std::vector<TKBtype> letiltas(const TKMtype &mozgas, const Szukites &szukites = {}) const;
    // What the accounts get for one of the month's payrolls that is listed, less what others of the relationship take
    // back.
    std::vector<DUtype> lakossagi(const BJtype &fej, const BerjegyzekValogatas &valogatas,
                                  const Szukites &szukites = {}) const;

    QString dolgozoNeve(Integer ssz) const; // the user is told when there is no such employee

private:
    TKMtype jogviszonnyal(const TKMtype &mozgas) const;

    const Tabla<TKtype> m_letiltasok = TorolteketIs();
    const Tabla<TKBtype> m_reszek{TKBAfile};
};

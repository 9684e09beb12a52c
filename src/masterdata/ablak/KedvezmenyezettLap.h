#pragma once
#include "store/ablak/Lap.h"

struct KedvezmenyezettMezok {
    SzovegEdit *Ekedvn;
    MaszkEdit *EKirsz;
    SzovegEdit *EKcim;
    MaszkEdit *Ebanksz, *EIBAN;
    SzovegEdit *EBankN;
    MaszkEdit *EBIrsz;
    SzovegEdit *EBCim;
};

// A sheet that says who gets the money of a garnishment, or of a part of it.
template <class T> class KedvezmenyezettLap : public RekordLap<T>
{
protected:
    using RekordLap<T>::RekordLap;

    KedvezmenyezettMezok kedvezmenyezett()
    {
        T &r = this->rek;
        const auto Toltve = Lap::Toltve;
        return {this->szoveg("Kedv. neve", r.kedvn, Toltve),
                this->maszk("Címe", r.kirsz, "9999"),
                this->szoveg({}, r.kcim, Toltve),
                this->szamlaszam(this->maszk("Bankszámla", r.banksz, "99999999-99999999-99999999")),
                this->szamlaszam(this->maszk("IBAN", r.iban, ">AA99-9999-9999-9999-9999-9999-9999")),
                this->szoveg("Bank neve", r.bankn, Toltve),
                this->maszk("Bank címe", r.birsz, "9999"),
                this->szoveg({}, r.bcim, Toltve)};
    }
};

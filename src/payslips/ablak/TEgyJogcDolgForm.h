#pragma once
#include "store/ablak/FeladatAblak.h"
#include "store/rekordok/JRtype.h"

struct EgyJogcimValasztas {
    ShortString<8> kod;
    ShortString<4> irsz; // of the workplace begins with this
};

// Lists the year's amounts of one pay item for all employees.
class TEgyJogcDolgForm : public FeladatAblak<EgyJogcimValasztas>
{
public:
    TEgyJogcDolgForm();

    SzovegEdit *Ejkod = nagybetus("Jogcím kód", valasztas.kod);
    SzovegEdit *Eirsz = nagybetus("Irányítószám", valasztas.irsz);

protected:
    void feladat() override;

private:
    std::optional<JRtype> m_jogcim; // that the code names
};

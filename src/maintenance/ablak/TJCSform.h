#pragma once
#include "store/ablak/FeladatAblak.h"
#include "store/rekordok/JRtype.h"

struct JogcimkodCsereValasztas {
    ShortString<8> regi, uj;
};

// Replaces a pay item code by another one in all that the company has stored in the year.
class TJCSform : public FeladatAblak<JogcimkodCsereValasztas>
{
public:
    TJCSform();

    SzovegEdit *ERegi = nagybetus("Régi jogcímkód", valasztas.regi, Toltve);
    SzovegEdit *EUj = nagybetus("Új jogcímkód", valasztas.uj, Toltve);

protected:
    void feladat() override;

private:
    std::optional<JRtype> m_uj; // that the new code names
};

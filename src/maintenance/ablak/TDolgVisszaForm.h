#pragma once
#include "maintenance/ablak/VisszaallitoLista.h"

// Brings back deleted employees.
class TDolgVisszaForm : public VisszaallitoLista<DOLGtype>
{
public:
    TDolgVisszaForm();

protected:
    std::vector<DOLGtype> toroltek() const override { return ToroltDolgozok(); }
    QString sor(const DOLGtype &torolt) const override;
    QString kerdesSzoveg(const DOLGtype &torolt) const override;
    QString visszaallit(const DOLGtype &torolt) override { return DolgozoVisszaallitas(torolt); }
};

#pragma once
#include "maintenance/ablak/VisszaallitoLista.h"

// Brings back deleted employment relationships.
class TJogvVisszaForm : public VisszaallitoLista<JVtype>
{
public:
    TJogvVisszaForm();

protected:
    std::vector<JVtype> toroltek() const override { return ToroltJogviszonyok(); }
    void sorok() override;
    QString sor(const JVtype &torolt) const override;
    QString kerdesSzoveg(const JVtype &torolt) const override;
    QString visszaallit(const JVtype &torolt) override { return JogviszonyVisszaallitas(torolt); }

private:
    QHash<Integer, DOLGtype> m_dolgozok; // the deleted ones, too
};

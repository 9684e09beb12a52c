#pragma once
#include "store/HonapAdatok.h"
#include "store/ablak/RekordLista.h"

struct JogviszonyValasztas {
    DOLGtype dolgozo;
    JVtype jogviszony;
};

// Picks an employment relationship, among all of the year or those of one employee.
class TJVvalForm : public RekordLista<JVtype>
{
public:
    TJVvalForm();
    std::optional<JogviszonyValasztas> valaszt(Integer ssz = 0);

    QPushButton *RendbenGomb = gomb("Kiválaszt", [this] { kivalasztva("Először válasszon jogviszonyt!"); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    RekordFile<JVtype> fajl() const override { return JVfile.munka(); }
    RekordFile<JVtype> forras() const override { return JVfile.helyi(); }
    bool kell(const JVtype &jogviszony) const override;
    QString sor(const JVtype &jogviszony) const override;
    bool jelolt(const JVtype &jogviszony) const override { return !UresDatumE(jogviszony.kilep); }
    void betolt() override;

private:
    Integer m_ssz = 0;
    std::optional<Tabla<DOLGtype>> m_dolgozok;
};

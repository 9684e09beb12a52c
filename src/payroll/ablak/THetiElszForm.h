#pragma once
#include "payroll/HetiElszamolas.h"
#include "store/ablak/FeladatAblak.h"

class THetiElszForm : public FeladatAblak<HetiElszamolasValasztas>
{
public:
    THetiElszForm() : FeladatAblak("Elszámolás nyomtatása", NyitvaMarad) {}

    ValasztoBox *CBHonap = honap("Kérem válasszon hónapot", valasztas.honap);
    SzovegEdit *EIRSZ = nagybetus("Munkahely irányítószám", valasztas.irsz);

protected:
    void feladat() override;
};

#pragma once
#include "payslips/JogcimOsszesito.h"
#include "store/ablak/FeladatAblak.h"

// Prints the month by pay item code, or the list of its payrolls, which needs the month only.
class TJHOform : public FeladatAblak<JogcimOsszesitoValasztas>
{
public:
    TJHOform();
    void osszesito();
    void szamfejtesek();

    ValasztoBox *CBHonap = honap("Kérem válasszon hónapot", valasztas.honap);
    MaszkEdit *ENyomtDatum = datum("Nyomtatás dátuma", valasztas.datum);
    SzovegEdit *EIRSZ = nagybetus("Munkahely irányítószám", valasztas.irsz);
    SzovegEdit *EMSZ = nagybetus("Legyűjtendő munkaszám", valasztas.msz);
    QCheckBox *CBmszbontva = jelolo("Munkaszámra bontva", valasztas.mszbontva);

protected:
    void betolt() override;
    void feladat() override;

private:
    void munkaszam();

    bool m_osszesito = true;
};

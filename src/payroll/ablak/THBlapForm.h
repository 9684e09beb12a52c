#pragma once
#include "payroll/HetiBer.h"
#include "store/ablak/Lap.h"
#include "store/rekordok/JVtype.h"

// The page of a weekly advance.
class THBlapForm : public Lap
{
public:
    explicit THBlapForm(const QString &cim = "Heti bér(előleg)fizetés adatai");
    // For a payment of the relationship in that month. True when it was saved.
    bool szerkeszt(int honap, const JVtype &jogviszony, const HBtype &ber);

protected:
    HBtype rek;
    JVtype jogviszony;

public:
    QGroupBox *kifizetes = csoport("Kifizetés");
    MaszkEdit *EDatum = datum("Dátum", rek.datum);
    SzamEdit *EElszam = osszeg("Elszámolt összeg", rek.elszam, 2);
    SzamEdit *ELevonas = osszeg("Levonás az aktuális kifizetésből", rek.levonas, 2);
    SzamEdit *Eutalva = osszeg("Bankszámlára utalva", rek.utalva, 2);
    KijelzoEdit *Ekifizetendo = mezo("Pénztárból kifizetendő", new SzamKijelzo(12));
    SzovegEdit *EMegjegyz = szoveg("Megjegyzés", rek.megjegyz, Toltve);
    QLabel *elszamolva = sajatSor(new QLabel("A havi számfejtés már elszámolta: csak a megjegyzése módosítható."));
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;
    virtual void szamol(); // shows what follows from the amounts
    HBtype beirt() const;  // the payment as the controls show it

private:
    bool honapban() const;
    void rogzit();

    HBtype m_nyitott;
    QString m_kifogasolt; // the date that was refused last
    int m_honap = 0;
    int m_taroltHonap = 0; // in which the payment counted so far
};

#pragma once
#include "certificates/EFOigazolas.h"
#include "store/ablak/Lap.h"

// Prints the papers of simplified employment: those of a payroll, and the certificates that add up several.
class TEFnyomtForm : public Lap
{
    Datum m_kelt;

public:
    TEFnyomtForm();
    void megnyit(int honap, const JogviszonySor &kie, const BJtype &fej);

    MaszkEdit *EDatum = datum("Igazolások kelte", m_kelt);
    QGroupBox *szamfejteshez = csoport("A kiválasztott számfejtéshez");
    QPushButton *EsetiGomb = irat("Eseti igazolások nyomtatása", &TEFnyomtForm::esetiIgazolasok);
    QPushButton *SzerzGomb = irat("Munkaszerződés nyomtatása", &TEFnyomtForm::munkaszerzodes);
    QPushButton *OsszevontGomb = irat("Egyszerűsített foglalkoztatás igazolás", &TEFnyomtForm::igazolas);
    QPushButton *BitBtn1 = irat("Egyszerűsített kifizetési jegyzék", &TEFnyomtForm::kifizetesiJegyzek);
    QGroupBox *idoszakra = csoport("A jogviszony összes számfejtéséhez");
    QPushButton *HetiIgazolasGomb = irat("Heti összesített igazolás", &TEFnyomtForm::hetiIgazolas);
    QPushButton *BitBtn2 = irat("Havi összesített igazolás", &TEFnyomtForm::haviIgazolas);
    QPushButton *EvesOsszGomb = irat("Éves összesített igazolás", &TEFnyomtForm::evesIgazolas);

protected:
    void betolt() override;

private:
    QPushButton *irat(const QString &felirat, void (TEFnyomtForm::*nyomtat)());
    void esetiIgazolasok();
    void munkaszerzodes();
    void igazolas();
    void kifizetesiJegyzek();
    void hetiIgazolas();
    void haviIgazolas();
    void evesIgazolas();
    void idoszakiIgazolas(const EFOidoszak &idoszak);
    Igazolando kie() const;

    DOLGtype m_dolgozo;
    JVtype m_jogviszony; // lasts as long as the payroll
    EFOmunka m_munka;
};

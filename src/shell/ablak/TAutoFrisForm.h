#pragma once
#include "platform/ablak/Mezok.h"
#include "platform/ablak/Urlap.h"

// Brings the data tables up to the version of the program.
class TAutoFrisForm : public Urlap
{
public:
    TAutoFrisForm();
    bool megnyit(const QString &cim); // false: the refresh was begun and could not be finished
    // Copies everything at once, without waiting for the user.
    void telepitesUtaniMasolas(const QString &cim);

    QLabel *VerzioKiiras = new QLabel;
    QGroupBox *mod = csoport("Frissítés módja");
    QRadioButton *RBfriss = sajatSor(new QRadioButton("Csak frissítés"));
    QRadioButton *RBmindet = sajatSor(new QRadioButton("Minden fájl másolása"));
    QGroupBox *alaplista = csoport("Alap jogcímlista");
    QCheckBox *CBujlista = sajatSor(new QCheckBox("Céges alaplista újratöltése"));
    QGroupBox *bertablak = csoport("Bértáblák");
    QCheckBox *CBjogcimFriss = sajatSor(new QCheckBox("Jogcímek frissítése a bértáblákban"));
    QGroupBox *folyamat = csoport("Folyamat");
    QLineEdit *EfileNev = mezo("Frissítés alatt", new KijelzoEdit);
    QProgressBar *Csik = mezo("Folyamatban", new QProgressBar);
    QPushButton *RendbenGomb = gomb("Rendben", [this] { frissites(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    void betolt() override;
    QWidget *elsoMezo() override { return RendbenGomb; }

private:
    void frissites();

    bool m_felbeszakadt = false;
};

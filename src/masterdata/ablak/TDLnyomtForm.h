#pragma once
#include "masterdata/DolgozoLista.h"
#include "rules/Kodtablak.h"
#include "store/ablak/FeladatAblak.h"

class TDLnyomtForm : public FeladatAblak<DolgozoListaValasztas>
{
public:
    TDLnyomtForm();

    QGroupBox *lista = csoport("Lista");
    QRadioButton *RBreszletes = fajta("&Részletes", DolgozoListaValasztas::Reszletes);
    QRadioButton *RBegyszeru = fajta("&Egyszerű", DolgozoListaValasztas::Egyszeru);
    QRadioButton *RBegyedi = fajta("Egyedi", DolgozoListaValasztas::Egyedi);

    QGroupBox *szures = csoport("Kik szerepeljenek");
    MaszkEdit *EKezd = idoszakHatar("Időszak", valasztas.kezd);
    QLabel *kotojel = felirat("-");
    MaszkEdit *EVege = idoszakHatar("", valasztas.vege);
    ValasztoBox *CBjvFajt =
        valaszto("Foglalkoztatás módja", valasztas.jvFajt, QStringList{"Mindenki"} + FoglalkoztatasModok);
    SzovegEdit *EIrsz = szoveg("Irányító szám", valasztas.irsz);
    QCheckBox *CBkilepett = jelolo("Kilépetteket is", valasztas.kilepett);
    QCheckBox *CBegysz = jelolo("Egyszerűsített fogl. is", valasztas.egysz);
    QCheckBox *CBcsakAktiv = jelolo("Csak aktív jogviszony", valasztas.csakAktiv);
    QCheckBox *CBcsokkent = jelolo("Csak csökkent munkaképességűek", valasztas.csokkent);

    QGroupBox *egyedi = ujOszlop("Egyedi lista adatai");
    QCheckBox *CBnev = adat("Születési név/Anyja neve", DolgozoAdat::SzuletesiNev);
    QCheckBox *CBallLak = adat("Címek", DolgozoAdat::Cimek);
    QCheckBox *CBbank = adat("Bankszámla", DolgozoAdat::Bankszamla);
    QCheckBox *CBonyp = adat("Önk. nyugd.p.", DolgozoAdat::OnkentesNyugdijpenztar);
    QCheckBox *CBmnyp = adat("Nyugd.pénztár", DolgozoAdat::Nyugdijpenztar);
    QCheckBox *CBbrutto = adat("Bruttó fizetés", DolgozoAdat::Brutto);
    QCheckBox *CBszul = adat("Születési adatok", DolgozoAdat::Szuletes);
    QCheckBox *CBstatusz = adat("Státusz", DolgozoAdat::Statusz);
    QCheckBox *CBepenzt = adat("Egészség pénzt.", DolgozoAdat::Egeszsegpenztar);
    QCheckBox *CBmunkahely = adat("Munkavégzés", DolgozoAdat::Munkavegzes);
    QCheckBox *CBgyermek = adat("Gyermekek", DolgozoAdat::Gyermekek);
    QCheckBox *CBiskvegz = adat("Iskolai végzettség", DolgozoAdat::IskolaiVegzettseg);
    QCheckBox *CBcskmkp = adat("Csökkent munkaképesség adatai", DolgozoAdat::CsokkentMunkakepesseg);
    QPushButton *MindetGomb = sajatSor(new QPushButton("&Mindet jelöl"));
    QPushButton *SemmitGomb = mezo("", new QPushButton("&Semmi jelölés"));
    QCheckBox *CButolsoErv = jelolo("Csak utolsó érvényes jogviszony", valasztas.utolsoErv);

protected:
    void betolt() override;
    void feladat() override;

private:
    QRadioButton *fajta(const QString &cim, DolgozoListaValasztas::Fajta melyik);
    QCheckBox *adat(const QString &cim, DolgozoAdat melyik); // stays ticked while the program runs
    MaszkEdit *idoszakHatar(const QString &cim, Datum &hova);
    void jelol(bool mindet);
};

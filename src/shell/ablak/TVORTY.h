#pragma once
#include "shell/Ceglista.h"
#include "store/Katalogus.h"
#include "store/ablak/RekordLista.h"

// The list of the companies: one is entered here, and the list itself is kept.
class TVORTY : public RekordLista<VORTYtype>
{
public:
    TVORTY();
    // Shows the list. The company that the user enters, if any.
    std::optional<VORTYtype> belepes();

    QGroupBox *adatok = csoport("Cég adatai");
    SzovegEdit *ECegnev = mezo("Cég neve", new SzovegEdit(60));
    MaszkEdit *EIrsz = mezo("Címe", new MaszkEdit("9999"));
    SzovegEdit *EVaros = mezo({}, new SzovegEdit(30));
    SzovegEdit *Ecim = mezo({}, new SzovegEdit(30));
    MaszkEdit *EADOSZ = mezo("Adószáma", new MaszkEdit("99999999-9-99"));
    ValasztoBox *CBstatus = mezo({}, new ValasztoBox(CegAllapotok()));
    SzovegEdit *Ealkonyvtar = mezo("Alkönyvtár", new SzovegEdit(20, true));
    QPushButton *BelepesGomb = gomb("&Belépés a cégbe", [this] { belep(); });
    QPushButton *HozzaadGomb = gomb("&Hozzáad", [this] { hozzaad(); });
    QPushButton *ModositGomb = gomb("&Módosítás", [this] { modosit(); });
    QPushButton *TorlesGomb = gomb("&Törlés", [this] { torol(); });
    QPushButton *FelGomb = gomb("&Felmozgat", [this] { mozgat(-1); });
    QPushButton *LeGomb = gomb("&Lemozgat", [this] { mozgat(+1); });
    QPushButton *RendezesGomb = gomb("&Rendezés", [this] { rendez(); });
    QPushButton *SegitsegGomb = gomb("&Segítség", [this] { segitseg(); });

protected:
    RekordFile<VORTYtype> fajl() const override { return CEGfile.munka(); }
    QString sor(const VORTYtype &ceg) const override;
    QString szamozva(const QString &sor, int n) const override;
    QString tetelek() const override { return QString::number(Lista->count()) + " cég a listában."; }
    void betolt() override;
    QWidget *elsoMezo() override;
    bool bezarhato() override;
    bool eventFilter(QObject *kinek, QEvent *mi) override;
    void keyPressEvent(QKeyEvent *gomb) override;

private:
    void mutat(const VORTYtype &ceg);
    void kivalasztottatMutat();
    void mezokbol(VORTYtype &ceg) const;
    bool kitoltve() const;
    bool masikCeg() const;
    void mappaAjanlas();
    // With no company selected the window is for adding one.
    QPushButton *foGomb() const { return listazott() ? BelepesGomb : HozzaadGomb; }
    // Enter after the last field leads to what keeps the typed data: entering a company would lose them.
    QPushButton *beirtakGombja() const;

    void belep();
    void hozzaad();
    void modosit();
    void torol();
    void rendez();
    void segitseg();

    VORTYtype m_mutatott; // whose data the fields have shown
    QString m_ajanlottMappa;
    bool m_belepett = false;
};

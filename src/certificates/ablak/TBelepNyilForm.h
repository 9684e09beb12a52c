#pragma once
#include "certificates/BelepoIratok.h"
#include "platform/ablak/Mezok.h"
#include "reports/ablak/JogviszonyNyomtatas.h"

// Prints the papers of those who start work, and the declarations of the beginning of a year.
class TBelepNyilForm : public JogviszonyNyomtatas
{
    struct Irat {
        SzamEdit *peldany;
        void (*nyomtat)(Nyomtatas &ny, const BelepoAdatok &kie);
    };
    std::vector<Irat> m_iratok; // in the order in which they are printed; before the controls, which fill it

public:
    TBelepNyilForm();

    QGroupBox *nyomtatvanyok = oszlopMelle(JVlista->parentWidget(), "Nyomtatványok");
    KijelzoEdit *ENev = mezo("Dolgozó neve", new KijelzoEdit(30));
    SzamEdit *Edit1 = peldanyszam("Összes nyomtatvány");
    SzamEdit *Edit2 = irat("Adóelőleg nyilatkozat költségekről", KoltsegNyil);
    SzamEdit *Edit3 = irat("Családi kedvezmény nyilatkozat", CsalKedvNyil);
    SzamEdit *Edit4 = irat("Első házasok nyilatkozat", ElsoHazas);
    SzamEdit *Edit5 = irat("Személyi kedvezmény nyilatkozat", SzemelyiKedvNyil);
    SzamEdit *Edit6 = irat("Igazolás a nyilvántartásba vételről", NyilvantartasbaVetel);
    SzamEdit *Edit7 = irat("Éves szabadság tájékoztató", EvesSzabadsagMegallapitas);
    SzamEdit *Edit8 = irat("GDPR tájékoztató / nyilatkozat", GDPRnyilatkozat);
    QCheckBox *CBgdprKonyv = sajatSor(new QCheckBox("Adatkezelés a könyvelő cégnél is"));
    MaszkEdit *Ekelt = mezo("Igazolások kelte", new MaszkEdit("9999.99.99"));
    SzamEdit *EBalmargo = legfeljebb(MARGO_HATARAI.legfeljebb, mezo("Nyomtatáskor bal margó", new SzamEdit(3)));
    QPushButton *RendbenGomb = gomb("Rendben", [this] { nyomtat(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    std::vector<JogviszonySor> jogviszonyok() override;
    void betolt() override;
    void nyomtat() override;

private:
    SzamEdit *irat(const QString &cim, void (*nyomtat)(Nyomtatas &, const BelepoAdatok &));
    void mindenPeldanyszam();
};

#pragma once
#include "store/Katalogus.h"
#include "store/ablak/RekordLista.h"

// The job numbers of the company; also to choose one.
class TMunkaSZform : public RekordLista<MSZtype>
{
public:
    TMunkaSZform();

    QCheckBox *CBrendezett = gombokMelle(new QCheckBox("Rendezett lista"));
    QPushButton *KivalasztGomb = gomb("&Kiválaszt", [this] { kivalasztva(); });
    QPushButton *HozzaadGomb = gomb("&Hozzáad", [this] { hozzaadas(); });
    QPushButton *ModositGomb = gomb("&Módosít", [this] { modositas(); });
    QPushButton *TorlesGomb = gomb("&Töröl", [this] { torles(); });
    QPushButton *BezarasGomb = gomb("&Bezárás", [this] { reject(); });

protected:
    RekordFile<MSZtype> fajl() const override { return MSZfile.munka(); }
    QString sor(const MSZtype &munkaszam) const override;
    void betolt() override;
    void modositas() override;
    bool eltavolit(qsizetype n, const MSZtype &munkaszam) override;

private:
    void hozzaadas();
    void torles();
};

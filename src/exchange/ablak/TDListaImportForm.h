#pragma once
#include "exchange/DolgozoAtemeles.h"
#include "platform/ablak/ListaAblak.h"
#include "platform/ablak/Mezok.h"

// Takes over ticked employees of another company.
class TDListaImportForm : public ListaAblak
{
public:
    TDListaImportForm();

    ValasztoBox *CBceg = mezo("Melyik cégből", new ValasztoBox({}));
    QPushButton *MindGomb = jelologomb("&Mindenkit jelöl", true);
    QPushButton *EgysemGomb = jelologomb("&Senkit sem jelöl", false);
    QPushButton *AtemelesGomb = gomb("&Kijelöltek átemelése", [this] { atemeles(); });
    QPushButton *BezarasGomb = gomb("&Bezárás", [this] { reject(); });

protected:
    void betolt() override;
    void sorok() override;
    QWidget *elsoMezo() override { return CBceg; }

private:
    QString konyvtar() const; // of the chosen company; empty when there is none
    void atemeles();

    std::vector<VORTYtype> m_cegek;
    std::vector<DOLGtype> m_dolgozok; // in the order of the lines
};

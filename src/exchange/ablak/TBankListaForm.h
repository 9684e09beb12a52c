#pragma once
#include "exchange/BankExport.h"
#include "platform/ablak/ListaAblak.h"

// The transfers to the employees' accounts, of which the ticked ones can be sent alone.
class TBankListaForm : public ListaAblak
{
public:
    TBankListaForm();
    bool megnyit(const BankExportValasztas &valasztas); // true when they were sent

    QPushButton *MindenkitGomb = jelologomb("&Mindenkit jelöl", true);
    QPushButton *SenkitGomb = jelologomb("&Senkit sem jelöl", false);
    QPushButton *FajlGomb = gomb("Átutalási &fájl a kijelöltekből", [this] { fajl(); });
    QPushButton *BezarasGomb = gomb("&Bezárás", [this] { reject(); });

protected:
    void sorok() override;

private:
    void fajl();

    BankExportValasztas m_valasztas;
    std::vector<DUtype> m_utalasok; // in the order of the lines
};

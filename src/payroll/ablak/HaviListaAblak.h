#pragma once
#include "masterdata/ablak/TRendezForm.h"
#include "payroll/ablak/JogviszonyJelolo.h"
#include "platform/ablak/Mezok.h"
#include "store/Datumok.h"
#include "store/ablak/HonapValaszto.h"

// The base of the windows in which a month's work is done employee by employee: the relationships of the chosen month,
// which can be ticked, and below them what the month holds for the selected one.
class HaviListaAblak : public JogviszonyJelolo
{
public:
    HaviListaAblak(const QString &cim, const QString &fej, const QString &alsoFej);

private:
    QHBoxLayout *m_jelologombok = new QHBoxLayout(new QWidget(this)); // between the lists

public:
    ValasztoBox *CBHonap = mezo("Hónap", new HonapValaszto("Válasszon hónapot!"));
    QPushButton *JVbetoltGomb = mezo({}, gomb("Jogviszony lista betöltése", [this] { jvBetoltes(); }));
    QPushButton *NevsorbaRendezes =
        mezo({}, gomb("Névsorba rendez", [this] { rendezes(&TRendezForm::nevsorRendezes); }));
    QPushButton *SSzRendezes = mezo({}, gomb("Sorszámra rendez", [this] { rendezes(&TRendezForm::sorszamRendezes); }));

    QPushButton *MindetGomb = jelologomb("Mindet jelöl", [this] { jeloles([](bool) { return true; }); });
    QPushButton *EgysemGomb = jelologomb("Egyet sem jelöl", [this] { jeloles([](bool) { return false; }); });
    QPushButton *ForditGomb = jelologomb("Jelölés fordítása", [this] { jeloles([](bool volt) { return !volt; }); });
    QPushButton *SzamfEllGomb = jelologomb("Számfejtettek jelölése", [this] { szamfejtettekJelolese(); });

    KijelzoEdit *Ekivalasztva = new KijelzoEdit; // whose things the lower list shows
    TExtListBox *AlsoLista = new TExtListBox;

protected:
    // A button in the row between the lists
    QPushButton *jelologomb(const QString &felirat, std::function<void()> kezelo);

    virtual std::vector<JogviszonySor> jogviszonyok(int honap) = 0;
    virtual std::vector<JogviszonySor> szamfejtettek(int honap) = 0; // the same with those ticked that are done
    virtual void listaValtozott() {} // the relationships are listed anew: of another month, or some were ticked
    // Fills the empty lower list.
    virtual void alsoSorok(const JogviszonySor &kie) = 0;
    void gombokBeallitasa() override;
    virtual void ujTetel() {} // "+" in the list of relationships

    int honap() const { return CBHonap->currentIndex(); }
    // The selected line's records as they are now; throws when they are gone.
    JogviszonySor kivalasztottFrissen();
    void alsoBetoltes(); // after whatever may have changed what the lower list shows

    void betolt() override;
    QWidget *elsoMezo() override { return CBHonap; }

private:
    void jvBetoltes();
    void mutat(std::vector<JogviszonySor> sorok);
    void urites();
    void rendezes(void (TRendezForm::*hogyan)());
    void szamfejtettekJelolese();

    std::optional<JogviszonySor> m_utolso; // selected since the window was opened
    bool m_betoltve = false;
};

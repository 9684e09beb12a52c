#pragma once
#include "payroll/AtlagKereset.h"
#include "platform/ablak/Mezok.h"
#include "platform/ablak/Urlap.h"

// Shows the average earnings of a day by each of the four rules; the clerk accepts the chosen one, picks another or
// overwrites it.
class TAtlagKerForm : public Urlap
{
public:
    TAtlagKerForm() : Urlap("Átlagkereset meghatározása") {}
    // Offers an average, of a rule or another one. 0 when it was cancelled, which the clerk confirms.
    double meghatarozas(const AtlagKereset &szamitott, double ajanlat);

    MaszkEdit *EJogNap = mezo("Ellátásra jogosultság kezdőnapja", new MaszkEdit("9999.99.99"));
    QGroupBox *szabalyok = tablazat(ujOszlopsor("Átlagkereset"), {"", "Időszak kezdete", "Biztosított napok száma",
                                                                  "Pénzbeli egbizt.alap", "Napi átlagkereset"});
    QRadioButton *RadioButton1 = szabaly("Megelőző naptári év kezdőnapja", AtlagKereset::ElozoEv);
    KijelzoEdit *EElozoEv = ertek(), *EBNelozoEv = ertek(), *EgbAlapElozoEv = ertek(), *ENapiElozoEv = ertek();
    QRadioButton *RadioButton2 = szabaly("Megelőző 180 nap alapján", AtlagKereset::SzazNyolcvanNap);
    KijelzoEdit *E180nap = ertek(), *EBN180nap = ertek(), *EgbAlap180nap = ertek(), *Enapi180nap = ertek();
    QRadioButton *RadioButton3 = szabaly("Nincs előzmény", AtlagKereset::NincsElozmeny);
    KijelzoEdit *EgbAlapNincs = ertek(2), *EnapiNincs = ertek();
    QRadioButton *RadioButton4 =
        szabaly("Ebben az évben már volt táppénzen, ezért azt az átlagot alkalmazzuk", AtlagKereset::VoltTappenz);
    KijelzoEdit *EvoltmarTappenz = ertek(3);

    QGroupBox *honapCsoport = tablazat(ujOszlopsor("A 180 nap hónapjai"), {});
    std::array<KijelzoEdit *, 6> idoszakok = honapSor("Időszak"); // the earliest month first
    std::array<KijelzoEdit *, 6> alapok = honapSor("Pénzb.egbizt.alap");
    std::array<KijelzoEdit *, 6> napok = honapSor("Napok száma");
    QGroupBox *atlagCsoport = ujOszlopsor("Elfogadott átlag");
    SzamEdit *ENapiAtlag = mezo("Napi átlagkereset", new SzamEdit(12, Szamfajta::Osszeg));
    QLabel *Ft = felirat("Ft");
    QPushButton *RendbenGomb = gomb("&Rendben", [this] { elfogadas(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    QWidget *elsoMezo() override { return ENapiAtlag; }
    bool bezarhato() override;

private:
    QRadioButton *szabaly(const QString &felirat, AtlagKereset::Szabaly melyik);
    KijelzoEdit *ertek(int kihagyott = 0); // so many columns further on
    std::array<KijelzoEdit *, 6> honapSor(const QString &felirat);
    void valasztas(AtlagKereset::Szabaly szabaly);
    void elfogadas();

    std::optional<AtlagKereset> m_szamitott; // of the last opening
    double m_napi = 0;
};

#pragma once
#include "exchange/BankExport.h"
#include "payslips/ablak/HonapReszeAblak.h"

// Sends the pay of a month, or the weekly payments of a day, to the bank.
class TBankExpForm : public HonapReszeAblak<BankExportValasztas>
{
public:
    TBankExpForm();
    void havi() { megnyit(false); }
    void heti() { megnyit(true); }

    QGroupBox *mit = csoport("Utalandó");
    ValasztoBox *CBHonap = honap("Hónap", valasztas.honap);
    MaszkEdit *EDatum = datum("Heti bér dátuma", valasztas.datum);
    ValasztoBox *CBber = ber();
    QCheckBox *CBegyszFogl = egyszerusitett();
    MaszkEdit *EefTol = elsoNap();
    MaszkEdit *EefIg = utolsoNap();
    QCheckBox *CBletiltasok = jelolo("Tartási kötelezettségek, letiltások", valasztas.letiltasok);
    QCheckBox *CBlakossagi = jelolo("Lakossági folyószámlák", valasztas.lakossagi);
    QCheckBox *CBkilepettis = jelolo("Kilépett dolgozók bank utalásai is", valasztas.kilepettis);
    QGroupBox *megbizas = ujOszlop("Átutalási megbízás");
    MaszkEdit *ETerheles = datum("Terhelés napja", valasztas.terheles);
    SzamEdit *ESorszam = szam("Hányadik fájl ezen a napon", valasztas.sorszam);
    SzovegEdit *EJogcim = nagybetus("Átutalás jogcímkódja", valasztas.jogcim);
    QPushButton *ListaGomb = gomb("&Lista, válogatás", [this] { lista(); });

protected:
    void betolt() override;
    void feladat() override;

private:
    void megnyit(bool heti);
    void lista();

    bool m_heti = false;
};

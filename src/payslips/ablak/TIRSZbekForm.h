#pragma once
#include "payslips/Berlapok.h"
#include "store/ablak/FeladatAblak.h"

// Which payslips of the ticked jobs are printed. They come in the order of the list, so that it offers no other.
class TIRSZbekForm : public FeladatAblak<BerlapValogatas>
{
public:
    TIRSZbekForm();
    // Opens it for a printing that gets the choices.
    bool megnyit(std::function<void(const BerlapValogatas &)> nyomtatas);

    QLabel *szukites = sajatSor(new QLabel("Adja meg a szűkítendő irányítószámot,"));
    SzovegEdit *EIRSZ = szoveg("vagy hagyja üresen az összeshez:", valasztas.irsz);
    SzamEdit *Eosszpeld = legfeljebb(LEGTOBB_PELDANY, szam("Nyomtatandó példány", valasztas.peldany));
    ValasztoBox *CBlapfajta =
        valaszto("Bérszámfejtés módja", valasztas.lapfajta, {"Mind", "Csak normál", "Csak egyedi"});
    QGroupBox *sorrend = csoport("Listázási sorrend");
    QRadioButton *RBnemRendez = sajatSor(new QRadioButton("Ne rendezze az adatokat"));
    QRadioButton *RBnevsorba = sajatSor(new QRadioButton("Névsorba rendezés"));
    QRadioButton *RBsorszam = sajatSor(new QRadioButton("Sorszámra rendezés"));

protected:
    void feladat() override { m_nyomtatas(valasztas); }

private:
    std::function<void(const BerlapValogatas &)> m_nyomtatas;
};

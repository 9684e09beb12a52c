#pragma once
#include "rules/Kodtablak.h"
#include "store/Katalogus.h"
#include "store/ablak/Lap.h"

// The employer as a taxpayer, as the forms of the tax authority need it.
class TABEVtForm : public Lap
{
    // Edited here, so that no declaration meets data that are not saved.
    ABEVCONFtype m_adatok, m_nyitott;
    std::array<Datum, 2> m_tevekenyseg, m_nyitottTevekenyseg; // first and last day

    static constexpr const char *ADOSZAM = "99999999-9-99";
    static constexpr const char *TIZ_SZAMJEGY = "9999999999";

public:
    TABEVtForm();

    QGroupBox *adozo = csoport("Adózó");
    ValasztoBox *Etitulus1 = irhatoValaszto("Adózó családi név", m_adatok.titulus1, NevTitulusok);
    QLabel *vezeteknev1 = felirat("Vezetéknév");
    SzovegEdit *Evez_nev1 = szoveg("", m_adatok.vez_nev1);
    QLabel *keresztnev1 = felirat("Keresztnév");
    SzovegEdit *Eker_nev1 = szoveg("", m_adatok.ker_nev1);
    ValasztoBox *Etitulus2 = irhatoValaszto("Adózó előző neve", m_adatok.titulus2, NevTitulusok);
    QLabel *vezeteknev2 = felirat("Vezetéknév");
    SzovegEdit *Evez_nev2 = szoveg("", m_adatok.vez_nev2);
    QLabel *keresztnev2 = felirat("Keresztnév");
    SzovegEdit *Eker_nev2 = szoveg("", m_adatok.ker_nev2);
    SzovegEdit *Ecegnev = szoveg("Adózó / Cég neve", m_adatok.cegnev);
    QLabel *tevekenyseg = felirat("Tev.kezdete/vége");
    MaszkEdit *ETevKezd = datum("", m_tevekenyseg[0]);
    MaszkEdit *ETevVege = zaroDatum("", m_tevekenyseg[1], m_tevekenyseg[0]);

    QGroupBox *azonositok = ujOszlopsor("Azonosítók");
    MaszkEdit *Eadoazon = maszk("Adóazonosító", m_adatok.adoazon, TIZ_SZAMJEGY);
    MaszkEdit *Eadoszam = maszk("Adószám", m_adatok.adoszam, ADOSZAM);
    MaszkEdit *Eostermsz = maszk("Österm.igszám", m_adatok.ostermsz, "9999999");
    QGroupBox *nyilvantartas = ujOszlop("Nyilvántartás");
    MaszkEdit *Etorzs_sz = maszk("Törzsszám", m_adatok.torzs_sz, "999-99999-9");
    MaszkEdit *Ecsalgazd = maszk("Csádi gazd.ny.sz", m_adatok.csalgazd, TIZ_SZAMJEGY);
    MaszkEdit *Ereg_szam = maszk("Videkfejl.reg.szám", m_adatok.reg_szam, TIZ_SZAMJEGY);
    QGroupBox *allampolgarsag = ujOszlop("Jogelőd, állampolgárság");
    MaszkEdit *Ejogeado = maszk("Jogelőd adószáma", m_adatok.jogeado, ADOSZAM);
    QCheckBox *CBkulfoldi = jelolo("Külföldi", m_adatok.kulfoldi);
    QLabel *allam = felirat("Állam");
    SzovegEdit *Ekulf_all = szoveg("", m_adatok.kulf_all);
    QLabel *azonosito = felirat("Azonosító");
    SzovegEdit *Eazonosito = szoveg("", m_adatok.azonosito);
    ValasztoBox *Eallamp = mezo("Államp.", new ValasztoBox({}));

    QGroupBox *cimek = cimtabla(ujOszlopsor("Címek"));
    CimMezok szekhely = cimsor("Székhely/thely", m_adatok.szekhely());
    CimMezok lakohely = cimsor("Lakóhely", m_adatok.lakohely());
    CimMezok levelezesi = cimsor("Levelezési cím", m_adatok.levelezesi());

    QGroupBox *ugyintezo = ujOszlopsor("Kapcsolattartás, bank");
    SzovegEdit *Euinev = szoveg("Ügyintéző", m_adatok.uinev);
    SzovegEdit *Etelefon = szoveg("Telefon", m_adatok.telefon, Vagva, 40);
    SzovegEdit *Eemail = szoveg("E-mail", m_adatok.email);
    SzovegEdit *Ebanknev = szoveg("Bank név", m_adatok.banknev);
    MaszkEdit *Eszlaszam = szamlaszam(maszk("Számlaszám", m_adatok.szlaszam, "99999999-99999999-99999999"));
    QGroupBox *adatszolgaltato = ujOszlop("Adatszolgáltató adatai");
    SzovegEdit *Easz_nev = szoveg("Név", m_adatok.asz_nev);
    SzovegEdit *Easz_tel = szoveg("Telefon", m_adatok.asz_tel);
    SzovegEdit *Easz_asz = szoveg("Adószám", m_adatok.asz_asz);
    SzovegEdit *EMNYPaszN = szoveg("MNYP adatszolg. név", m_adatok.mnypaszn);
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;

private:
    void allampBetoltes();
    void rogzit();
};

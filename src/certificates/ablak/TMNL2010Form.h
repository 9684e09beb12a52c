#pragma once
#include "certificates/Allaskeresesi.h"
#include "store/ablak/Lap.h"

// What the certificate for the job-seeker allowance needs besides the records.
class TMNL2010Form : public Lap
{
    AllaskeresesiAdatok m_adatok; // before the controls, which are bound to them
    Double m_alapber = 0;

public:
    TMNL2010Form();
    // Proposes the values and keeps the accepted ones with the employee. False: cancelled.
    bool kitoltet(Igazolando &kie);

    QGroupBox *munkakor = csoport("Utolsó, legalább 6 hónapig betöltött munkakör");
    SzovegEdit *E6honap = szoveg("Megnevezése", m_adatok.munkakor);
    SzovegEdit *E6FEOR = szoveg("FEOR", m_adatok.feor);
    QGroupBox *negyedevek = csoport("Járulékalap és alapbér");
    MaszkEdit *EKezdonap = datum("A mv. megszűnését megelőző 4 napt.negyedév kezdőnapja:", m_adatok.kezdonap);
    SzamEdit *EJarAlap = osszeg("Járulékalap összege", m_adatok.jarulekalap, 2);
    SzamEdit *Ehonapszam = szam("Biztosított hónapok száma", m_adatok.honapok, 2);
    SzamEdit *Ealapber = osszeg("Megszűnéskor érvényes szerződés szerinti alapbér", m_alapber, 2);
    QGroupBox *szabadsagok = tablazat("30 napot meghaladó fizetés nélküli szabadság", {"Kezdő napja", "Utolsó napja"});
    MaszkEdit *MaskEdit1 = datum("a)", m_adatok.fizetesNelkuli[0].kezd);
    MaszkEdit *MaskEdit2 = zaroDatum({}, m_adatok.fizetesNelkuli[0].vege, m_adatok.fizetesNelkuli[0].kezd);
    MaszkEdit *MaskEdit3 = datum("b)", m_adatok.fizetesNelkuli[1].kezd);
    MaszkEdit *MaskEdit4 = zaroDatum({}, m_adatok.fizetesNelkuli[1].vege, m_adatok.fizetesNelkuli[1].kezd);
    MaszkEdit *MaskEdit5 = datum("c)", m_adatok.fizetesNelkuli[2].kezd);
    MaszkEdit *MaskEdit6 = zaroDatum({}, m_adatok.fizetesNelkuli[2].vege, m_adatok.fizetesNelkuli[2].kezd);
    QGroupBox *megszunes = csoport("Megszűnés");
    QCheckBox *CBmegszMod = jelolo("Megszűnés módjának nyomtatása az igazolásra", m_adatok.megszunesModja);
    QPushButton *RendbenGomb = gomb("&Rendben", [this] { elfogad(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

private:
    void ujKezdonap();
    void elfogad();

    const Igazolando *m_kie = nullptr; // while the window is open
};

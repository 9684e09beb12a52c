#pragma once
#include "payroll/Egyszerusitett.h"
#include "rules/Kodtablak.h"
#include "store/ablak/Lap.h"

// The payroll of a simplified employment.
class TEgyszForm : public Lap
{
public:
    TEgyszForm();
    // A new payroll, or a stored one. True when it was saved.
    bool uj(int honap, const DOLGtype &dolgozo, const JVtype &jogviszony, const JVMtype &munkakor);
    bool tarolt(int honap, const BJtype &fej, const DOLGtype &dolgozo, const JVtype &jogviszony,
                const JVMtype &munkakor);

private:
    BJtype rek, m_nyitott;

public:
    QLabel *kie = felsoMezo(new QLabel);
    QGroupBox *munka = csoport("Munkavégzés");
    ValasztoBox *CBefjell = valaszto("Jellege", rek.efjell, EgyszerusitettJellegek);
    SzamEdit *EefKezd = nap("Kezdő nap", rek.efkezd);
    SzamEdit *EefVege = nap("Záró nap", rek.efvege);
    QGroupBox *ber = csoport("Bér és pótlékok (Ft)");
    SzamEdit *Ekifizj = osszeg("Alapbér", rek.kifizj, 2);
    SzamEdit *EEFOdu = osszeg("Délutános pótlék", rek.EFOdu, 2);
    SzamEdit *EEFOejsz = osszeg("Éjszakás pótlék 15%", rek.EFOejsz, 2);
    SzamEdit *EEFOtulm = osszeg("Túlóra pótlék 50%", rek.EFOtulm, 2);
    SzamEdit *EEFOvas = osszeg("Vasárnapi pótlék 50%", rek.EFOvas, 2);
    SzamEdit *EEFOfizun = osszeg("Fiz. ünnep pótlék 100%", rek.EFOfizun, 2);
    KijelzoEdit *EOssz = mezo("Mindösszesen kifizetendő", new SzamKijelzo(12));
    QGroupBox *bevallas = csoport("Bevalláshoz");
    SzamEdit *EEFOment = osszeg("Mentesített keretösszeg (MAX!)", rek.EFOment, 2);
    SzamEdit *EEFOora = legfeljebb(24, szam("Ledolgozott napi munkaóra", rek.EFOora, 2));
    QLabel *megjegyzesek = szelesMezo(new QLabel("A mentesített összeget a jogviszony munkaköri adatainál megadott\n"
                                                 "végzettségi igény szerint ajánlom fel, de módosítható, például ha\n"
                                                 "arányosítani kell.\n"
                                                 "Ha egy pótlék mezőjére mutat az egérrel, látja a teljes alapbérre\n"
                                                 "számított pótlékot."));
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;

private:
    SzamEdit *nap(const QString &cim, ShortString<2> &hova);
    BJtype beirtNapok() const;
    void mentesites();
    void napEllenorzes(SzamEdit *nap);
    void ellenorzes();
    void rogzit();

    int m_honap = 0;
    QString m_megerositettHonap; // its file: the others of that month are meant, too
    DOLGtype m_dolgozo;
    JVtype m_jogviszony;
    JVMtype m_munkakor;
};

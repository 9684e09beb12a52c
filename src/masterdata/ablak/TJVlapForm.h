#pragma once
#include "masterdata/ablak/JogviszonyLap.h"
#include "rules/Kodtablak.h"

// The sheet of an employment relationship.
class TJVlapForm : public JogviszonyLap<JVtype>
{
public:
    TJVlapForm();

    QGroupBox *foglalkoztatas = csoport("Foglalkoztatás");
    ValasztoBox *CBjelleg = valaszto("Fogl. jellege", rek.jelleg, JogviszonyJellegek);
    ValasztoBox *CBjvfajt = valaszto("Fogl. módja", rek.jvfajt, FoglalkoztatasModok);
    MaszkEdit *Eazon = mezo("Alk. minősége kód (08 bevalláshoz)", new MaszkEdit("99-99-999999-999"));
    MaszkEdit *EBelep = datum("Belépés", rek.belep);
    MaszkEdit *EKilep = datumMelle("Kilépés", rek.kilep, rek.belep);

    QGroupBox *ervenyesseg = csoport("Érvényességi adatok");
    MaszkEdit *EJVkezd = datum("Érv.kezd", rek.JVkezd);
    MaszkEdit *EJVvege = datumMelle("Érv.vége", rek.JVvege, rek.JVkezd);
    MaszkEdit *Espkezd = datum("Spec.jv.kezdet", rek.spkezd);
    MaszkEdit *Espvege = datumMelle("Spec.jv. vége", rek.spvege, rek.spkezd);
    ValasztoBox *CBspecAlapBekeres = valaszto("Alap megerősítés számfejtéskor", rek.SpecAlapBekeres, AlapBekeresek);
    SzovegEdit *EMszMod = szoveg("Megszűnés mód", rek.mszmod, Toltve, 40);

    QGroupBox *alapok = csoport("Távolléti díj, járulék");
    SzamEdit *Etavdij = szam("Távolléti díj mértéke", rek.tavdij, 3);
    QLabel *tavdijSzazalek = melle(Etavdij, "%");
    ValasztoBox *CBj_teny = valaszto("Járulék alap", rek.j_teny, JarulekAlapok);
    SzamEdit *EjarAlap = osszeg({}, rek.j_alap, 2);
    QLabel *jarAlapFt = melle(EjarAlap, "Ft");

    QGroupBox *egyszerusitett = csoport("Egyszerűsített foglalkoztatás esetén");
    QCheckBox *CBaktiv = jelolo("A jogviszony aktív", rek.aktiv);
    QCheckBox *CBkulf_biz =
        jelolo("Egyszerűsített foglalkoztatott személy másik államban biztosított", rek.kulf_biz, 1);

    QGroupBox *kifizetes = csoport("Kifizetés");
    QCheckBox *CBbanktilt = jelolo("Jövedelem bankszámlára utalás tiltása ebben a jogviszonyban", rek.banktilt);
    SzamEdit *EEvesEHO = osszeg("EHO éves max.", rek.EvesEHO, 2);
    QLabel *evesEHOFt = melle(EEvesEHO, "Ft (0=automata)");

    QGroupBox *kedvezmenyek = ujOszlop("Családi kedvezmény, tanulószerződés");
    ValasztoBox *CBcsalkedv = valaszto("Családi kedvezmény", rek.csalkedv, CsaladiKedvezmenyek);
    ValasztoBox *CBtanszerzFajta = valaszto("Tanuló.szerz. fajta", rek.TanSzerzFajta, TanuloszerzodesFajtak);

    QGroupBox *masholFizet = csoport("Máshol fizet járulékot");
    SzovegEdit *EJarFizASZ = szoveg("Adószám", rek.JarFizASZ);
    SzovegEdit *EJarFizNev = szoveg("Név", rek.JarFizNev);

    QGroupBox *ekho = csoport("EKHO, szakképzési hozzájárulás, több foglalkoztató");
    ValasztoBox *CBEKHOhatar =
        valasztoKotes(feliratAlatt("EKHO alá eső jövedelem értékhatára", new ValasztoBox(EKHOhatarok)), rek.EKHOhatar);
    QCheckBox *CBhivsportolo =
        jelolo("Jelölje, ha az EKHO szerinti kifizetés hivatásos sportoló részére történik", rek.Hivsportolo, 1);
    QCheckBox *CBszakkTilt = jelolo("Szakképzési hozzájárulás tiltása ebben a jogviszonyban", rek.SzakkTilt);
    QCheckBox *CBtobbesJV = jelolo("Több foglalkoztatóval létesített létesített jogviszony, \"1112\"", rek.tobbesJV, 1);

    QGroupBox *elsoHazas = csoport("Első házasok kedvezménye");
    ValasztoBox *CBelsohazasfajta = valaszto("Első házas kedv.", rek.ehfajta, ElsoHazasKedvezmenyek);
    SzamEdit *Eelsohazasosszeg = osszeg("Havi ADÓALAP csökk.", rek.ehosszeg);
    QLabel *elsoHazasFt = melle(Eelsohazasosszeg, "Ft");
    SzovegEdit *EEHtarsNev = szoveg("Első házas társ név", rek.EHtarsNev);
    SzovegEdit *EEHtarsAzon = szovegKotes(
        feliratAlatt("Első házas társ adóazon. (megosztás esetén kötelező)", new SzovegEdit(10)), rek.EHtarsazon);
    MaszkEdit *EEHervDat = mezo("Első házas kedv. mikortól érvényes", new MaszkEdit("9999.99.99"));

    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    void betolt() override;
    bool eventFilter(QObject *kinek, QEvent *mi) override;
    void besorol(std::span<const JVtype> vannak) override;

private:
    void jellegValtozas();
    void modValtozas();
    void jarulekAlapValtozas();
    void belepesElhagyasa();
    void kilepesElhagyasa();
    void elsoHazasDatum();

    // The qualification code
    JVtype mutatott() const; // kind and entry date as they stand on the sheet
    void kodKovetes();
    void sorszamUzenet();
    void kodMezoben();
    void kodElteres();

    void tavdijAlapra();
    void ellenoriz();
    // Told when it is stored: whoever is refused, or merges a colleague's change, stores it again.
    QStringList tudnivalok() const;
    void rogzit();

    QString m_belep, m_kilep; // as they were when the focus last left them
    int m_sorszam = 1;        // in the code of a new relationship
    bool m_sorszamKozolve = false;
};

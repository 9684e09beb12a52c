#pragma once
#include "masterdata/ablak/JogviszonyLap.h"
#include "rules/Kodtablak.h"
#include "rules/Torveny.h"

// The sheet of a job of an employment relationship.
class TJVMlapForm : public JogviszonyLap<JVMtype>
{
public:
    TJVMlapForm();

    QGroupBox *ervenyesseg = csoport("Érvényesség");
    QLabel *EJVMssz = mezo("Sorszám", new QLabel);
    MaszkEdit *EErvKezd = datum("Érv.kezd", rek.ervkezd);
    MaszkEdit *EErvVege = datumMelle("Érv.vége", rek.ervvege, rek.ervkezd);

    QGroupBox *munka = csoport("Munkakör");
    ValasztoBox *CBfmod = valaszto("Beosztás", rek.fmod, Beosztasok);
    SzovegEdit *EFEOR = szoveg("FEOR", rek.feor, Toltve);
    QLabel *feorSugo = melle(EFEOR, "F1: választás listából");
    SzovegEdit *EMKor = mezo("Munkakör", new SzovegEdit(70));
    ValasztoBox *CBkorkedv = valaszto("Korkedv.", rek.korkedv, KorkedvezmenyesMunkakorok);
    ValasztoBox *CBvegzIgeny = valaszto("Tevékenység végzéséhez szüks.", rek.vegzigeny, VegzettsegIgenyek);
    SzovegEdit *Emhirsz = szoveg("Munkah.irsz.", rek.mhirsz, Toltve);
    SzovegEdit *Emhnev = szoveg("Munkahely neve", rek.mhnev, Toltve);

    QGroupBox *ido = ujOszlop("Munkaidő, bér");
    ValasztoBox *CBmido = valaszto("Munkaidő", rek.mido, Munkaidok);
    SzamEdit *Emkeret = szam("Munkaidő keret", rek.mkeret);
    QLabel *keretOra = melle(Emkeret, "óra /");
    SzamEdit *Emkido = szam({}, rek.mkido);
    QLabel *keretHo = melle(Emkido, "hó");
    ValasztoBox *CBmkszam = valaszto("Számítás", rek.mkszam, KeretSzamitasok);
    SzamEdit *Emkkezd = szam("Keret melyik hónaptól indul", rek.mkkezd);
    SzamEdit *ENapiOra = legfeljebb(24, szam("Napi óra", rek.napiora, 2));
    SzamEdit *EHora = legfeljebb(7 * 24, mezo("Heti óra", new SzamEdit));
    ValasztoBox *CBbermod = valaszto("Elszámolás módja", rek.bermod, BerElszamolasok);
    SzovegEdit *Ektsghely = szoveg("Költséghely", rek.ktsghely);

    QGroupBox *kedvezmenyek = csoport("Támogatás, kedvezmény");
    QCheckBox *CBTamNFA = jelolo("NFA tám.", rek.tamnfa);
    MaszkEdit *ETamKezd = datumMelle("Kezdete", rek.tamkezd);
    ValasztoBox *CBKIVAkedv = valaszto("KIVA kedv.", rek.kivakedv, KivaKedvezmenyek(MaiTorveny()));
    MaszkEdit *EGYEDkezd = datum("GYED melletti munkavégzés", rek.gyedkezd);
    MaszkEdit *EGYEDvege = datumMelle("-", rek.gyedvege, rek.gyedkezd);
    MaszkEdit *EGYESkezd = datum("GYES melletti munkavégzés", rek.gyeskezd);
    MaszkEdit *EGYESvege = datumMelle("-", rek.gyesvege, rek.gyeskezd);
    MaszkEdit *EFixKezd = datum("Fix időtartamú megbízás", rek.fixkezd);
    MaszkEdit *EFixVege = datumMelle("-", rek.fixvege, rek.fixkezd);

    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;
    QWidget *elsoMezo() override { return EErvKezd; }
    bool bezarhato() override;
    void besorol(std::span<const JVMtype> vannak) override;

private:
    void elszamolasValtozas();
    void munkaidoValtozas();
    void munkaidoElhagyasa();
    void feorValasztas();
    void feorValtozas();
    void feorElhagyasa();
    void munkakorNeve(const FEORtype &foglalkozas);
    void beosztasElhagyasa();
    void hetiOraSzamitas();
    void rogzit();

    JVtype m_jogviszony;       // of the job
    bool m_segedmunka = false; // what the code on the sheet stands for: it needs no qualification
};

#pragma once
#include "store/Katalogus.h"
#include "store/ablak/Lap.h"

// The settings of the company year, with the printer's margins and the search for program updates.
class TAlapBeallForm : public Lap
{
    // Edited here, so that a calculation never meets settings that are not saved.
    CONFIGtype m_beall, m_nyitottBeall;
    NYCONFtype m_nyomtato, m_nyitottNyomtato;

public:
    TAlapBeallForm();

    QGroupBox *adozas = csoport("Adózás, kifizetőhely");
    ValasztoBox *CBadomod = valaszto("Adózás módja", m_beall.adomod, {"Normál", "KIVA - Kisvállalkozói adó"});
    MaszkEdit *EKIVAkezd = datum("KIVA időszak (évben)", m_beall.kivakezd);
    QLabel *kivaKotojel = felirat("-");
    MaszkEdit *EKIVAvege = zaroDatum("", m_beall.kivavege, m_beall.kivakezd);
    QCheckBox *CBkifizetohely = jelolo("TB Kifizetőhely", m_beall.kifizetohely);
    ValasztoBox *CBkifmod =
        valaszto("", m_beall.kifmod, {"Kérem válasszon!", "1 - TB kifizetőhely", "2 - Családtámogatási kif.hely"});
    SzovegEdit *ETEAOR = szoveg("TEÁOR", m_beall.teaor);
    QCheckBox *CBlap0901 = jelolo("ÁNYK M08 09-01 lap kitöltés nullákkal, akkor is, ha üres", m_beall.lap0901);

    QGroupBox *szakkepzes = csoport("Szakképzési hozzájárulás");
    QCheckBox *CBvanszak = jelolo("A cégben kell szakképzési hozzájárulástt számolni", m_beall.vanszak);
    QCheckBox *CBtanulonal_szak = jelolo("Tanulószerződésre is számoljunk szakképzésit", m_beall.tanulonal_szak, 100);
    QCheckBox *CBszakkny = jelolo("Szakképzési hozzájárulás nyomtatása bérszámfejtő lapra", m_beall.szakkny);
    QCheckBox *CBtagNemFizetSz = jelolo("A cég a személyesen közreműködő tagja után nem fizet", m_beall.tagnemfizetsz);
    QLabel *szht = sajatSor(new QLabel("az Szht. 2. § (1) bek. a)-g) pontjában nevesített"));
    QLabel *szak2Cimke = sajatSor(new QLabel("- kis- és középvállalkozásnak minősülő"));
    ValasztoBox *CBszak2 = valaszto("", m_beall.szak2, {"Válasszon!", "Igen", "Nem"});
    ValasztoBox *CBszakkmod =
        valasztoKotes(feliratAlatt("A cég a szakképzésit",
                                   new ValasztoBox({"Pénzben fizeti meg (nem teljesítette) Szht. 6.§ szerint",
                                                    "Teljesítette kizárólag gyakorlati képzéssel Szht 5.§ szerint",
                                                    "Kizárólag tanulószerződéssel teljesítette Szht. 5.§ szerint"})),
                      m_beall.szakkmod);

    QGroupBox *berlap = ujOszlop("Bérszámfejtő lap");
    ValasztoBox *CBmidomod = valaszto("Munkaidő nyomtatás a bérlapra", m_beall.midomod,
                                      {"Napok+órák", "Napokban", "Órákban", "Grafikus tábla"});
    ValasztoBox *CBMKkieso =
        valaszto("\"Nem volt jogv.ban\" munkaidő keretből", m_beall.mkkieso, {"Válasszon!", "külön kiírva", "levonva"});
    QCheckBox *CBcsalkedvftra = jelolo("Családi kedvezmény Ft összeg kiírása is a bérlapon", m_beall.csalkedvftra);
    QCheckBox *CBbesor = jelolo("Besorolási bér nyomtatása bérszámfejtő lapra", m_beall.besor);
    QCheckBox *CBunnepKiiras = jelolo("Ünnepnapon végzett munkáért járó bér kiírás tiltása", m_beall.unnepkiiras);
    QCheckBox *CBeves = jelolo("Éves összesítő adatok nyomtatása bérszámfejtő lapra", m_beall.eves);
    QCheckBox *CBnetto = jelolo("Nettó számított bér nyomtatása számfejtésre", m_beall.netto);
    QCheckBox *CBcafszja = jelolo("Cafeteria SZJA nyomtatás bérszámfejtő lapra", m_beall.cafszja);
    QCheckBox *CBhelyNyomt = jelolo("Munkahely nyomtatása bérlapra és aláíró ívre", m_beall.helynyomt);
    QCheckBox *CBmkTaj = jelolo("Munkaidő keret tájékoztató tiltása a bérlapon", m_beall.mktaj);
    QCheckBox *CBtenylegesSzocho = jelolo("Tényleges fizetendő szocadó nyomtatása a bérlapra", m_beall.tenylegesszocho);
    QCheckBox *CBkulszolgegyben =
        jelolo("Külszolgálat/kiküldetés a normál bérrel kerül kifizetésre", m_beall.kulszolgegyben);
    QCheckBox *CBtanmido = jelolo("Tanuló szerződéseseknél munkaidő nyomtatás bérlapra", m_beall.tanmido);
    QCheckBox *CBmegb_ido = jelolo("Hónapon belüli megbízásos számfejtésre\nidőszak nyomtatása (bérszámfejtő lapra\n"
                                   "érvényessgé kezdete-vége)",
                                   m_beall.megb_ido, 1);
    QCheckBox *CBalairtilt = jelolo("Bérlapon aláírás teljes tiltása", m_beall.alairtilt, 1);

    QGroupBox *egyeb = ujOszlop("Kilépő papírok, egyéb");
    ValasztoBox *CBkif_nev =
        valaszto("Kilépő papírokon", m_beall.kif_nev, {"Kifizető/munkáltató nyomtatása", "Megadott cégnév nyomtatás"});
    SzovegEdit *ECegnev = feliratAlatt("Megjelenítendő cégnév", new SzovegEdit(41));
    ValasztoBox *CBspecbeall =
        valaszto("Speciális beállítás", m_beall.specbeall, {"Normál működés", "Kombinált óra és telj. bér"});
    ValasztoBox *CBfizunmod =
        mezo("Fizetett ünnep", new ValasztoBox({"Havi díjasnál nem bont (normál)", "Havi díjasnál is bontsa meg!"}));

    QGroupBox *nyomtatas = csoport("Nyomtatás, frissítés");
    SzamEdit *EBalMargo = szam("Bal margó", m_nyomtato.balmargo);
    SzamEdit *EFentMargo = szam("Fent sor", m_nyomtato.fentmargo);
    SzamEdit *EMaxsor = szam("Nyomtatható sorok", m_nyomtato.maxsor);
    SzovegEdit *EPDFnyomt = szovegKotes(feliratAlatt("PDF nyomtató neve", new SzovegEdit(41)), m_beall.pdfnyomt);
    QPushButton *PDFnyomtGomb = sajatSor(new QPushButton("PDF nyomtató választás"));
    QLabel *varakozas = sajatSor(new QLabel("PDF nyomtatás után vár."));
    SzamEdit *EPDFvarakozik = szam("", m_beall.pdfvarakozik);
    QLabel *masodperc = felirat("s");
    QCheckBox *CBintFriss = sajatSor(new QCheckBox("Automatikus frissítés keresés Interneten"));

    QGroupBox *szocho = ujOszlopsor("Szociális hozzájárulás"); // its texts are wider than a column
    ValasztoBox *CBbsz44 =
        valaszto("Új szoc.ho. kedvezmények (44xx)", m_beall.bsz44,
                 {"Kérem válasszon", "A kedvezmény alapjába beletartozik a betegszabadság (teljes bruttó)",
                  "Kedvezmény számítási alapba ne számolja bele a betegszabadságot"});

    QPushButton *RogzitesGomb = gomb("Rögzítés", [this] { rogzit(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    void betolt() override;

private:
    void fuggok(); // what other choices enable or colour
    void kivaEllenorzes(MaszkEdit *mezo, const QString &helyes);
    bool kulonUnnepLett() const; // the paid holiday shall stand apart from now on
    void rogzit();
};

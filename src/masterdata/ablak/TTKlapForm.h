#pragma once
#include "masterdata/ablak/KedvezmenyezettLap.h"
#include "rules/Kodtablak.h"
#include "store/Katalogus.h"

class TTKlapForm : public KedvezmenyezettLap<TKtype>
{
public:
    TTKlapForm();

    QLabel *figyelmeztetes =
        felsoMezo(new QLabel("Kérjük, hogy kitöltés előtt olvassa el a kézikönyv vonatkozó fejezetét!"));
    QGroupBox *letiltas = csoport("Letiltás");
    QCheckBox *CBaktiv = jelolo("Aktív (kell vonni a jövedelmekből) felfüggesztéshez vegye ki a pipát", rek.aktiv);
    MaszkEdit *EKelte = datum("Kelte", rek.kelte);
    SzovegEdit *Ehatsz = szoveg("Határozat száma", rek.hatsz, Toltve);
    SzamEdit *Eossz = osszeg("Teljes összeg", rek.ossz, 2);
    QLabel *osszFt = felirat("Ft");
    SzamEdit *EHmin = osszeg("Havi minimum", rek.hmin, 2);
    QLabel *hminFt = felirat("Ft");
    SzamEdit *EHszaz = legfeljebb(100, szam("Havi levonás", rek.hszaz, 2));
    QLabel *szazalek = felirat("%");
    ValasztoBox *CBfajta = valaszto("Letiltás jelleg", rek.fajta, LetiltasFajtak);
    SzamEdit *Ehatra = osszeg("Még hátravan", rek.hatra, 2);
    QLabel *hatraMagyarazat = felirat("Ft (a teljes összegből még ennyivel tartozik)");
    QGroupBox *kedvezmenyezettje = ujOszlop("Kedvezményezett");
    KedvezmenyezettMezok kedv = kedvezmenyezett();
    SzovegEdit *EMegj = szoveg("Hat.kiadója/megjegyzés", rek.megj, Toltve);
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    void betolt() override;
    void besorol(std::span<const TKtype> vannak) override;

private:
    void hatraKovetese();
    void tartozasEllenorzes();
    void rogzit();
    void hatszEllenorzes(const QString &hatsz, std::span<const TKtype> vannak);

    bool m_hatraBeirt = false;
};

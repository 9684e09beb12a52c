#pragma once
#include "payslips/ablak/HonapReszeAblak.h"

// The choices of the documents that list the payrolls of a month.
class TBJform : public HonapReszeAblak<BerjegyzekValogatas>
{
public:
    enum Lista { Berjegyzek, AlairoIv, Cimletjegyzek };

    TBJform();
    bool megnyit(Lista melyik);

    ValasztoBox *CBHonap = honap("Hónap", valasztas.honap);
    SzovegEdit *EMHirsz = nagybetus("Munkahely irányító szám", valasztas.irsz);
    // None of these documents is divided by work number.
    QCheckBox *CBosszMSZ = sajatSor(new QCheckBox("Összes munkaszámra, bontva"));
    SzovegEdit *Emunkaszam = mezo("Legyűjtendő munkaszám", new SzovegEdit(8, true));
    QCheckBox *CBegyszFogl = egyszerusitett();
    MaszkEdit *EefTol = elsoNap();
    MaszkEdit *EefIg = utolsoNap();
    QCheckBox *CBkilepettis = jelolo("Kilépett dolgozókat is kérem", valasztas.kilepettis);
    QCheckBox *CBreszletes = jelolo("Munkáltatói fizetendők részletesen", valasztas.reszletes);
    ValasztoBox *CBfmod = valaszto("Beosztás", valasztas.fmod, {"Minden dolgozó", "Csak fizikai", "Csak szellemi"});
    ValasztoBox *CBjelleg = valaszto("Jelleg", valasztas.jelleg, {"Minden dolgozó", "Nem EV", "Egyéni vállalkozó"});
    ValasztoBox *CBber = ber();
    MaszkEdit *ENyomtDatum = datum("Nyomtatás dátuma", valasztas.datum);

protected:
    void feladat() override;

private:
    Lista m_melyik = Berjegyzek;
};

// The same for the payments of one day; they ask for that day only.
void HetiAlairoIv();
void HetiCimletjegyzek();

#pragma once
#include "payslips/Valogatas.h"
#include "store/ablak/FeladatAblak.h"

// The choices of the documents that list the payrolls of a month.
class TBJform : public FeladatAblak<BerjegyzekValogatas>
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
    QCheckBox *CBegyszFogl = jelolo("Egyszerűsített foglalkoztatást is", valasztas.egyszerusitett);
    QCheckBox *CBkilepettis = jelolo("Kilépett dolgozókat is kérem", valasztas.kilepettis);
    QCheckBox *CBreszletes = jelolo("Munkáltatói fizetendők részletesen", valasztas.reszletes);
    ValasztoBox *CBfmod = valaszto("Beosztás", valasztas.fmod, {"Minden dolgozó", "Csak fizikai", "Csak szellemi"});
    ValasztoBox *CBjelleg = valaszto("Jelleg", valasztas.jelleg, {"Minden dolgozó", "Nem EV", "Egyéni vállalkozó"});
    ValasztoBox *CBber = valaszto("Bér", valasztas.ber, {"Minden", "Normál havi", "Egyedi"});
    MaszkEdit *ENyomtDatum = datum("Nyomtatás dátuma", valasztas.datum);

protected:
    void feladat() override;

private:
    Lista m_melyik = Berjegyzek;
};

// The same for the payments of one day; they ask for that day only.
void HetiAlairoIv();
void HetiCimletjegyzek();

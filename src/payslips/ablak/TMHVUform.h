#pragma once
#include "payslips/MitHovaUtaljak.h"
#include "store/ablak/FeladatAblak.h"

class TMHVUform : public FeladatAblak<MitHovaUtaljakValasztas>
{
public:
    TMHVUform();

    ValasztoBox *CBHonap = honap("Hónap", valasztas.honap);
    SzovegEdit *EMHirsz = nagybetus("Munkahely irányító szám", valasztas.irsz);
    QCheckBox *CBkilepettis = jelolo("Kilépett dolgozók bank utalásai is", valasztas.kilepettis);
    QCheckBox *CBhokozi = jelolo("Egyedi számfejtések bank utalásai is", valasztas.hokozi);
    QCheckBox *CBcsakLakossag = jelolo("Csak lakossági utalások listája", valasztas.csaklakossag);
    QCheckBox *CBezerft = jelolo("Állami utalások ezer Ft-ra (+/-1eFt)", valasztas.ezerft);
    QCheckBox *CBosszMSZ = jelolo("Összes munkaszámra, bontva", valasztas.osszmsz);
    SzovegEdit *Emunkaszam = nagybetus("Legyűjtendő munkaszám", valasztas.munkaszam);

protected:
    void feladat() override;

private:
    void ezerFtAllitas();
};

#pragma once
#include "payslips/MitHovaUtaljak.h"
#include "store/ablak/FeladatAblak.h"

class TMHVUform : public FeladatAblak<MitHovaUtaljakValasztas>
{
public:
    TMHVUform();
    // `ellenorzes` offers a check of the month first; false when the clerk wants to mend what it found.
    void megnyit(std::function<bool(const HonapTartomany &)> ellenorzes = [](auto &) { return true; });

    ValasztoBox *CBHonap = honap("Hónap", valasztas.honap);
    SzovegEdit *EMHirsz = nagybetus("Munkahely irányító szám", valasztas.irsz);
    QCheckBox *CBkilepettis = jelolo("Kilépett dolgozók bank utalásai is", valasztas.kilepettis);
    QCheckBox *CBhokozi = jelolo("Egyedi számfejtések bank utalásai is", valasztas.hokozi);
    QCheckBox *CBcsakLakossag = jelolo("Csak lakossági utalások listája", valasztas.csaklakossag);
    QCheckBox *CBezerft = jelolo("Állami utalások ezer Ft-ra (+/-1eFt)", valasztas.ezerft);
    QCheckBox *CBosszMSZ = jelolo("Összes munkaszámra, bontva", valasztas.osszmsz);
    SzovegEdit *Emunkaszam = nagybetus("Legyűjtendő munkaszám", valasztas.munkaszam);

protected:
    void betolt() override;
    void feladat() override;

private:
    void ezerFtAllitas();

    std::function<bool(const HonapTartomany &)> m_ellenorzes;
};

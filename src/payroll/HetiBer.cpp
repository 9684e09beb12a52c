#include "payroll/HetiBer.h"
#include "masterdata/HaviAdatok.h"
#include "payroll/Tarolas.h"
#include "platform/EgyuttIras.h"
#include "rules/Torveny.h"
#include "store/Datumok.h"
#include "store/HonapAdatok.h"
#include "store/Szamok.h"

HetiVonasok HetiVonas(const HBtype &ber)
{
    if (!ber.teljes)
        return {};
    const Torveny &torveny = TorvenyEkkor(ber.honap());
    const auto szazalek = [&](double szaz) { return Kerekites(0, ber.elszam * szaz / 100); };
    return {.szja = szazalek(torveny.Szja),
            .nyugdij = szazalek(torveny.Nyugdijjarulek),
            .egbizt = szazalek(torveny.egbizt()),
            .munkaero = szazalek(torveny.MunkaeropiaciJarulek)};
}

std::optional<BJtype> LekesettSzamfejtes(const JVtype &jogviszony, int honap)
{
    const HonapAdatok adatok(honap);
    std::optional<BJtype> utolso;
    for (const JVMtype &munkakor : JVMfile.helyi().rekordok())
        if (Osszetartoznak(munkakor, jogviszony) && Idoszak(honap).erinti(munkakor.ervkezd, munkakor.ervvege)) {
            const BJtype *fej = NormalSzamfejtes(adatok, munkakor);
            if (!fej)
                return {};
            utolso = *fej;
        }
    return utolso;
}

void HetiBerTarolas(HBtype &ber, const std::function<void(const HBtype &tarolt)> &ellenoriz)
{
    const auto fajl = HBfile.munka();
    if (ber.sorszam == 0) {
        egyuttIr(HelyMappa(Hely::Ceg), [&] {
            NemToroltekEllenorzes(JVfile, ber);
            fajl.hozzafuzSorszammal(ber);
        });
        return;
    }
    const auto osszegek = [](const HBtype &b) { return std::tie(b.datum, b.elszam, b.levonas, b.utalva); };
    const bool megvan = fajl.valtoztatElso([&](const HBtype &b) { return b.kulcs() == ber.kulcs(); },
                                           [&](HBtype &tarolt) {
                                               ellenoriz(tarolt);
                                               if (tarolt.rendezve != 0 && osszegek(tarolt) != osszegek(ber))
                                                   throw Elutasitas("Ezt a kifizetést közben elszámolta egy havi "
                                                                    "számfejtés, ezért már nem módosítható!");
                                               ber.rendezve = tarolt.rendezve;
                                               ber.rendezdat = tarolt.rendezdat;
                                               tarolt = ber;
                                           });
    if (!megvan)
        throw Elutasitas("HIBA! Nem tudtam visszaírni a módosítást! Jelezze a forgalamazónak!");
}

void HetiBerTorles(const HBtype &ber)
{
    HBfile.munka().torolMind([&](const HBtype &b) {
        if (b.kulcs() != ber.kulcs())
            return false;
        if (b.rendezve != 0)
            throw Elutasitas("Nem törölhető, mert már figyelembe lett véve egy számfejtésnél!");
        return true;
    });
}

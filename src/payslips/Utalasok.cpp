#include "payslips/Utalasok.h"
#include "rules/Szabalyok.h"
#include "store/Datumok.h"
#include "store/Szamok.h"

#include <map>

namespace
{
// An account, with what of its fixed amount the month has left.
struct Szamla {
    const DBtype *rekord;
    double fix;
};

std::vector<double> felosztas(std::span<const Szamla> szamlak, const KozosNetto &netto)
{
    const double mibol = std::max(netto.oszthato(), 0.0);
    double maradt = mibol;
    std::vector<double> osszegek;
    for (const auto &[szamla, fix] : szamlak) {
        const double kell = szamla->szaz != 0 ? Kerekites(0, mibol * szamla->szaz / 100) : fix;
        maradt -= osszegek.emplace_back(std::clamp(kell, 0.0, maradt));
    }
    return osszegek;
}
} // namespace

void KozosNetto::hozzaad(const BJtype &fej, const JVtype &jogviszony, double kulon)
{
    const double netto = Kifizetendo(fej);
    kifizetendo += netto;
    kulonFizetve += kulon;
    if (!VallalkozoE(jogviszony))
        return;
    if (fej.brutto == 0 && fej.kifizj != 0)
        vanOsztalek = true;
    else {
        tobbi += netto - kulon;
        tobbiLegalabb += fej.brutto < 0 ? netto - kulon : -fej.egyeble;
    }
}

double KozosNetto::elengedve() const
{
    return vanOsztalek ? std::max(tobbiLegalabb - tobbi, 0.0) : 0;
}

double KozosNetto::oszthato() const
{
    return Kerekites(0, kifizetendo + elengedve()) - Kerekites(0, kulonFizetve);
}

std::vector<Utalas> Utalasok(const BJtype &fej, double kulonFizetve, const JVtype &jogviszony, const HonapAdatok &honap,
                             const TorzsAdatok &torzs)
{
    if (jogviszony.banktilt)
        return {};
    const Idoszak ho(honap.honap);
    std::vector<Szamla> szamlak;
    for (const DBtype &szamla : torzs.bankszamlak(jogviszony))
        if (ho.erinti(szamla.kezd, szamla.vege))
            szamlak.push_back({&szamla, Kerekites(0, szamla.fixft)});

    // The person's other payrolls that come first: those of relationships before this one, and the earlier ones of
    // this.
    std::map<Integer, KozosNetto> korabbiak;
    for (const BJtype *masik : honap.fejek.index()[jogviszony.ssz]) {
        const bool itt = masik->jvssz == jogviszony.jvssz;
        const bool korabbi = itt ? masik->hanyadik < fej.hanyadik || fej.hanyadik == 0 // one that is not saved yet
                                 : masik->jvssz < jogviszony.jvssz;
        const JVtype *jv = korabbi ? torzs.jogviszonyok.elso(*masik) : nullptr;
        if (jv && !jv->banktilt)
            korabbiak[masik->jvssz].hozzaad(*masik, *jv, NettonKivuliek(honap.tetelek(*masik)).kulonFizetve);
    }
    KozosNetto netto = std::exchange(korabbiak[jogviszony.jvssz], {});
    for (const auto &[jvssz, masutt] : korabbiak) {
        const std::vector<double> elment = felosztas(szamlak, masutt);
        for (std::size_t i = 0; i < szamlak.size(); ++i)
            szamlak[i].fix -= elment[i];
    }

    const std::vector<double> eddig = felosztas(szamlak, netto);
    netto.hozzaad(fej, jogviszony, kulonFizetve);
    const std::vector<double> ezzel = felosztas(szamlak, netto);
    std::vector<Utalas> utalasok;
    for (std::size_t i = 0; i < szamlak.size(); ++i)
        utalasok.push_back({*szamlak[i].rekord, ezzel[i] - eddig[i]});
    return utalasok;
}

bool KesobbiSzamlara(const BJtype &fej, const HonapAdatok &honap, const TorzsAdatok &torzs)
{
    const JVtype *jogviszony = torzs.jogviszonyok.elso(fej);
    if (!jogviszony || jogviszony->banktilt || Kifizetendo(fej) <= 0)
        return false;
    const Idoszak ho(honap.honap);
    bool kesobb = false;
    for (const DBtype &szamla : torzs.bankszamlak(fej)) {
        if (ho.erinti(szamla.kezd, szamla.vege))
            return false;
        kesobb = kesobb || szamla.kezd.szoveg() > HonapVege(honap.honap);
    }
    return kesobb;
}

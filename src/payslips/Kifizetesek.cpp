#include "payslips/Kifizetesek.h"

#include "platform/Haladas.h"
#include "rules/BerOsszegek.h"
#include "rules/Keresesek.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

#include <map>

namespace
{
DOLGtype dolgozoja(const TorzsAdatok &torzs, Integer ssz)
{
    const DOLGtype *dolgozo = torzs.dolgozok.elso(ssz);
    return dolgozo ? *dolgozo : DOLGtype();
}
} // namespace

Kifizetes KifizetesSzamitas(const BJtype &fej, const JVtype &jogviszony, const HonapAdatok &honap,
                            const TorzsAdatok &torzs)
{
    Kifizetes k{NettonKivuliek(honap.tetelek(fej))};
    k.netto = Kifizetendo(fej) - k.kulonFizetve;
    for (const Utalas &utalas : Utalasok(fej, k.kulonFizetve, jogviszony, honap, torzs))
        k.utalas += utalas.osszeg;
    return k;
}

int KifizetesiLista::fejlec(Nyomtatas &ny, const QString &cim) const
{
    ny.LapFejlec();
    ny.sor(VastagBe + Kozepre(cim + idoszak, 80) + VastagKi);
    ny.sor(Kozepre("Dátum : " + datum, 80));
    if (alcim.isEmpty())
        return 0;
    ny.sor(VastagBe + Kozepre(alcim, 80) + VastagKi);
    return 1;
}

KifizetesiLista HaviKifizetesek(const BerjegyzekValogatas &valogatas)
{
    const HonapAdatok honap(valogatas.honap);
    const TorzsAdatok torzs;
    KifizetesiLista lista{" " + valogatas.idoszak(), valogatas.datum, valogatas.alcim(), !honap.fejek().empty(), {}};
    struct Jogviszony {
        KozosNetto netto;
        std::vector<std::size_t> sorai;
    };
    std::map<std::pair<Integer, Integer>, Jogviszony> jogviszonyonkent;
    for (const BJtype &fej : haladva(honap.fejek())) {
        const JVtype *jogviszony = torzs.jogviszonyok.elso(fej);
        if (!jogviszony)
            continue;
        const JVMtype munkakor = HonapMunkakore(*jogviszony, HonapVege(valogatas.honap), torzs.munkakorok);
        if (!valogatas.megfelel(fej, *jogviszony, munkakor))
            continue;
        const Kifizetes k = KifizetesSzamitas(fej, *jogviszony, honap, torzs);
        auto &[netto, sorai] = jogviszonyonkent[{fej.ssz, fej.jvssz}];
        netto.hozzaad(fej, *jogviszony, k.kulonFizetve);
        sorai.push_back(lista.sorok.size());
        lista.sorok.push_back({dolgozoja(torzs, fej.ssz), munkakor, k.jarandosag(), k.penztar()});
    }
    for (const auto &[kulcs, jogviszony] : jogviszonyonkent) {
        const auto &[netto, sorai] = jogviszony;
        lista.sorok[sorai.front()].penztar += netto.elengedve();
        Beszamitas(sorai | std::views::transform([&](std::size_t i) -> double & { return lista.sorok[i].penztar; }));
    }
    return lista;
}

KifizetesiLista HetiKifizetesek(const HetiKifizetes &melyik)
{
    const TorzsAdatok torzs;
    const auto berek = HBfile.helyi().rekordok();
    KifizetesiLista lista{"", melyik.datum, IranyitoszamAlcim(melyik.irsz), !berek.empty(), {}};
    for (const HBtype &ber : haladva(berek)) {
        const JVtype *jogviszony = ber.datum == melyik.datum ? torzs.jogviszonyok.elso(ber) : nullptr;
        if (!jogviszony)
            continue;
        const JVMtype munkakor = HonapMunkakore(*jogviszony, ber.datum, torzs.munkakorok);
        if (munkakor.mhirsz.kezdodik(melyik.irsz))
            lista.sorok.push_back({dolgozoja(torzs, ber.ssz), munkakor, ber.kifizetve(), HetiPenztar(ber)});
    }
    return lista;
}

#include "payslips/HaviUtalasok.h"

#include "payroll/Egyszerusitett.h"
#include "payroll/JogviszonyLista.h"
#include "payroll/LetiltasKonyveles.h"
#include "payslips/Utalasok.h"
#include "platform/Kerdes.h"
#include "rules/Keresesek.h"
#include "store/Szamok.h"

QString HaviUtalasok::dolgozoNeve(Integer ssz) const
{
    const DOLGtype *dolgozo = torzs.dolgozok.elso(ssz);
    if (!dolgozo)
        uzenet(NINCS_DOLGOZO);
    return dolgozo ? DolgozoNeve(*dolgozo) : "";
}

// Old movements do not know their relationship.
TKMtype HaviUtalasok::jogviszonnyal(const TKMtype &mozgas) const
{
    TKMtype kie = mozgas;
    if (kie.jvssz == 0)
        if (const JVtype *jogviszony = torzs.jogviszonyok.elso(mozgas.ssz))
            kie.jvssz = jogviszony->jvssz;
    return kie;
}

BJtype HaviUtalasok::levono(const TKMtype &mozgas) const
{
    const BJtype *fej = honap.fejek.elso(jogviszonnyal(mozgas));
    return fej ? *fej : BJtype();
}

std::vector<TKBtype> HaviUtalasok::letiltas(const TKMtype &mozgas, const Szukites &szukites) const
{
    if (mozgas.osszeg == 0)
        return {};
    const TKMtype kie = jogviszonnyal(mozgas);
    const BJtype *fej = honap.fejek.elso(kie); // its job is the one that pays
    if (!(fej ? szukites.munkahelye(torzs, *fej) : szukites.munkahelye(torzs, kie)))
        return {};

    const double resz = szukites.resz(honap, kie);
    std::vector<TKBtype> utalasok;
    const auto felvesz = [&](TKBtype kinek) {
        kinek.szamolt = Kerekites(0, resz * kinek.szamolt);
        if (kinek.szamolt != 0)
            utalasok.push_back(kinek);
    };
    const auto ugyanaz = [&](const auto &r) { return r.hatsz == mozgas.hatsz; };
    auto reszek = m_reszek(mozgas) | std::views::filter([&](const TKBtype &r) {
                      return ugyanaz(r) && r.ev == mozgas.ev && r.ho == mozgas.ho;
                  });
    if (reszek.begin() == reszek.end()) {
        TKtype letiltas;
        letiltas.ssz = mozgas.ssz;
        letiltas.hatsz = mozgas.hatsz;
        for (const TKtype &l : m_letiltasok(mozgas) | std::views::filter(ugyanaz) | std::views::take(1))
            letiltas = l;
        felvesz(SajatResz(letiltas, mozgas.osszeg));
        return utalasok;
    }
    // The parts stand for all movements of the order in this payroll.
    for (const TKMtype &elso : honap.levonasok(mozgas))
        if (ugyanaz(elso) && elso.osszeg != 0) {
            if (&elso == &mozgas)
                std::ranges::for_each(reszek, felvesz);
            break;
        }
    return utalasok;
}

std::vector<DUtype> HaviUtalasok::lakossagi(const BJtype &fej, const BerjegyzekValogatas &valogatas,
                                            const Szukites &szukites) const
{
    const JVtype *jogviszony = torzs.jogviszonyok.elso(fej);
    const JVMtype *tarolt = torzs.munkakorok.elso(fej);
    const JVMtype munkakor = tarolt ? *tarolt : JVMtype();
    if (!jogviszony || !valogatas.megfelel(fej, *jogviszony, munkakor))
        return {};
    std::vector<std::vector<Utalas>> szamfejtesenkent; // those of the relationship
    std::size_t ez = 0;
    for (const BJtype &masik : honap.fejek(*jogviszony)) {
        if (&masik == &fej)
            ez = szamfejtesenkent.size();
        szamfejtesenkent.push_back(
            Utalasok(masik, NettonKivuliek(honap.tetelek(masik)).kulonFizetve, *jogviszony, honap, torzs));
    }

    DUtype utalas;
    utalas.ssz = fej.ssz;
    utalas.jvssz = fej.jvssz;
    utalas.nev = FixSzelesseg(dolgozoNeve(fej.ssz), 40);
    utalas.munkakor = FixSzelesseg(MunkakorVagyNapok(honap.honap, fej, munkakor), 20);
    utalas.egyedi = fej.modszer != Modszer::Normal;
    const double resz = szukites.resz(honap, fej);
    std::vector<DUtype> utalasok;
    for (std::size_t i = 0; i < szamfejtesenkent[ez].size(); ++i) {
        Beszamitas(szamfejtesenkent |
                   std::views::transform([i](std::vector<Utalas> &u) -> double & { return u[i].osszeg; }));
        const Utalas &szamlara = szamfejtesenkent[ez][i];
        utalas.osszeg = Kerekites(0, resz * szamlara.osszeg);
        utalas.szamlaszam = Szamlaszam(szamlara.szamla.szla, szamlara.szamla.iban);
        if (utalas.osszeg != 0)
            utalasok.push_back(utalas);
    }
    return utalasok;
}

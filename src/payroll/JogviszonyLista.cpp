#include "payroll/JogviszonyLista.h"

#include "platform/Kerdes.h"
#include "rules/Keresesek.h"
#include "rules/Kodtablak.h"
#include "rules/Szabalyok.h"
#include "store/Datumok.h"

namespace
{
template <class T, class Kulcs> std::optional<T> kereses(const Allomany<T> &allomany, const Kulcs &kulcs)
{
    const auto rekordok = allomany.helyi().rekordok();
    const auto hol = std::ranges::find_if(rekordok, [&](const T &r) { return r.kulcs() == kulcs; });
    return hol == rekordok.end() ? std::nullopt : std::optional(*hol);
}

// The list shows the jobs as the relationship limits them; the file keeps what was entered.
JVMtype kilepesig(JVMtype munkakor, const JVtype &jogviszony)
{
    if (!UresDatumE(jogviszony.kilep) && (UresDatumE(munkakor.ervvege) || munkakor.ervvege > jogviszony.kilep))
        munkakor.ervvege = jogviszony.kilep;
    return munkakor;
}

QString munkakorSor(const JogviszonySor &s, const QString &jelleg)
{
    const JVMtype &m = s.munkakor;
    return QStringList{BalraToltes(m.ssz, 5),
                       BalraToltes(m.jvssz, 2),
                       BalraToltes(m.JVMssz, 3),
                       FixSzelesseg(DolgozoNeve(s.dolgozo), 30),
                       JobbraToltes(m.feor, 8),
                       FixSzelesseg(m.munkakor, 20),
                       m.ervkezd,
                       m.ervvege,
                       FixSzelesseg(jelleg, 40)}
        .join(' ');
}
} // namespace

std::optional<JogviszonySor> JogviszonySor::frissen() const
{
    const auto jv = kereses(JVfile, jogviszony.kulcs());
    const auto m = kereses(JVMfile, munkakor.kulcs());
    if (!jv || !m)
        return {};
    const auto d = kereses(DOLGfile, std::tie(jogviszony.ssz));
    return JogviszonySor{d.value_or(DOLGtype()), *jv, *m, szoveg, jelolt};
}

std::vector<JogviszonySor> JogviszonyLista(int honap, const JogviszonyListaFajta &fajta)
{
    const Idoszak ho(honap);
    const QString nap = honap == 0 ? EvUtolsoNapja() : HonapSzoveg(honap);
    const Tabla<DOLGtype> dolgozok(DOLGfile);
    const Tabla<JVtype> jogviszonyok(JVfile);
    const Tabla<JVMtype> munkakorok(JVMfile);

    std::vector<JogviszonySor> sorok;
    sorok.reserve(munkakorok().size());
    for (const JVtype &jv : jogviszonyok()) {
        const bool ervenyes = honap == 0 || ((jv.aktiv || fajta.inaktiv) && ho.erinti(jv.*fajta.kezd, jv.*fajta.vege));
        if (!ervenyes || !fajta.kell(jv))
            continue;
        const DOLGtype *dolgozo = dolgozok.elso(jv.ssz);
        if (!dolgozo)
            uzenet(fajta.nincsDolgozo(jv));
        const auto felvesz = [&](const JVMtype &munkakor, const QString &munkakorSzama) {
            JogviszonySor &uj = sorok.emplace_back(dolgozo ? *dolgozo : DOLGtype(), jv, munkakor);
            uj.szoveg = fajta.szoveg(uj) + munkakorSzama + QString(" [%1]").arg(&jv - jogviszonyok().data());
            uj.jelolt = fajta.jelolt(uj);
        };
        if (!fajta.munkakoronkent) {
            felvesz(HonapMunkakore(jv, nap, munkakorok), {});
            continue;
        }
        for (const JVMtype *m : munkakorok.index()[jv.ssz]) {
            const JVMtype munkakor = kilepesig(*m, jv);
            if ((jv.jvssz == 0 || m->jvssz == jv.jvssz) && ho.erinti(munkakor.ervkezd, munkakor.ervvege))
                felvesz(munkakor, QString(" {%1}").arg(m - munkakorok().data()));
        }
    }
    return sorok;
}

std::vector<JogviszonySor> DolgozoLista()
{
    std::vector<JogviszonySor> dolgozok;
    for (const DOLGtype &d : DOLGfile.helyi().rekordok()) {
        JVtype mind;
        mind.ssz = d.ssz;
        dolgozok.push_back({d,
                            mind,
                            {},
                            BalraToltes(d.ssz, 4) + "    " + FixSzelesseg(DolgozoNeve(d), 78) +
                                QString("  [%1]").arg(dolgozok.size())});
    }
    return dolgozok;
}

std::vector<JogviszonySor> JogviszonyokFrissen(std::span<const JogviszonySor *const> sorok, const QString &datum)
{
    const TorzsAdatok torzs;
    std::vector<JogviszonySor> frissek;
    for (const JogviszonySor *s : sorok) {
        const DOLGtype *dolgozo = torzs.dolgozok.elso(s->jogviszony);
        if (!dolgozo)
            continue;
        const auto felvesz = [&](const JVtype &jv) {
            frissek.push_back({*dolgozo, jv, HonapMunkakore(jv, datum, torzs.munkakorok), s->szoveg});
        };
        if (s->jogviszony.jvssz == 0)
            felvesz(s->jogviszony);
        else
            for (const JVtype &jv : torzs.jogviszonyok(s->jogviszony))
                felvesz(jv);
    }
    return frissek;
}

std::vector<JogviszonySor> BerszamfejtesLista(int honap)
{
    return JogviszonyLista(honap,
                           {.szoveg =
                                [](const JogviszonySor &s) {
                                    const bool egyszerusitett = EgyszerusitettE(s.jogviszony);
                                    return munkakorSor(s, egyszerusitett ? "EFO adóaz.:" + s.dolgozo.adoazon
                                                                         : JogviszonyRovidNev(s.jogviszony.jelleg));
                                },
                            .kezd = &JVtype::JVkezd,
                            .vege = &JVtype::JVvege,
                            .munkakoronkent = true,
                            .nincsDolgozo =
                                [](const JVtype &jv) {
                                    return QString("Súlyos hiba! Nem találom a dolgozó alap adatait(Kód: %1 jogv: %2)! "
                                                   "Hívja az ügyfélszolgálatot!")
                                        .arg(jv.ssz)
                                        .arg(jv.jvssz);
                                }});
}

std::vector<JogviszonySor> SzamfejtettekListaja(int honap)
{
    const HonapAdatok ho(honap);
    return JogviszonyLista(
        honap,
        {.szoveg = [](const JogviszonySor &s) { return munkakorSor(s, JogviszonyRovidNev(s.jogviszony.jelleg)); },
         .jelolt = [&](const JogviszonySor &s) { return ho.fejek.elso(s.jogviszony) != nullptr; },
         .munkakoronkent = true});
}

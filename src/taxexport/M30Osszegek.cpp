#include "taxexport/M30Osszegek.h"

#include "masterdata/Adattablak.h"
#include "payroll/Egyszerusitett.h"
#include "platform/Kerdes.h"
#include "rules/BerOsszegek.h"
#include "rules/Keresesek.h"
#include "store/Datumok.h"
#include "store/Hozzaferes.h"
#include "store/Szamok.h"

namespace
{
using enum EvesSorok::Oszlop;

class Gyujto
{
public:
    Gyujto(const M30Adatok &adatok, const ExportDolgozo &dolgozo, const ExportValasztas &valasztas)
        : m_adatok(adatok), m_dolgozo(dolgozo.dolgozo), m_sorok(dolgozo.sorok), m_valasztas(valasztas)
    {
    }
    M30Osszegek osszegek()
    {
        for (const ADATtype &hozott : m_adatok.hozottak(m_dolgozo))
            if (hozott.jvssz == 0 || jelolt(hozott.jvssz))
                m_m30.hozott(hozott, m_adatok.torzs.jogviszonyok);
        for (const HonapAdatok &honap : m_adatok.honapok)
            for (const BJtype &fej : honap.fejek(m_dolgozo))
                if (fej.efjell != EFJelleg::Nincs ? !m_valasztas.egyszerusitettNelkul : jelolt(fej.jvssz))
                    szamfejtes(honap, fej);
        mentesites();
        m_m30.osszesites();
        return std::move(m_m30);
    }

private:
    bool jelolt(Integer jvssz) const
    {
        return std::ranges::any_of(
            m_sorok, [&](const JogviszonySor *s) { return s->jogviszony.jvssz == 0 || s->jogviszony.jvssz == jvssz; });
    }
    QString nev() const { return DolgozoNeve(m_dolgozo); }

    void szamfejtes(const HonapAdatok &honap, const BJtype &fej);
    void egyszerusitett(int honap, const BJtype &fej);
    void koltsegEllenorzes(int honap, const JRtype &tetel);
    void mentesites();

    const M30Adatok &m_adatok;
    const DOLGtype &m_dolgozo;
    const std::vector<const JogviszonySor *> &m_sorok;
    const ExportValasztas &m_valasztas;
    M30Osszegek m_m30;
    double m_egyszerusitett = 0, m_mentesitett = 0; // payments of the year, and how much of them is free of tax
    bool m_mentesitesHiba = false, m_koltsegJelezve = false;
};

void Gyujto::szamfejtes(const HonapAdatok &honap, const BJtype &fej)
{
    if (fej.efjell != EFJelleg::Nincs)
        egyszerusitett(honap.honap, fej);
    m_m30.szamfejtes(honap, fej, &Jovedelem::m30);
    for (const JRtype &tetel : honap.tetelek(fej))
        koltsegEllenorzes(honap.honap, tetel);
}

void Gyujto::egyszerusitett(int honap, const BJtype &fej)
{
    const double kifizetes = KifizetoiJuttatas(fej);
    m_m30.sorok[1][D] += kifizetes;
    m_egyszerusitett += kifizetes;
    m_mentesitett += fej.EFOment;

    const JVMtype *munkakor = m_adatok.torzs.munkakorok.elso(fej);
    if (!munkakor)
        return;
    const double hatar = EgyszerusitettMentesites(fej, SzakkepzettMunkaE(m_dolgozo, *munkakor), TorvenyEkkor(honap));
    if (fej.EFOment != hatar && (fej.EFOment != kifizetes || fej.EFOment > hatar))
        m_mentesitesHiba = true;
    if (m_mentesitesHiba && FejlesztoiMod())
        uzenet(nev() + " " + NullaToltes(honap, 2) + ". hó " + fej.efkezd + "-" + fej.efvege +
               " hiba! Ment.:" + SzamFormazas(10, 2, fej.EFOment) +
               " EFO max mentesített: " + SzamFormazas(12, 0, hatar) + " Kifiz.:" + SzamFormazas(10, 2, kifizetes));
}

// A reimbursement of which neither a cost nor its share was given: the payroll went by the per cent that it taxes.
void Gyujto::koltsegEllenorzes(int honap, const JRtype &tetel)
{
    const ShortString<8> &kod = tetel.kod;
    const double osszeg = Kerekites(0, tetel.sz_ert);
    if (osszeg == 0 || tetel.ktsg_ft != 0 || EgeszreKerekites(osszeg * tetel.ktsg_sz / 100) != 0)
        return;
    if (kod.kezdodik("1802") && tetel.SZJAalp == 0 &&
        !kerdes(nev() + " dolgozó, " + NullaToltes(honap, 2) +
                ". hónap 1802 jogcím beállítása alapján az adóalaphoz 0% adódik, de nincs tárolt költség. Ezzel a "
                "beállítással a teljes összeg költségnek számít. A teljes kifizetést költségként szeretné kezelni "
                "(adómentes kifizetés volt)?")) {
        EvesSorok::Sor &sor = m_m30.sorok[TetelJovedelme(tetel).m30];
        sor[C] -= osszeg;
        sor[D] += osszeg;
    }
    if (kod.kezdodik("1703") && !kod.kezdodik("17031") && tetel.SZJAalp != 100 &&
        !std::exchange(m_koltsegJelezve, true))
        uzenet(nev() + "\nNem volt beállítva a ktsg a 1703 jogcímhez. Az adóalaphoz adandó % alapján kiszámoltam a "
                       "költséget, de feltétlen ellenőrizze az adatokat!");
}

void Gyujto::mentesites()
{
    if (m_mentesitesHiba && m_valasztas.egyszerusitettEllenorzes)
        uzenet(nev() +
               " dolgozó EFO tárolt adataiban hiba lehetséges! A tárolt mentesített keretösszeg nem felel meg a "
               "beállított végzettség igénynek vagy nem is volt beállítva végzettség igény a jogviszony munkaidő "
               "adat táblán (szakképzettéget igényel/nem igényel)!\nEllenőrizze a tárolt adatokat a Lekérdezések "
               "-> Munkaügy -> EFO éves igazolások táblában!!!");
    m_m30.sorok[1][D] -= std::min(m_mentesitett, m_egyszerusitett);
}
} // namespace

M30Adatok::M30Adatok() : honapok(EvHonapjai()), hozottak([] { return ADATfile.helyi(BelepesiAdatlap()).rekordok(); }) {}

double M30Osszegek::osszeg(int szam, Oszlop oszlop) const
{
    return Kerekites(0, sor(szam)[oszlop]);
}

M30Osszegek M30EvesGyujtes(const M30Adatok &adatok, const ExportDolgozo &dolgozo, const ExportValasztas &valasztas)
{
    return Gyujto(adatok, dolgozo, valasztas).osszegek();
}

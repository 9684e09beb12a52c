#include "masterdata/Rendezesek.h"
#include "store/Kozteruletek.h"

#include "platform/Kerdes.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "rules/Keresesek.h"
#include "rules/Kodtablak.h"
#include "store/Katalogus.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

namespace
{
template <class T> std::string haviKulcs(const T &r)
{
    return SzamKulcs({{r.ssz, 5}, {r.jvssz, 2}, {r.JVMssz, 2}, {r.hanyadik, 2}});
}

QString nevKulcs(const DOLGtype &d)
{
    const auto sima = [](const QString &nev) { return SzokozTorles(EkezetNelkul(nev)); };
    return SzokozTorles(SzokozTorles(d.titulus1) + " " + sima(d.vez_nev1) + " " + sima(d.ker_nev1)).toUpper();
}
constexpr char EXPORT_FEJ[] =
    "SSz;Adóazonosító;Neme;Állampolgárság;Adószám;Személyi szám;Nyugdíj státusz;Külföldi;Külf.állam;"
    "Ingatlan tul.köz.;Nyugdíjas törzsszám;Őstermelő ig.;Családi gazdaság;Vidékfejl.reg;TB fiz.adószáma;TB fiz.neve;"
    "Titulus;Vezetéknév;Keresztnév;Előző titulus;Előző vez.név;Előző ker.név;Szül.vez.név;Szül.ker.név;Anyja vez.név;"
    "Anyja ker.név;Szül.hely;Szül.idő;TAJ szám;ID kártya;Okt.azonosító;"
    "Áll.irszám;Áll.város;Áll.közter;Áll.köz.jell;Áll.házszám;Áll.épület;Áll.lh;Áll.szint;Áll.ajtó;"
    "Lev.irszám;Lev.város;Lev.közter;Lev.köz.jell;Lev.házszám;Lev.épület;Lev.lh;Lev.szint;Lev.ajtó;"
    "Tart.irszám;Tart.város;Tart.közter;Tart.köz.jell;Tart.házszám;Tart.épület;Tart.lh;Tart.szint;Tart.ajtó;"
    "Telefon;Mobil;Szig.szám;Okm.fajta;Adózás mód;Betegszab;Táppémz;Köv.felülvizsg.;Csökk.munkakép.;Végzettség";

QString exportSor(const DOLGtype &d)
{
    QString sor;
    const auto mezok = [&sor](std::initializer_list<QString> ertekek) {
        for (QString ertek : ertekek) {
            ertek = SzokozTorles(ertek);
            // Only where a spreadsheet would take the text apart.
            if (ertek.contains(QRegularExpression("[;\"\r\n]")))
                ertek = '"' + ertek.replace('"', "\"\"") + '"';
            sor += ertek + ';';
        }
    };
    const auto szam = [](double x) { return SzamSzoveg(Kerekites(0, x)); };
    // The apostrophe keeps a spreadsheet from taking an identifier for a number.
    const auto azonosito = [](const QString &szoveg) { return "'" + SzokozTorles(szoveg); };

    mezok({szam(d.ssz), azonosito(d.adoazon), szam(d.neme), d.allamp, azonosito(d.adoszam), azonosito(d.szemszam)});
    mezok({NyugdijasStatuszok.value(d.ny_fajta), d.kulfoldi ? "True" : "False", d.kulf_all, d.tul_adosz, d.torzs_sz,
           d.ostermsz, d.csalgazd, d.reg_szam, d.tbfiz_adosz, d.tbfiz_nev});
    mezok({d.titulus1, d.vez_nev1, d.ker_nev1, d.titulus2, d.vez_nev2, d.ker_nev2, d.vez_nev3, d.ker_nev3, d.avez_nev,
           d.aker_nev, d.szulhely, d.szulido, azonosito(d.tajszam), azonosito(d.idkartya), d.okt_azon});
    mezok({d.all_irsz, d.all_varos, d.all_utca, KozteruletNev(d.all_jell), d.all_hazsz, d.all_epul, d.all_lh, d.all_em,
           d.all_ajto});
    mezok({d.lev_irsz, d.lev_varos, d.lev_utca, KozteruletNev(d.lev_jell), d.lev_hazsz, d.lev_epul, d.lev_lh, d.lev_em,
           d.lev_ajto});
    mezok({d.th_irsz, d.th_varos, d.th_utca, KozteruletNev(d.th_jell), d.th_hazsz, d.th_epul, d.th_lh, d.th_em,
           d.th_ajto});
    mezok({d.telefon, d.mobil, azonosito(d.szigszam), OkmanyFajtak.value(d.szigfajta), AdozasModok.value(d.adozasmod),
           szam(d.betegszaz), szam(d.tappenzszaz), d.orvfelulv, szam(d.csokkszaz)});
    if (d.isk_vegz > 0)
        mezok({IskolaiVegzettsegek.value(d.isk_vegz)});
    return sor;
}
} // namespace

std::string SzamKulcs(std::initializer_list<std::pair<Integer, int>> szamok)
{
    std::string kulcs;
    for (const auto &[szam, szelesseg] : szamok) {
        const std::string jegyek = std::to_string(szam);
        kulcs.append(std::size_t(std::max(szelesseg - int(jegyek.size()), 0)), '0').append(jegyek);
    }
    return kulcs;
}

void DolgozoSorszamRendezes()
{
    DOLGfile.munka().rendez([](const DOLGtype &d) { return SzamKulcs({{d.ssz, 5}}); });
}

void DolgozoNevsorRendezes()
{
    DOLGfile.munka().rendez(nevKulcs);
}

void Jogviszonyrendezes()
{
    QHash<Integer, int> hely; // of the employee in the file
    QSet<Integer> tobbszor;
    for (const DOLGtype &d : DOLGfile.munka().rekordok()) {
        if (hely.contains(d.ssz))
            tobbszor.insert(d.ssz);
        hely.insert(d.ssz, int(hely.size()));
    }
    QStringList gazdatlan;
    bool serult = false;
    for (const JVtype &jv : JVfile.munka().rekordok()) {
        serult |= tobbszor.contains(jv.ssz);
        if (!hely.contains(jv.ssz))
            gazdatlan.append(QString::number(jv.ssz));
    }
    if (serult)
        uzenet("Sérült a dolgozó lista. Egy dolgozó kód többször szerepel! Ezzel az üzenettel kérjen segítséget az "
               "Ügyfélszolgálattól!");
    else if (!gazdatlan.isEmpty())
        uzenet(QString("Hiba! Nem tudom rendezni a jogviszonyokat! Olyan jogviszonyt találtam (%1 db), ami nincs "
                       "dolgozóhoz rendelve(Sorszám:%2)!")
                   .arg(gazdatlan.size())
                   .arg(gazdatlan.join("; ")));
    else
        JVfile.munka().rendez([&](const JVtype &jv) { return hely.value(jv.ssz); });
}

void JogvMunkRendezes()
{
    JVMfile.munka().rendez([](const JVMtype &r) { return SzamKulcs({{r.ssz, 5}, {r.jvssz, 5}, {r.JVMssz, 5}}); });
}

void JogcimFileRendezes(const RekordFile<JRtype> &fajl)
{
    fajl.rendez([](const JRtype &tetel) { return tetel.kod.szoveg(); });
}

void HaviFileokRendezese()
{
    for (int honap = 1; honap <= 12; ++honap) {
        JRfile.munka(honap).rendez(haviKulcs<JRtype>);
        BerjSorszamRendezes(honap);
        HMIfile.munka(honap).rendez(haviKulcs<HMItype>);
    }
}

void BerjSorszamRendezes(int honap)
{
    BJfile.munka(honap).rendez(haviKulcs<BJtype>);
}

void BerjNevsorRendezes(int honap)
{
    QHash<Integer, QString> nevek;
    for (const DOLGtype &d : DOLGfile.helyi().rekordok())
        if (!nevek.contains(d.ssz))
            nevek.insert(d.ssz, DolgozoNeve(d));
    BJfile.munka(honap).rendez([&](const BJtype &r) {
        return FixSzelesseg(nevek.value(r.ssz), 30) +
               QString::fromStdString(SzamKulcs({{r.jvssz, 2}, {r.JVMssz, 2}, {r.hanyadik, 2}}));
    });
}

QString DolgExport()
{
    const QString ut = utvonal({HelyMappa(Hely::Ceg), "dolgozo_export.csv"});
    QStringList sorok{EXPORT_FEJ};
    for (const DOLGtype &d : DOLGfile.munka().rekordok())
        sorok += exportSor(d);
    szovegSorokIrasa(ut, sorok);
    return ut;
}

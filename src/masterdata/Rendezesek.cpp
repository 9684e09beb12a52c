#include "masterdata/Rendezesek.h"
#include "masterdata/DolgozoOszlopok.h"

#include "platform/Kerdes.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "rules/Keresesek.h"
#include "store/Katalogus.h"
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

QString exportSor(const DOLGtype &d)
{
    static const QRegularExpression ELVALASZTO("[;\"\r\n]");
    QString sor;
    for (const DolgozoOszlop &oszlop : DolgozoOszlopok()) {
        if (&oszlop == &DolgozoOszlopok().back() && d.isk_vegz <= 0) // who has no education ends before it
            break;
        QString ertek = oszlop.ki(d);
        // Only where a spreadsheet would take the text apart.
        if (ertek.contains(ELVALASZTO))
            ertek = '"' + ertek.replace('"', "\"\"") + '"';
        sor += ertek + ';';
    }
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
    QStringList fej;
    for (const DolgozoOszlop &oszlop : DolgozoOszlopok())
        fej += oszlop.fej;
    QStringList sorok{fej.join(';')};
    for (const DOLGtype &d : DOLGfile.munka().rekordok())
        sorok += exportSor(d);
    szovegSorokIrasa(ut, sorok);
    return ut;
}

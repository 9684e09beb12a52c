#pragma once
#include "CegProba.h"
#include "store/Datumok.h"
#include "taxexport/Export.h"

// Notes what an export tells.
class ProbaMenet : public ExportMenet
{
public:
    void allapot(const QString &sor) override { sorok += sor; }
    void atadva(const JogviszonySor &sor) override { atadottak += sor.szoveg.left(9); }
    bool leallitva() override { return atadottak.size() >= megallas; }

    QStringList sorok, atadottak;
    int megallas = 1000;
};

// A small company whose exports go into a folder of the test.
class ExportProba : public CegProba
{
protected:
    ExportProba()
    {
        QDir().mkdir(mappa.ut("ki"));
        CEGrek.nev = "Minta Kft.";
        valasztas.hova = {mappa.ut("ki"), "Z:\\anyk"};
    }
    void mindenkitJelol()
    {
        sorok = ExportLista(valasztas.honap);
        valasztas.kik.clear();
        for (const JogviszonySor &s : sorok)
            valasztas.kik.push_back(&s);
    }
    QString tartalom(const QString &nev) const
    {
        QFile fajl(mappa.ut("ki/" + nev));
        return fajl.open(QIODevice::ReadOnly) ? kodlaprol(fajl.readAll()) : "missing";
    }

    ExportValasztas valasztas;
    std::vector<JogviszonySor> sorok;
    ProbaMenet menet;
};

using BevallasMezok = std::map<int, double>;
using ExportFuggveny = void (*)(const ExportValasztas &, ExportMenet &);
// The fields of each employee's file, added up over its sheets. Where a field stands twice on a sheet, a form
// program keeps one: only M09 writes some again, with the amounts that count, for the same relationship.
inline std::vector<BevallasMezok> ExportaltFajlok(const ProbaMappa &mappa, int honap, ExportFuggveny exportal,
                                                  const char *nevek, bool osszevonva = false)
{
    static const QRegularExpression UJRA("^(24185|2415[7-9]|2416[0-2]|24169|24170|24193)\\[");
    QDir(mappa.ut("ki")).removeRecursively();
    QDir().mkdir(mappa.ut("ki"));
    ExportValasztas valasztas;
    valasztas.hova = {mappa.ut("ki"), "C:"};
    valasztas.honap = honap;
    if (honap != EGESZ_EV)
        valasztas.idoszak = {NapSzoveg(honap, 1), HonapVege(honap)};
    const auto sorok = osszevonva ? SzamfejtettekJelolese(DolgozoLista()) : ExportLista(honap);
    for (const JogviszonySor &s : sorok)
        if (s.jelolt)
            valasztas.kik.push_back(&s);
    ProbaMenet menet;
    exportal(valasztas, menet);

    std::vector<BevallasMezok> mind;
    for (const QFileInfo &nev : QDir(mappa.ut("ki")).entryInfoList({nevek}, QDir::Files, QDir::Name)) {
        QFile fajl(nev.filePath());
        EXPECT_TRUE(fajl.open(QIODevice::ReadOnly));
        std::map<QString, double> mezok;
        for (const QString &sor : kodlaprol(fajl.readAll()).split("\r\n", Qt::SkipEmptyParts)) {
            const QString mezo = sor.section('=', 0, 0);
            EXPECT_TRUE(mezo.startsWith('$') || !mezok.contains(mezo) || UJRA.match(mezo).hasMatch())
                << qPrintable(nev.fileName() + ": " + mezo + " stands twice");
            mezok[mezo] = sor.section('=', 1).toDouble();
        }
        BevallasMezok &ove = mind.emplace_back();
        for (const auto &[mezo, ertek] : mezok)
            ove[mezo.section('[', 0, 0).toInt()] += ertek;
    }
    return mind;
}

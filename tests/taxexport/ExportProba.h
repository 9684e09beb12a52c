#pragma once
#include "CegProba.h"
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

#include "shell/Frissites.h"
#include "platform/Alairas.h"
#include "platform/Beallitasok.h"
#include "platform/CsereFajl.h"
#include "platform/Hiba.h"
#include "platform/Kerdes.h"
#include "platform/Letoltes.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "store/Datumok.h"
#include "store/FajlMasolas.h"
#include "store/RekordFile.h"
#include "store/mentes/QpcCsomag.h"

#include <QProcess>
#include <QUrl>

namespace
{
const QString LISTA = "filelist.txt", VERZIO = "pvn8ver.txt", ADATCSOMAG = "datacsom.dta", MINDIG = "0000.00.00";

QString helyiFajl(const QString &nev)
{
    return utvonal({ProgramKonyvtar, nev});
}

QString szerverCim(const QString &nev)
{
    return beallitas("frissites_cim") + "/update/pvn2018/" + QString::fromLatin1(QUrl::toPercentEncoding(nev, "/"));
}

bool programfajl(const QString &nev)
{
    return nev.contains(".ex", Qt::CaseInsensitive);
}

// What runs, brings other files along or decides whom this program trusts comes only from the maker, signed.
bool alairando(const QString &nev)
{
    return programfajl(nev) || nev.endsWith(".dll", Qt::CaseInsensitive) ||
           nev.compare(ADATCSOMAG, Qt::CaseInsensitive) == 0 ||
           nev.compare("beallitasok.txt", Qt::CaseInsensitive) == 0 ||
           ugyanazAFajl(helyiFajl(nev), beallitas("frissites_kulcs"));
}

bool alairt(Letolto &letolto, const QString &szerverNev, const QByteArray &tartalom)
{
    QFile kulcs(utvonal(beallitas("frissites_kulcs")));
    if (!szerverCim({}).startsWith("https://") || !kulcs.open(QIODevice::ReadOnly))
        return false;
    const auto alairas = letolto.letolt(szerverCim(szerverNev) + ".sig");
    return alairas && alairasJo(tartalom, *alairas, kulcs.readAll());
}

// The old copy stays when the new one does not come whole, or not from the maker.
bool HTTPFajlLetoltes(Letolto &letolto, const QString &szerverNev, const QString &helyiNev,
                      const AtvitelHaladas &haladas = {})
{
    const auto tartalom = letolto.letolt(szerverCim(szerverNev), haladas);
    if (!tartalom || (alairando(helyiNev) && !alairt(letolto, szerverNev, *tartalom)))
        return false;
    const QString ut = helyiFajl(helyiNev);
    try {
        CsereFajl fajl(ut);
        fajl.write(*tartalom);
        fajl.helyere();
    } catch (const IOHiba &) { // in use, or the disk is full
        return false;
    }
    if (programfajl(helyiNev))
        QFile::setPermissions(ut, QFile::permissions(ut) | QFile::ExeOwner | QFile::ExeUser);
    return true;
}

void sikertelenProba()
{
    RekordFile<Integer>(helyiFajl("inthiba.dta")).atir([](std::vector<Integer> &hibak) {
        hibak = {hibak.empty() ? 1 : hibak[0] + 1};
    });
}

void adatcsomagKibontasa()
{
    SzetPakolQPC(helyiFajl(ADATCSOMAG), ProgramKonyvtar, [](const QString &) {});
    const QString tablak = "ADATLAP" + AktualisEv;
    if (QFile::exists(helyiFajl(tablak + ".DTA")))
        FileMasolas(helyiFajl(tablak + ".DTA"), helyiFajl(tablak + ".DEF"));
}
} // namespace

void ListaBetoltesHTTP()
{
    Letolto letolto(beallitasBe("frissites_http"));
    for (const QString &nev : {VERZIO, LISTA}) {
        QFile::remove(helyiFajl(nev));
        HTTPFajlLetoltes(letolto, nev, nev);
    }
}

QString kiszolgaloVerzio()
{
    const QString verzio = szovegSorok(helyiFajl(VERZIO)).value(0).trimmed();
    QFile::remove(helyiFajl(VERZIO));
    return verzio;
}

bool LetoltesHTTP(const FrissitesJelzo &jelez)
{
    if (!QFile::exists(helyiFajl(LISTA))) {
        sikertelenProba();
        uzenet("Nincs letölthető fájl lista.");
        return false;
    }
    jelez.allapot("Fájlok letöltése. Türelmet kérek...");
    bool programJott = false, adatcsomagJott = false;
    Letolto letolto(beallitasBe("frissites_http"));
    for (const QString &sor : szovegSorok(helyiFajl(LISTA))) {
        const QStringList mezok = sor.split('\t');
        const QString nev = mezok.value(1).trimmed(), datum = mezok.value(2).trimmed();
        if (!jofajlnev(nev) || (datum != MINDIG && datum <= FajlDatum(helyiFajl(nev))))
            continue;
        if (!letolto.elerheto() || !jelez.haladas(0, 0))
            break; // every further file would only cost another wait
        jelez.fajl(nev);
        if (HTTPFajlLetoltes(letolto, mezok[0].trimmed(), nev, jelez.haladas)) {
            programJott |= programfajl(nev);
            adatcsomagJott |= nev.compare(ADATCSOMAG, Qt::CaseInsensitive) == 0;
        }
    }
    jelez.fajl({});
    jelez.allapot("A letöltés befejeződött.");
    if (!programJott) {
        sikertelenProba();
        if (adatcsomagJott) // belongs to the program file that is still to come: it must come again with that
            QFile::remove(helyiFajl(ADATCSOMAG));
        return false;
    }
    if (adatcsomagJott)
        adatcsomagKibontasa();
    QFile::remove(helyiFajl("inthiba.dta"));
    return true;
}

bool telepitesInditasa()
{
    const QStringList adatok{"Palvena2018.ex", "Palvena2018.exe.exe", "vissza", "Palvena2018.exe"};
    return QProcess::startDetached(helyiFajl("EXEnevez.exe"), adatok, ProgramKonyvtar);
}

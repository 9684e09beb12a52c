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
#include "store/Katalogus.h"
#include "store/Kiadas.h"
#include "store/mentes/QpcCsomag.h"

#include <QProcess>
#include <QUrl>

namespace
{
const QString LISTA = "filelist.txt", VERZIO = "pvn8ver.txt", ADATCSOMAG = "datacsom.dta", MINDIG = "0000.00.00",
              PROGRAM = PROGRAMFAJL.chopped(1); // which EXEnevez.exe puts in the place of that file

QString helyiFajl(const QString &nev)
{
    return utvonal({ProgramKonyvtar, nev});
}

QString szerverCim(const QString &nev)
{
    return beallitas("frissites_cim") + "/update/pvn" + KIADAS_EVE + "/" +
           QString::fromLatin1(QUrl::toPercentEncoding(nev, "/"));
}

// The program file is here only until the installer has put it in its place: one that still is must come again.
QString helyiDatum(const QString &nev)
{
    return nev.compare(PROGRAM, Qt::CaseInsensitive) == 0 ? MINDIG : FajlDatum(helyiFajl(nev));
}

bool programfajl(const QString &nev)
{
    return nev.contains(".ex", Qt::CaseInsensitive);
}

// What runs, brings other files along or decides whom this program trusts comes only from the maker, signed.
bool alairando(const QString &nev)
{
    if (programfajl(nev) || nev.contains(".dll", Qt::CaseInsensitive))
        return true;
    const QString vedettek[] = {helyiFajl(ADATCSOMAG), helyiFajl("beallitasok.txt"), beallitas("frissites_kulcs")};
    return std::any_of(std::begin(vedettek), std::end(vedettek), [&](const QString &vedett) {
        return helyiFajl(nev) == vedett || ugyanazAFajl(helyiFajl(nev), vedett);
    });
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
        fajlIras(ut, *tartalom);
    } catch (const IOHiba &) { // in use, or the disk is full
        return false;
    }
    if (programfajl(helyiNev))
        QFile::setPermissions(ut, QFile::permissions(ut) | QFile::ExeOwner | QFile::ExeUser);
    return true;
}

void sikertelenProba()
{
    const auto hibak = INTHIBAfile.munka();
    hibak.ertekIras(hibak.ertek().value_or(0) + 1);
}

void adatcsomagKibontasa()
{
    SzetPakolQPC(helyiFajl(ADATCSOMAG), ProgramKonyvtar, [](const QString &) {});
    const QString tablak = "ADATLAP" + AktualisEv;
    if (QFile::exists(helyiFajl(tablak + ".DTA")))
        FileMasolas(helyiFajl(tablak + ".DTA"), helyiFajl(tablak + ".DEF"));
}
} // namespace

bool AutomataFrissitesKert()
{
    return QFile::exists(utvonal({MunkaKonyvtar, "automatafrissites.dta"}));
}

bool InternetProbalhato()
{
    return INTHIBAfile.munka().ertek().value_or(0) < 3;
}

void ListaBetoltesHTTP()
{
    Letolto letolto(beallitasBe("frissites_http"));
    for (const QString &nev : {VERZIO, LISTA}) {
        QFile::remove(helyiFajl(nev));
        if (letolto.elerheto())
            HTTPFajlLetoltes(letolto, nev, nev);
    }
}

QString KiszolgaloVerzio()
{
    const QString verzio = szovegSorok(helyiFajl(VERZIO)).value(0).trimmed();
    QFile::remove(helyiFajl(VERZIO));
    return verzio;
}

bool LetoltesHTTP(const LetoltesJelzo &jelez)
{
    if (!QFile::exists(helyiFajl(LISTA))) {
        sikertelenProba();
        uzenet("Nincs letölthető fájl lista.");
        return false;
    }
    jelez.allapot("Fájlok letöltése. Türelmet kérek...");
    bool programJott = false, adatcsomagJott = false;
    int sikertelen = 0;
    Letolto letolto(beallitasBe("frissites_http"));
    for (const QString &sor : szovegSorok(helyiFajl(LISTA))) {
        const QStringList mezok = sor.split('\t');
        const QString nev = mezok.value(1).trimmed(), datum = mezok.value(2).trimmed();
        if (!jofajlnev(nev) || (datum != MINDIG && datum <= helyiDatum(nev)))
            continue;
        if (!letolto.elerheto() || !jelez.haladas(0, 0))
            break; // every further file would only cost another wait
        jelez.fajl(nev);
        if (HTTPFajlLetoltes(letolto, mezok[0].trimmed(), nev, jelez.haladas)) {
            programJott |= programfajl(nev);
            adatcsomagJott |= nev.compare(ADATCSOMAG, Qt::CaseInsensitive) == 0;
        } else
            ++sikertelen;
    }
    programJott &= jelez.haladas(0, 0); // what the user has broken off is not installed
    jelez.fajl({});
    jelez.allapot(sikertelen == 0 ? "A letöltés befejeződött."
                                  : QString("%1 fájlt nem sikerült letölteni.").arg(sikertelen));
    if (!programJott) {
        sikertelenProba();
        if (adatcsomagJott) // belongs to the program file that is still to come: it must come again with that
            QFile::remove(helyiFajl(ADATCSOMAG));
        return false;
    }
    if (adatcsomagJott)
        adatcsomagKibontasa();
    QFile::remove(INTHIBAfile.ut());
    return true;
}

bool TelepitesInditasa()
{
    const QStringList adatok{PROGRAM, PROGRAMFAJL + ".exe", "vissza", PROGRAMFAJL};
    return QProcess::startDetached(helyiFajl("EXEnevez.exe"), adatok, ProgramKonyvtar);
}

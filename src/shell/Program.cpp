#include "shell/Program.h"
#include "platform/Beallitasok.h"
#include "platform/FajlZar.h"
#include "platform/Hiba.h"
#include "platform/Kerdes.h"
#include "platform/Kodlap.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "rules/EvTabla.h"
#include "store/Datumok.h"
#include "store/Hozzaferes.h"

#include <QCoreApplication>
#include <QDir>
#include <QFileInfo>

namespace
{
bool sajatJelzo = false;

QString jelzoUt()
{
    return utvonal({ProgramKonyvtar, "prfutpvn2.dta"});
}

// The file holds no letters outside its code page: a folder with such a name stands in it with question marks.
QString munkadirSora(const QString &munkadir)
{
    const QString sajat = QDir::toNativeSeparators(ProgramKonyvtar), sor = szovegSorok(munkadir).value(0);
    return sor == kodlaprol(kodlapra(sajat)) ? sajat : sor;
}

bool elerheto(const QString &mappa)
{
    return !mappa.isEmpty() && QDir(utvonal(mappa)).isReadable();
}
} // namespace

MunkaMappa MunkadirBeolvas()
{
    ProgramKonyvtar = QDir::currentPath();
    const QString munkadir = utvonal({ProgramKonyvtar, "MUNKADIR.TXT"}),
                  masodik = utvonal({ProgramKonyvtar, "MUNKAD_2.TXT"});
    if (!QFileInfo::exists(munkadir))
        szovegSorokIrasa(munkadir, {QDir::toNativeSeparators(ProgramKonyvtar)});
    MunkaKonyvtar = munkadirSora(munkadir);
    if (FejlesztoiMod())
        ProgramKonyvtar = utvonal(beallitas("telepitesi_mappa", "C:\\Palvena"));
    CegKonyvtar = "00000000";
    AktualisEv = IndulasiEv(); // until a company is open

    if (elerheto(MunkaKonyvtar))
        return MunkaMappa::Megvan;
    const QStringList tartalek = szovegSorok(masodik);
    MunkaKonyvtar = tartalek.value(0);
    if (elerheto(MunkaKonyvtar))
        return MunkaMappa::Lokalis;
    if (tartalek.isEmpty())
        uzenet("Nem találom a munka könyvtárt...");
    return MunkaMappa::Nincs;
}

void RendszerdatumBeolvasas()
{
    // The program file that updates replace; where the program is installed in another way, the one that runs.
    QFileInfo program(utvonal({ProgramKonyvtar, PROGRAMFAJL}));
    if (!program.exists())
        program.setFile(QCoreApplication::applicationFilePath());
    ProgramDatum = FajlDatum(program.filePath());
}

bool FutasJelzoLetrehozas()
{
    const QString ut = jelzoUt();
    if (FejlesztoiMunkaKonyvtar())
        QFile::remove(ut);
    QFile jelzo(ut);
    for (int kor = 0; !jelzo.open(QIODevice::WriteOnly | QIODevice::NewOnly); ++kor) {
        if (!jelzo.exists())
            throw IOHiba(jelzo);
        if (kor < 2) {
            uzenet("A program már fut ezen a számítógépen! Ahhoz, hogy továbbmenjünk,kérem, hogy először zárja be a "
                   "másik példányt. Ezután kattintson az \"OK\" gombra.");
            continue;
        }
        const auto valasz = bekeres(
            "Megerősítés", "Egészen biztosan nem fut a program és tovább mehetünk? Ha igen, írja be: \"Igen\"", "Nem");
        if (!valasz)
            return false;
        if (valasz->toUpper() == "IGEN")
            jelzo.remove();
    }
    return sajatJelzo = true;
}

void FutasJelzoTorles()
{
    if (!std::exchange(sajatJelzo, false))
        return;
    const QString ut = jelzoUt();
    if (!ujraprobal([&] { return !QFileInfo::exists(ut) || QFile::remove(ut); }))
        uzenet("Nem tudom törölni a program futás jelző állapotfájlt!");
}

void ProgramVege()
{
    FutasJelzoTorles();
    QCoreApplication::exit();
}

#include "exchange/MunkafuzetImport.h"
#include "masterdata/DolgozoOszlopok.h"
#include "platform/EgyuttIras.h"
#include "platform/Munkafuzet.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "rules/Keresesek.h"
#include "rules/UjRekordok.h"
#include "store/HasznalatiNaplo.h"
#include "store/Katalogus.h"
#include "store/MunkaTxt.h"

namespace
{
// The export marks identifiers with an apostrophe, and empty numbers and dates keep the dashes and dots of their masks.
QString tisztan(QString cella)
{
    if (cella.startsWith('\''))
        cella = cella.mid(1).trimmed();
    return std::ranges::any_of(cella, [](QChar c) { return c.isLetterOrNumber(); }) ? cella : QString();
}

// Without a heading the first employee would be lost, and in other columns the data would get into wrong fields.
QStringList fejlecHibai(const QString &ut)
{
    QStringList hibak;
    munkafuzetOlvasas(ut, [&](int sor, const QStringList &cellak) {
        const auto &oszlopok = DolgozoOszlopok();
        for (std::size_t i = 0; sor == 1 && i < oszlopok.size(); ++i)
            if (const QString fej = SzokozTorles(cellak.value(qsizetype(i)));
                !fej.isEmpty() && fej.compare(oszlopok[i].fej, Qt::CaseInsensitive) != 0)
                hibak += QString("   1. sor: a(z) %1. oszlop fejléce \"%3\" legyen, nem \"%2\"")
                             .arg(i + 1)
                             .arg(fej, oszlopok[i].fej);
        return false;
    });
    return hibak;
}
} // namespace

MunkafuzetDolgozoi DolgozokMunkafuzetbol(const QString &ut)
{
    if (const QStringList hibak = fejlecHibai(ut); !hibak.isEmpty())
        return {{}, hibak};
    const auto &oszlopok = DolgozoOszlopok();
    const QString munka = utvonal({ProgramKonyvtar, "munka.txt"});
    const auto torol = qScopeGuard([&] { QFile::remove(munka); }); // it is full of personal data
    ExcelbolMunkaTxt(ut, 0, int(oszlopok.size()));

    MunkafuzetDolgozoi eredmeny;
    int sorszam = 1; // the heading
    for (const QString &sor : szovegSorok(munka)) {
        ++sorszam;
        DOLGtype &dolgozo = eredmeny.dolgozok.emplace_back(UjDolgozo());
        const auto hiba = [&](const QString &mi) { eredmeny.hibak += QString("%1. sor: %2").arg(sorszam, 4).arg(mi); };
        for (std::size_t i = 0; i < oszlopok.size(); ++i)
            if (const QString ertek = tisztan(sor.section('\t', int(i), int(i))); !oszlopok[i].be(dolgozo, ertek))
                hiba(oszlopok[i].fej + ": \"" + ertek + "\"");
        if (SzokozTorles(dolgozo.vez_nev1).isEmpty() || SzokozTorles(dolgozo.ker_nev1).isEmpty())
            hiba("hiányzik a neve");
    }
    return eredmeny;
}

FelvettDolgozok MunkafuzetFelvetele(std::vector<DOLGtype> dolgozok)
{
    return egyuttIr(HelyMappa(Hely::Ceg), [&] {
        const FelvettDolgozok felvettek = DolgozokFelvetele(dolgozok);
        if (!felvettek.sorszamok.empty())
            HNiras(QString("Dolgozók importálása munkafüzetből: %1 dolgozó").arg(felvettek.sorszamok.size()));
        return felvettek;
    });
}

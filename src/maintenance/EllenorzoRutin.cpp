#include "maintenance/EllenorzoRutin.h"
#include "platform/EgyuttIras.h"
#include "platform/Kerdes.h"
#include "store/HasznalatiNaplo.h"
#include "store/Katalogus.h"

void KerdesselFuttat(EllenorzoRutin rutin)
{
    if (kockazatosKerdes("Biztosan indíthatom?"))
        uzenet(rutin());
}

QString EgyuttModosit(const QString &feladat, const QString &tette, const std::function<qsizetype()> &modosit)
{
    const qsizetype db = egyuttIr(HelyMappa(Hely::Ceg), [&] {
        const qsizetype db = modosit();
        if (db > 0)
            HNiras(QString("%1: %2 db").arg(feladat).arg(db));
        return db;
    });
    if (db == 0)
        return feladat + ": nem volt mit módosítani.";
    return QString("%1: %2 rekordot %3.").arg(feladat).arg(db).arg(tette);
}

#include "payslips/LevelSzoveg.h"
#include "platform/Beallitasok.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "store/Katalogus.h"
#include "store/Szovegek.h"

QString LevelSzovegFajl()
{
    return utvonal({HelyMappa(Hely::Ceg), "berlap_email.txt"});
}

void AlapEmailSzoveg()
{
    szovegSorokIrasa(LevelSzovegFajl(), {"Tisztelt *?DOLGOZO !", "", "Mellékelten küldjük bérszámfejtő lapját", "",
                                         "Üdvözlettel,", "*?CEGNEV", "Bérszámfejtési ügyintéző"});
}

QString LevelSzoveg(const QString &dolgozoNeve)
{
    if (!QFile::exists(LevelSzovegFajl()))
        AlapEmailSzoveg();
    const std::pair<QString, QString> HELYORZOK[] = {{"*?DOLGOZO", dolgozoNeve},
                                                     {"*?CEGNEV", SzokozTorles(CEGrek.nev)},
                                                     {"*?KONYVELOCEGNEV", SzokozTorles(beallitas("konyvelo_ceg_nev"))}};
    QStringList sorok = szovegSorok(LevelSzovegFajl());
    for (QString &sor : sorok)
        for (const auto &[helyorzo, ertek] : HELYORZOK)
            if (const qsizetype hol = sor.indexOf(helyorzo); hol >= 0) // only the first one of a line
                sor.replace(hol, helyorzo.size(), ertek);
    return sorok.join('\n');
}

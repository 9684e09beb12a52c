#include "shell/ablak/TRendInfoForm.h"
#include "platform/Rendszer.h"
#include "store/Allapot.h"

#include <QPrinterInfo>

TRendInfoForm::TRendInfoForm() : Urlap("Rendszerinformáció")
{
    resize(820, 560);
}

void TRendInfoForm::Beolvasas()
{
    QGuiApplication::setOverrideCursor(Qt::WaitCursor);
    const auto vege = qScopeGuard([] { QGuiApplication::restoreOverrideCursor(); });
    const auto kiemelt = [this](const QString &szoveg) {
        Lista->sor(szoveg);
        Lista->setMarked(Lista->count() - 1, true);
    };
    const auto mind = [this](const QString &felirat, const QStringList &ertekek) {
        for (const QString &ertek : ertekek)
            Lista->sor(felirat + ertek);
    };
    const auto mappa = [](const QString &ut) { return QDir::toNativeSeparators(ut); };
    const RendszerAdatok gep = rendszerAdatok();

    Lista->clear();
    kiemelt(ProgramCim());
    Lista->sor("");
    Lista->sor("Kezelő kódja/neve   : " + QString::number(KezeloAzonosito) + " / " + KezeloNev);
    Lista->sor("");
    kiemelt("Könyvtárak");
    Lista->sor("Saját   könyvtár : " + mappa(ProgramKonyvtar));
    Lista->sor("Munka   könyvtár : " + mappa(MunkaKonyvtar));
    Lista->sor("Cég adatkönyvtár : " + mappa(MunkaKonyvtar + "/" + CegKonyvtar));
    Lista->sor("");
    kiemelt("Rendszer adatok");
    mind("Op. rendszer: ", gep.opRendszer);
    mind("Felhasználó : ", gep.felhasznalo);
    Lista->sor("");
    mind("CPU típusa  : ", gep.processzorok);
    Lista->sor("Fiz.memória : " + QString::number(gep.memoriaMB) + " MB");
    mind("Videokártya : ", gep.videokartyak);
    Lista->sor("");
    mind("Hálókártya  : ", gep.halokartyak);
    Lista->sor("");
    mind("Nyomtató    : ", QPrinterInfo::availablePrinterNames());
}

QStringList TRendInfoForm::sorok() const
{
    QStringList szovegek;
    for (int i = 0; i < Lista->count(); ++i)
        szovegek << Lista->item(i)->text();
    return szovegek;
}

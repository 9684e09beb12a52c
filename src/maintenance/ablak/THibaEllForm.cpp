#include "maintenance/ablak/THibaEllForm.h"

THibaEllForm::THibaEllForm() : ListaAblak("Hiba ellenőrzés", HAVIHIBA_FEJ.leftJustified(125))
{
    BezarasGomb->setDefault(true);
    kapcsol(CBHonap, &QComboBox::activated, this, [this] { betolt(); });
}

bool THibaEllForm::megnyit(const HonapTartomany &honapok)
{
    CBHonap->setCurrentIndex(honapok.tol == honapok.ig ? honapok.tol : 0);
    ListaAblak::megnyit();
    return Lista->count() == 0;
}

HonapTartomany THibaEllForm::honapok() const
{
    const int honap = CBHonap->currentIndex();
    return honap == 0 ? HonapTartomany() : HonapTartomany{honap, honap};
}

void THibaEllForm::sorok()
{
    for (const QString &hiba : HaviHibak(honapok()))
        Lista->sor(hiba);
    JavitasGomb->setEnabled(Lista->count() > 0);
}

QString THibaEllForm::tetelek() const
{
    return Lista->count() == 0 ? "Nem találtam hibát." : ListaAblak::tetelek();
}

void THibaEllForm::javitas()
{
    if (!kerdes("Összepárosítsam a számfejtéseket és a munkaidő adatokat, amelyek nem találják egymást?"))
        return;
    int javitott = 0;
    for (const int honap : honapok())
        javitott += HaviMunkaidokJavitasa(honap);
    betolt();
    uzenet(javitott == 0 ? "Nem volt mit javítani." : QString("%1 munkaidő adatot javítottam.").arg(javitott));
}

bool HibaEllenorzesUtan(const HonapTartomany &honapok)
{
    return !kerdes("Előtte lefuttassunk egy hibaellenőrzést?") || ablak<THibaEllForm>().megnyit(honapok) ||
           kerdes("Hibát találtam. Ennek ellenére folytassuk?");
}

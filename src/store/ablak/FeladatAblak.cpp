#include "store/ablak/FeladatAblak.h"
#include "store/ablak/HonapValaszto.h"

FeladatLap::FeladatLap(const QString &cim, Utana utana) : Lap(cim), m_utana(utana) {}

ValasztoBox *FeladatLap::honap(const QString &cim, Integer &hova, const QString &nincs)
{
    auto *uj = valasztoKotes(mezo(cim, new HonapValaszto(nincs)), hova);
    kot([] {},
        [=, this] {
            if (uj->currentIndex() == 0)
                elutasit(uj, "Válasszon hónapot!");
        });
    return uj;
}

ValasztoBox *FeladatLap::zaroHonap(const QString &cim, HonapTartomany &idoszak, const QString &nincs)
{
    auto *uj = honap(cim, idoszak.ig, nincs);
    kot([] {},
        [=, this, &idoszak] {
            if (idoszak.ig < idoszak.tol)
                elutasit(uj, FORDITOTT_IDOSZAK);
        });
    return uj;
}

void FeladatLap::betolt()
{
    if (!RendbenGomb) {
        Csik = szelesMezo(new QProgressBar);
        // An empty bar looks like a field to fill in: it comes with the first step, and has its room, so that nothing
        // jumps.
        QSizePolicy hely = Csik->sizePolicy();
        hely.setRetainSizeWhenHidden(true);
        Csik->setSizePolicy(hely);
        Csik->hide();
        RendbenGomb = gomb("&Rendben", [this] { rendben(); });
        MegseGomb = megseGomb();
    }
    Lap::betolt();
}

void FeladatLap::rendben()
{
    ment();
    fut();
    if (m_utana == Bezar)
        accept();
}

void FeladatLap::fut()
{
    QWidgetList tiltottak;
    for (auto *resz : findChildren<QWidget *>(Qt::FindDirectChildrenOnly))
        if (resz != Csik && !resz->isWindow() && resz->isEnabled())
            tiltottak += resz;
    m_fut = true;
    Csik->setFormat("Feldolgozás: %p%");
    for (QWidget *resz : tiltottak)
        resz->setEnabled(false);
    QCoreApplication::processEvents(QEventLoop::ExcludeUserInputEvents); // what still waits may change a choice
    const auto vege = qScopeGuard([&] {
        QCoreApplication::processEvents(); // what was clicked and typed meanwhile is lost here
        for (QWidget *resz : tiltottak)
            resz->setEnabled(true);
        m_fut = false;
        Csik->hide();
        folytatas()->setFocus();
    });
    const HaladasCsikon halad(Csik);
    feladat();
}

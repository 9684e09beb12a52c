#include "masterdata/ablak/TRendezForm.h"
#include "masterdata/Rendezesek.h"

TRendezForm::TRendezForm()
{
    setWindowTitle("Rendezés");
    auto *lap = new QVBoxLayout(this);
    lap->setContentsMargins(40, 30, 40, 30);
    lap->addWidget(new QLabel("Rendezés folyamatban, kis türelmet..."));
}

void TRendezForm::kozben(const std::function<void()> &muvelet)
{
    show();
    // Nothing speaks to the desktop while files are sorted, so the window must be painted before.
    for (const QDeadlineTimer hatarido(1000); !windowHandle()->isExposed() && !hatarido.hasExpired();) {
        QThread::msleep(10);
        QCoreApplication::processEvents(QEventLoop::ExcludeUserInputEvents);
    }
    repaint();
    const auto bezaras = qScopeGuard([this] { close(); });
    muvelet();
}

void TRendezForm::sorszamRendezes()
{
    kozben(DolgozoSorszamRendezes);
    uzenet("A dolgozók sorszámra rendezése megtörtént.");
    Jogviszonyrendezes();
}

void TRendezForm::nevsorRendezes()
{
    kozben(DolgozoNevsorRendezes);
    uzenet("A dolgozók névsorba rendezése megtörtént.");
    Jogviszonyrendezes();
}

void TRendezForm::dolgExport()
{
    QString ut;
    kozben([&] { ut = DolgExport(); });
    uzenet("A dolgozó export elkészült. A fájl útvonala és neve:\n" + QDir::toNativeSeparators(ut));
}

void TRendezForm::haviRendezes()
{
    kozben(HaviFileokRendezese);
    uzenet("A rendezés megtörtént!");
}

TBJRendezesForm::TBJRendezesForm() : Urlap("Rendezés")
{
    Label1->setAlignment(Qt::AlignHCenter);
    szelesMezo(Label1);
    for (QRadioButton *valasztas : {RBneRendezze, RBnevsorba, RBsorszam})
        szelesMezo(valasztas)->installEventFilter(this);
}

bool TBJRendezesForm::megnyit(int honap)
{
    m_honap = honap;
    return Urlap::megnyit();
}

void TBJRendezesForm::betolt()
{
    Label1->setText("Válasszon!");
    RBnevsorba->setChecked(true);
}

void TBJRendezesForm::rendez()
{
    Label1->setText("Rendezés...");
    Label1->repaint();
    if (RBnevsorba->isChecked())
        BerjNevsorRendezes(m_honap);
    else if (RBsorszam->isChecked())
        BerjSorszamRendezes(m_honap);
    accept();
}

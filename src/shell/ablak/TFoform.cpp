#include "shell/ablak/TFoform.h"
#include "platform/Utvonal.h"
#include "platform/ablak/Nyomtato.h"
#include "platform/ablak/TValasztoForm.h"
#include "shell/Megnyitas.h"
#include "shell/Program.h"
#include "shell/ablak/Fomenu.h"
#include "shell/ablak/Indulas.h"
#include "store/Datumok.h"
#include "store/HasznalatiNaplo.h"
#include "store/Jogok.h"
#include "store/Katalogus.h"
#include "store/Kiadas.h"
#include "store/mentes/Visszatoltes.h"

#include <QPrinterInfo>

namespace
{
constexpr int SZEL = 24; // between the controls and the window's edge
constexpr int CEGNEV_SZELES = 640;

void betuMeret(QWidget *w, double pont, bool vastag = false)
{
    QFont betu = w->font();
    betu.setPointSizeF(pont);
    betu.setBold(vastag);
    w->setFont(betu);
}

Integer nyomtatoSorszam(const QString &nev)
{
    return Integer(QPrinterInfo::availablePrinterNames().indexOf(nev));
}

// Holds the number of the printer in the desktop's list.
RekordFile<Integer> alapNyomtatoFajl()
{
    return RekordFile<Integer>(utvonal({ProgramKonyvtar, "alapnyom.dta"}),
                               nyomtatoSorszam(QPrinterInfo::defaultPrinterName()));
}
} // namespace

TFoform::TFoform()
{
    auto *lap = centralWidget();
    MenuEpites(menuBar(), Fomenu());

    betuMeret(ProgramCimke, 20);
    ProgramCimke->setStyleSheet("color: #5b7690");
    betuMeret(UserNeve, 12, true);
    betuMeret(Label11, 12, true);
    Label11->setToolTip("Munkadátum");
    Label11->setMinimumHeight(NyomtGomb->sizeHint().height()); // they stand in one line
    betuMeret(LokalisCimke, 12, true);
    LokalisCimke->setText("Figyelem! Ne rögzíts adatot, csak betekintő (lokális) mód!");
    LokalisCimke->setStyleSheet(FIGYELMEZTETO);
    LabelBej->setText("bejelentkezve");

    auto *adatok = new QFormLayout(GroupBox1);
    adatok->addRow("Forráskód:", Label14);
    adatok->addRow("Programfájl:", Label17);

    KonyveltCegNev->setReadOnly(true);
    KonyveltCegNev->setFocusPolicy(Qt::NoFocus);
    KonyveltCegNev->setFixedSize(CEGNEV_SZELES, 40);
    KonyveltCegNev->setStyleSheet(FEJLEC + "border: none; padding: 0; background: transparent");
    kapcsol(Evvalaszto, &QComboBox::activated, this, [this, lap] {
        lap->setFocus(); // the next key must not open another year
        if (Evvalaszto->currentText() == AktualisEv)
            return;
        KonyveltEvValasztas(Evvalaszto->currentText());
        cegevUjranyitasa();
    });
    betuMeret(Evvalaszto, 14);
    auto *ceg = new QGridLayout(GroupBox2);
    ceg->setContentsMargins(32, 26, 32, 28);
    ceg->setHorizontalSpacing(20);
    ceg->setVerticalSpacing(18);
    ceg->addWidget(new QLabel("Könyvelt cég:"), 0, 0);
    ceg->addWidget(KonyveltCegNev, 0, 1);
    ceg->addWidget(new QLabel("Könyvelt év:"), 1, 0);
    ceg->addWidget(Evvalaszto, 1, 1, Qt::AlignLeft);

    for (QWidget *w :
         {static_cast<QWidget *>(NyomtGomb), static_cast<QWidget *>(GroupBox1), static_cast<QWidget *>(GroupBox2)})
        w->setParent(lap);
    auto *nyomtato = menuBar()->findChild<QAction *>("Nyomtatbelltsa1");
    connect(NyomtGomb, &QPushButton::clicked, nyomtato, &QAction::trigger);
    // Where the menu does not allow it, the button does not either.
    connect(nyomtato, &QAction::changed, NyomtGomb, [=, this] { NyomtGomb->setEnabled(nyomtato->isEnabled()); });

    lap->setFocusPolicy(Qt::ClickFocus); // no key presses a button before the user has chosen one
    lap->setFocus();
    lap->installEventFilter(this);
    startTimer(60'000); // the window can stay the active one all night
}

QLabel *TFoform::cimke()
{
    if (!centralWidget())
        setCentralWidget(new QWidget);
    return new QLabel(centralWidget());
}

bool TFoform::elokeszites()
{
    CEGrek = {};
    KezeloAzonosito = 0;
    KezeloNev.clear();
    MaiDatum = naptarbol = MaiNap();
    const MunkaMappa mappa = MunkadirBeolvas();
    if (mappa == MunkaMappa::Nincs)
        return false;
    RendszerdatumBeolvasas();

    setWindowTitle(ProgramCim());
    ProgramCimke->setText(ProgramCim());
    LokalisCimke->setVisible(mappa == MunkaMappa::Lokalis);
    Label11->setText(MaiDatum);
    Label14->setText(FORRASKOD_HONAPJA);
    Label17->setText(ProgramDatum);
    const QPixmap kep(utvonal({ProgramKonyvtar, "PVNembl.bmp"}));
    SajatLogo->setPixmap(kep);
    SajatLogo->setVisible(!kep.isNull());
    kezeloKiiras();
    return true;
}

void TFoform::kezeloKiiras()
{
    UserNeve->setText(KezeloNev);
    UserNeve->setVisible(!KezeloNev.isEmpty());
    LabelBej->setVisible(!KezeloNev.isEmpty());
    elrendezes();
}

void TFoform::cegKiiras()
{
    const QString nev = CEGrek.nev.szoveg().trimmed();
    int pont = 22;
    do // a long name in smaller letters
        betuMeret(KonyveltCegNev, pont, true);
    while (KonyveltCegNev->fontMetrics().horizontalAdvance(nev) > CEGNEV_SZELES - 10 && --pont > 10);
    KonyveltCegNev->setText(nev);
    KonyveltCegNev->setCursorPosition(0);
    Evvalaszto->setCurrentText(AktualisEv);
    Label11->setText(MaiDatum);
}

void TFoform::nyomtatoKiiras()
{
    int melyik = -1;
    const QStringList nyomtatok = QPrinterInfo::availablePrinterNames();
    if (!nyomtatok.isEmpty())
        vedett([&] { melyik = alapNyomtatoFajl().olvas(); });
    const QString nev = nyomtatok.value(melyik);
    if (!nev.isEmpty())
        nyomtato().setPrinterName(nev);
    NyomtGomb->setText(nev.isEmpty() ? "Állítson be alapnyomtatót!"
                                     : "Beállított nyomtató: " + QString(nev).replace("&", "&&"));
    elrendezes();
}

void TFoform::nyomtatoBeallitas()
{
    auto &form = ablak<TValasztoForm>();
    form.setWindowTitle("Nyomtató beállítása");
    form.oszlopok("Nyomtató neve                           ");
    form.Lista->clear();
    for (const QString &nev : QPrinterInfo::availablePrinterNames())
        form.Lista->sor(nev, form.Lista->count());
    form.listapoz = nyomtatoSorszam(nyomtato().printerName());
    if (form.Lista->count() == 0)
        uzenet("Ezen a számítógépen nincs telepített nyomtató.");
    else if (form.megnyit()) {
        alapNyomtatoFajl().felulir(0, form.Lista->rekord());
        nyomtatoKiiras();
    }
    HNiras("Nyomtató átállítása: " + nyomtato().printerName());
}

void TFoform::menuJogok()
{
    const auto sorok = JLSTfile.munka().rekordok();
    MenuJogositas(menuBar(), Fomenu(), [&](int jog) {
        return KezeloAzonosito == RENDSZER_OPERATOR ||
               (jog != RENDSZER_OPERATOR && KezeloJogosult(sorok, KezeloAzonosito, CEGrek.cegkod, jog));
    });
}

void TFoform::kilepes()
{
    if (kerdes("Biztosan ki akar lépni?"))
        ProgramVege();
}

void TFoform::closeEvent(QCloseEvent *esemeny)
{
    esemeny->ignore();
    vedett([this] {
        if (!kerdes("Biztosan ki akar lépni?"))
            return;
        HNiras("Kilépés a programból - " + windowTitle());
        ProgramVege();
    });
}

bool TFoform::event(QEvent *mi)
{
    if (mi->type() == QEvent::WindowActivate || mi->type() == QEvent::Timer)
        napvaltas();
    return QMainWindow::event(mi);
}

void TFoform::napvaltas()
{
    const QString ma = MaiNap(), eddig = MaiDatum;
    if (ma == eddig || eddig != naptarbol || !isActiveWindow() || QApplication::activeModalWidget())
        return;
    MaiDatum = naptarbol = ma;
    if (HetiBerDatum == eddig)
        HetiBerDatum = ma;
    Label11->setText(ma);
    QTimer::singleShot(0, this, [] { vedett(MunkanapKezdete); }); // no window opens while this one is being activated
}

bool TFoform::eventFilter(QObject *kinek, QEvent *mi)
{
    if (kinek == centralWidget() && mi->type() == QEvent::Resize)
        elrendezes();
    return QMainWindow::eventFilter(kinek, mi);
}

void TFoform::elrendezes()
{
    for (QWidget *w : centralWidget()->findChildren<QWidget *>(Qt::FindDirectChildrenOnly))
        w->adjustSize();
    const int szeles = centralWidget()->width(), magas = centralWidget()->height();
    const auto kozep = [](const QWidget *w, int tol, int ig) { return (tol + ig - w->width()) / 2; };
    const auto fuggoKozep = [](const QWidget *w, int tol, int ig) { return (tol + ig - w->height()) / 2; };
    const auto alja = [](const QWidget *w) { return w->y() + w->height(); };
    const auto jobbja = [](const QWidget *w) { return w->x() + w->width(); };

    UserNeve->move(szeles - UserNeve->width() - SZEL, 12);
    LabelBej->move(jobbja(UserNeve) - LabelBej->width(), alja(UserNeve));
    ProgramCimke->move(kozep(ProgramCimke, 0, szeles), magas / 7);
    Label11->move(SZEL, magas - Label11->height() - SZEL);
    NyomtGomb->move(jobbja(Label11) + 32, Label11->y());
    GroupBox1->move(SZEL, Label11->y() - GroupBox1->height() - 12);
    GroupBox2->move(kozep(GroupBox2, 0, szeles), fuggoKozep(GroupBox2, alja(ProgramCimke), GroupBox1->y()));
    SajatLogo->move(kozep(SajatLogo, jobbja(GroupBox1), szeles),
                    fuggoKozep(SajatLogo, GroupBox1->y(), alja(GroupBox1)));
    LokalisCimke->move(kozep(LokalisCimke, 0, szeles), fuggoKozep(LokalisCimke, alja(ProgramCimke), GroupBox2->y()));
}

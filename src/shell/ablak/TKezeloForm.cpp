#include "shell/ablak/TKezeloForm.h"
#include "shell/Kezelok.h"
#include "shell/ablak/TKezeloValForm.h"
#include "store/Jogok.h"
#include "store/Katalogus.h"
#include "store/Szovegek.h"

namespace
{
// The number behind a line is the operator, the company or the right.
void sor(TExtListBox *lista, const QString &szoveg, int szam, bool pipa, bool valaszthato = true)
{
    lista->sor(szoveg, szam);
    auto *uj = lista->item(lista->count() - 1);
    uj->setCheckState(pipa ? Qt::Checked : Qt::Unchecked);
    uj->setFlags(valaszthato ? uj->flags() : Qt::NoItemFlags);
}

// Fills a list anew; the same line stays selected when it can still be chosen, else the first one.
void ujratolt(TExtListBox *lista, const std::function<void()> &sorok)
{
    const QSignalBlocker csend(lista);
    const int eddig = std::max(lista->currentRow(), 0);
    lista->clear();
    sorok();
    const auto *sor = lista->item(eddig);
    lista->setCurrentRow(sor && sor->flags() & Qt::ItemIsEnabled ? eddig : 0);
}
} // namespace

TKezeloForm::TKezeloForm() : Urlap("Kezelők beállítása")
{
    auto *listak = new QWidget;
    auto *racs = new QGridLayout(listak);
    racs->setContentsMargins(0, 0, 0, 0);
    racs->setHorizontalSpacing(12);
    struct Oszlop {
        TExtListBox *lista;
        const char *fej;
        int betuk;
    };
    int hanyadik = 0;
    for (const Oszlop &o : {Oszlop{KLista, "SSz Kezelő neve", 26},
                            {CLista, " Kód Cég neve             Adószám", 40},
                            {FLista, "Funkció leírása", 31}}) {
        auto *fej = new QLabel(o.fej);
        fej->setFont(listaBetu());
        fej->setStyleSheet(FEJLEC + "padding-left: 24px");
        fej->setBuddy(o.lista);
        racs->addWidget(fej, 0, hanyadik);
        racs->addWidget(o.lista, 1, hanyadik++);
        o.lista->setMinimumSize(o.lista->fontMetrics().horizontalAdvance(QString(o.betuk, 'n')) + 50,
                                (o.lista->fontMetrics().height() + 4) * int(JogMegnevezesek().size() + 1));
        connect(o.lista, &QListWidget::itemChanged, this, [this, lista = o.lista](QListWidgetItem *sor) {
            lista->setCurrentItem(sor); // a click on the tick alone does not select the line
            // After the event, because the list is filled anew.
            QTimer::singleShot(0, this, [=, this] { vedett([&] { pipa(lista); }); });
        });
    }
    szelesMezo(listak);
    kapcsol(KLista, &QListWidget::currentRowChanged, this, [this] { cegek(); });
    kapcsol(CLista, &QListWidget::currentRowChanged, this, [this] { jogok(); });
}

void TKezeloForm::betolt()
{
    ujratolt(KLista, [this] {
        for (const ULSTtype &kezelo : ULSTfile.munka().rekordok())
            sor(KLista, BalraToltes(kezelo.ssz, 3) + " " + KezeloNeve(kezelo), kezelo.ssz, kezelo.aktiv);
    });
    cegek();
}

void TKezeloForm::cegek()
{
    const int kezelo = KLista->rekord();
    ujratolt(CLista, [&] {
        if (kezelo < 0)
            return;
        const auto engedelyek = JLSTfile.munka().rekordok();
        const bool mindegyik = KezeloJogosult(engedelyek, kezelo, 0, CegHozzaferes);
        sor(CLista, "     Minden céghez hozzáférhet", 0, mindegyik);
        for (const VORTYtype &ceg : CEGfile.munka().rekordok())
            sor(CLista, BalraToltes(ceg.cegkod, 4) + " " + FixSzelesseg(ceg.nev, 20) + " " + ceg.adosz, ceg.cegkod,
                mindegyik || KezeloJogosult(engedelyek, kezelo, ceg.cegkod, CegHozzaferes), !mindegyik);
    });
    jogok();
}

void TKezeloForm::jogok()
{
    ujratolt(FLista, [this] {
        const auto *ceg = CLista->currentItem();
        if (!ceg)
            return;
        if (ceg->checkState() != Qt::Checked) {
            FLista->sor("Nincs hozzáférési jog");
            FLista->item(0)->setFlags(Qt::NoItemFlags);
            return;
        }
        const auto engedelyek = JLSTfile.munka().rekordok();
        int jog = 0;
        for (const QString &nev : JogMegnevezesek()) {
            sor(FLista, nev, jog, KezeloJogosult(engedelyek, KLista->rekord(), CLista->rekord(), jog),
                jog != CegHozzaferes);
            ++jog;
        }
    });
}

void TKezeloForm::pipa(const TExtListBox *lista)
{
    const bool be = lista->currentItem()->checkState() == Qt::Checked;
    const int kezelo = KLista->rekord(), ceg = CLista->rekord();
    if (lista == KLista)
        KezeloModositas(kezelo, [&](ULSTtype &k) { k.aktiv = be; });
    else if (lista == CLista)
        JogIras(kezelo, ceg, CegHozzaferes, be);
    else {
        // Rights can be set only where the access is granted; those for all companies count only once it is on record.
        JogIras(kezelo, ceg, CegHozzaferes, true);
        JogIras(kezelo, ceg, FLista->rekord(), be);
    }
    cegek(); // shows what the tick has led to
}

void TKezeloForm::ujKezelo()
{
    auto &adatai = ablak<TKezeloValForm>();
    adatai.megnyit(TKezeloValForm::UjFelvetele);
    betolt();
    for (int i = 0; i < KLista->count(); ++i) // the rights that are given next are his
        if (KLista->item(i)->data(Qt::UserRole) == adatai.kezelo())
            KLista->setCurrentRow(i);
    KLista->setFocus();
}

void TKezeloForm::modosit()
{
    const auto kezelok = ULSTfile.munka().rekordok();
    const auto kezelo =
        std::find_if(kezelok.begin(), kezelok.end(), [this](const ULSTtype &k) { return k.ssz == KLista->rekord(); });
    if (kezelo == kezelok.end())
        return;
    ablak<TKezeloValForm>().megnyit(TKezeloValForm::Modositas, *kezelo);
    betolt();
    KLista->setFocus();
}

#include "masterdata/ablak/TJRform.h"

#include "masterdata/Rendezesek.h"
#include "masterdata/ablak/TJRlapForm.h"
#include "rules/Keresesek.h"
#include "rules/Kodtablak.h"
#include "rules/Szabalyok.h"
#include "rules/UjRekordok.h"
#include "store/Hozzaferes.h"
#include "store/ablak/THelpForm.h"
#include "store/ablak/TNyomt.h"

namespace
{
QString kod(const QListWidgetItem *sor)
{
    return sor->text().left(8);
}

// Fills a list beside the main one; the line that was selected stays so.
void feltolt(TExtListBox *lista, std::span<const JRtype> tetelek)
{
    const int poz = lista->currentRow();
    lista->clear();
    for (const JRtype &tetel : tetelek) {
        lista->sor(JogcimSor(tetel));
        lista->setMarked(lista->count() - 1, JogcimCsoportcim(tetel));
    }
    lista->setCurrentRow(poz < lista->count() ? poz : -1);
}
} // namespace

TJRform::TJRform() : RekordLista("Jogcímek listája", JOGCIM_FEJ.leftJustified(120))
{
    Lista->valasztas = [this] { valasztando() ? kivalaszt() : modositas(); };
    Lista->illik = [](const QString &sor, const QString &keresett) { return sor.indexOf(keresett) >= 4; };
    Kereses->tajekoztatok("A keresést az ESC-pel hagyhatja abba, ENTER a következőre lép", {});

    const auto alsoLista = [this](QLabel *cim, QPushButton *gomb, TExtListBox *lista, int arany) {
        auto *keret = szelesMezo(new QWidget);
        auto *racs = new QGridLayout(keret);
        racs->setContentsMargins(0, 0, 0, 0);
        racs->setVerticalSpacing(3);
        cim->setStyleSheet(FEJLEC);
        racs->addWidget(cim, 0, 0);
        racs->addWidget(lista, 1, 0, 1, 2);
        racs->addWidget(gomb, 0, 1);
        racs->setColumnStretch(0, 1);
        lista->illik = [](const QString &, const QString &) { return false; }; // only the main list is searched
        lista->setMinimumHeight(lista->fontMetrics().height() * 8 * arany);
        static_cast<QVBoxLayout *>(layout())->setStretchFactor(keret, arany);
    };
    alsoLista(sablonLabel, TiltasGomb, Lista2, 2);
    alsoLista(tiltottLabel, FeloldasGomb, Lista3, 1);
    for (const auto &[egyik, masik] : std::initializer_list<std::pair<QWidget *, QWidget *>>{
             {Lista, Lista2}, {Lista2, TiltasGomb}, {TiltasGomb, Lista3}, {Lista3, FeloldasGomb}})
        setTabOrder(egyik, masik);
    connect(qApp, &QApplication::focusChanged, this, [this](QWidget *, QWidget *uj) {
        if (uj != Lista && uj != Lista2 && uj != Lista3)
            return;
        TiltasGomb->setEnabled(uj == Lista2);
        FeloldasGomb->setEnabled(uj == Lista3);
        if (uj != Lista)
            Lista->keresesVege();
    });
}

void TJRform::ide(const JogcimHely &hely, const QString &cim)
{
    m_hely = hely;
    m_sablon.clear();
    setWindowTitle(cim);
    listapoz = -1;
    Lista2->clear();
    Lista3->clear();

    const bool bertabla = hely.bertabla();
    Lista->setMinimumHeight(Lista->fontMetrics().height() * (bertabla ? 8 : 38));
    for (QWidget *mezo :
         std::initializer_list<QWidget *>{Lista2->parentWidget(), Lista3->parentWidget(), FelGomb, LeGomb})
        mezo->setVisible(bertabla);
    Lista->parentWidget()->layout()->activate();
    layout()->activate();
    resize(minimumSize()); // each kind opens in its own size
}

void TJRform::megnyitCeges()
{
    ide({}, "Céges alap jogcímek kezelése");
    megnyit();
}

void TJRform::megnyitKozponti()
{
    ide({.allomany = &JOGCkozpontifile}, "Központi (alap) jogcímek kezelése");
    megnyit();
}

void TJRform::megnyitBertabla(const DOLGtype &dolgozo, const JVtype &jogviszony, const JVMtype &munkakor)
{
    ide({.allomany = &BERTABLAfile, .ssz = jogviszony.ssz, .jvssz = jogviszony.jvssz, .JVMssz = munkakor.JVMssz},
        QString("Bértábla (%1) ").arg(dolgozo.ssz) + DolgozoNeve(dolgozo) +
            QString(" %1/%2. jogviszony (%3)").arg(jogviszony.jvssz).arg(munkakor.JVMssz).arg(jogviszony.jelleg));
    const auto sablon = BertablaFajlHozzarendeles(jogviszony).rekordok();
    m_sablon.assign(sablon.begin(), sablon.end());
    megnyit();
}

void TJRform::megnyitSablon(int sablon)
{
    ide({.allomany = &BTfile, .sablon = sablon}, BertablaCimek.value(sablon - 1) + BTfile.nev(sablon).mid(2));
    megnyit();
}

std::optional<JRtype> TJRform::valaszt()
{
    ide({}, "Céges alap jogcímek kezelése");
    return RekordLista::valaszt();
}

QString TJRform::tetelek() const
{
    return QString("%1/%2 tétel").arg(Lista->currentRow() + 1).arg(Lista->count() + Lista2->count());
}

void TJRform::betolt()
{
    KivalasztGomb->setVisible(valasztando());
    (valasztando() ? KivalasztGomb : HozzaadGomb)->setDefault(true);
    RekordLista::betolt();
}

void TJRform::sorok()
{
    RekordLista::sorok();
    if (!m_hely.bertabla())
        return;
    m_tiltottak.clear();
    for (const JRtype &tetel : BERTILTOfile.munka().rekordok())
        if (m_hely.ide(tetel))
            m_tiltottak.push_back(tetel);
    feltolt(Lista3, m_tiltottak);

    QSet<QString> kihagyva;
    for (const TExtListBox *lista : {Lista, Lista3})
        for (int i = 0; i < lista->count(); ++i)
            kihagyva.insert(kod(lista->item(i)));
    std::vector<JRtype> tobbiek;
    std::ranges::copy_if(m_sablon, std::back_inserter(tobbiek),
                         [&](const JRtype &tetel) { return !kihagyva.contains(JobbraToltes(tetel.kod, 8)); });
    feltolt(Lista2, tobbiek);
}

void TJRform::hozzaadas()
{
    JRtype uj;
    if (FejlesztoiMod() && listazott() && kerdes("Megtartsam a jogcím beállításait az újhoz?"))
        uj = *listazott();
    Belyegez(uj);
    hozzaad(uj, ablak<TJRlapForm>().itt(m_hely));
    Lista->setFocus();
}

void TJRform::rendezes()
{
    if (kockazatosKerdes("Biztosan rendezhetem?"))
        JogcimFileRendezes(fajl());
    betolt();
    Lista->setFocus();
}

void TJRform::nyomtat()
{
    nyomtatas([this](Nyomtatas &ny) { JogcimNyomtatas(ny, m_hely, windowTitle()); });
}

void TJRform::segitseg()
{
    Sugo("pvn_jrhlp.txt", "Segítség", [](const QString &szoveg) { return TorvenyiErtekekkel(szoveg); });
    Lista->setFocus();
}

void TJRform::tiltas()
{
    Lista2->setFocus(); // for the next one
    if (const auto *sor = Lista2->currentItem()) {
        const auto jogcimek = JOGCfile.munka().rekordok();
        const auto jogcim =
            std::ranges::find_if(jogcimek, [&](const JRtype &r) { return JobbraToltes(r.kod, 8) == kod(sor); });
        if (jogcim == jogcimek.end())
            throw Elutasitas("Ez a jogcím nincs benne a céges listában, ezért nem tiltható.");
        JRtype tiltott = *jogcim;
        m_hely.kulcsok(tiltott);
        BERTILTOfile.munka().hozzafuz(tiltott);
        betolt();
    }
}

void TJRform::feloldas()
{
    Lista3->setFocus();
    if (const int i = Lista3->currentRow(); i >= 0) {
        (void)BERTILTOfile.munka().torol(i, m_tiltottak[std::size_t(i)]);
        betolt();
    }
}

#include "payroll/ablak/HaviListaAblak.h"

#include "rules/Keresesek.h"

HaviListaAblak::HaviListaAblak(const QString &cim, const QString &fej, const QString &alsoFej)
    : JogviszonyJelolo(cim, fej)
{
    m_jelologombok->setContentsMargins(0, 0, 0, 0);
    m_jelologombok->addStretch();
    szelesMezo(m_jelologombok->parentWidget())->setSizePolicy(QSizePolicy::Preferred, QSizePolicy::Fixed);

    Ekivalasztva->setStyleSheet("font-weight: bold; background: #fff6cc");
    auto *alsoFejsor = new QLabel(alsoFej);
    alsoFejsor->setFont(listaBetu());
    alsoFejsor->setStyleSheet(FEJLEC);
    alsoFejsor->setIndent(4);
    auto *also = szelesMezo(new QWidget);
    auto *lap = new QVBoxLayout(also);
    lap->setContentsMargins(0, 0, 0, 0);
    lap->setSpacing(3);
    lap->addWidget(Ekivalasztva);
    lap->addWidget(alsoFejsor);
    lap->addWidget(AlsoLista, 1);
    const int sormagas = JVlista->fontMetrics().height() + 4;
    JVlista->setMinimumHeight(sormagas * 15);
    AlsoLista->setMinimumHeight(sormagas * 6);
    static_cast<QVBoxLayout *>(layout())->setStretchFactor(JVlista->parentWidget(), 2);

    enterre(CBHonap, [this] { JVbetoltGomb->setFocus(); });
    kapcsol(CBHonap, &QComboBox::currentIndexChanged, this, [this] { urites(); });
    kapcsol(JVlista, &QListWidget::currentRowChanged, this, [this] { alsoBetoltes(); });
    kapcsol(JVlista, &QListWidget::itemChanged, this, [this] { gombokBeallitasa(); });
    kapcsol(AlsoLista, &QListWidget::currentRowChanged, this, [this] { gombokBeallitasa(); });
    JVlista->valasztas = [this] {
        if (AlsoLista->count() > 0) {
            AlsoLista->setCurrentRow(0);
            AlsoLista->setFocus();
        }
    };
    AlsoLista->illik = [](auto &, auto &) { return false; }; // only the relationships are searched
    const auto billentyu = [this](const QKeySequence &melyik, QWidget *hol, auto kezelo) {
        kapcsol(new QShortcut(melyik, hol, nullptr, nullptr, Qt::WidgetShortcut), &QShortcut::activated, this, kezelo);
    };
    billentyu(Qt::Key_Plus, JVlista, [this] { ujTetel(); });
    billentyu(Qt::Key_Escape, AlsoLista, [this] {
        AlsoLista->setCurrentRow(-1);
        JVlista->setFocus();
    });
}

QPushButton *HaviListaAblak::jelologomb(const QString &felirat, std::function<void()> kezelo)
{
    auto *uj = gomb(felirat, std::move(kezelo));
    auto *vege = m_jelologombok->itemAt(m_jelologombok->count() - 1);
    const int hol = m_jelologombok->count() - (vege && vege->spacerItem());
    if (hol > 0)
        setTabOrder(m_jelologombok->itemAt(hol - 1)->widget(), uj);
    m_jelologombok->insertWidget(hol, uj);
    return uj;
}

JogviszonySor HaviListaAblak::kivalasztottFrissen()
{
    const JogviszonySor *sor = kivalasztott();
    const auto friss = sor ? sor->frissen() : std::nullopt;
    if (!friss) {
        jvBetoltes();
        throw Elutasitas(ELTUNT);
    }
    return *friss;
}

void HaviListaAblak::betolt()
{
    CBHonap->setCurrentIndex(ElozoHonap());
    urites();
    m_utolso.reset();
}

void HaviListaAblak::urites()
{
    m_betoltve = false;
    mutat({});
}

void HaviListaAblak::jvBetoltes()
{
    if (honap() == 0)
        return;
    m_betoltve = true;
    mutat(jogviszonyok(honap()));
    JVlista->setFocus();
}

void HaviListaAblak::szamfejtettekJelolese()
{
    mutat(szamfejtettek(honap()));
    JVlista->setFocus();
}

void HaviListaAblak::mutat(std::vector<JogviszonySor> sorok)
{
    // Whoever was selected stays so; in a month that lacks him it is the same place in the list.
    if (const JogviszonySor *kie = kivalasztott())
        m_utolso = *kie;
    if (m_utolso) {
        const auto hol = std::ranges::find_if(sorok, [&](const JogviszonySor &s) {
            return s.jogviszony.kulcs() == m_utolso->jogviszony.kulcs() &&
                   s.munkakor.kulcs() == m_utolso->munkakor.kulcs();
        });
        if (hol != sorok.end())
            listapoz = int(hol - sorok.begin());
    }
    m_sorok = std::move(sorok);
    listaValtozott();
    {
        const QSignalBlocker csend(JVlista);
        ListaAblak::betolt();
    }
    alsoBetoltes();
}

void HaviListaAblak::alsoBetoltes()
{
    {
        const QSignalBlocker csend(AlsoLista);
        AlsoLista->clear();
        Ekivalasztva->clear();
        if (const JogviszonySor *kie = kivalasztott()) {
            alsoSorok(*kie);
            Ekivalasztva->setText(QString("(%1) %2, ").arg(kie->jogviszony.ssz).arg(DolgozoNeve(kie->dolgozo)) +
                                  kie->munkakor.munkakor);
        }
    }
    gombokBeallitasa();
}

void HaviListaAblak::gombokBeallitasa()
{
    for (QPushButton *gomb : {MindetGomb, EgysemGomb, ForditGomb, SzamfEllGomb})
        gomb->setEnabled(m_betoltve);
}

void HaviListaAblak::rendezes(void (TRendezForm::*hogyan)())
{
    if (!kockazatosKerdes("Egészen biztosan rendezhetem?"))
        return;
    (ablak<TRendezForm>().*hogyan)();
    jvBetoltes();
}

#include "platform/ablak/ListaAblak.h"

ListaAblak::ListaAblak(const QString &cim, const QString &fej) : Urlap(cim)
{
    Fejsor->setFont(listaBetu());
    Fejsor->setStyleSheet(FEJLEC);
    Fejsor->setIndent(4); // above the text of the lines
    auto *keret = new QWidget;
    auto *lap = new QVBoxLayout(keret);
    lap->setContentsMargins(0, 0, 0, 0);
    lap->setSpacing(3);
    lap->addWidget(Fejsor);
    lap->addWidget(Lista, 1);
    auto *also = new QHBoxLayout;
    also->addWidget(Kereses, 1);
    also->addWidget(TetelLabel);
    lap->addLayout(also);
    szelesMezo(keret);
    oszlopok(fej);
    Lista->setMinimumHeight(Lista->fontMetrics().height() * 14);
    connect(Lista, &QListWidget::currentRowChanged, this, [this](int sor) {
        if (sor >= 0)
            listapoz = sor;
        szamlalo();
    });
}

void ListaAblak::oszlopok(const QString &fej, const QString &utanuk)
{
    Fejsor->setText(fej);
    Lista->setMinimumWidth(Fejsor->fontMetrics().horizontalAdvance(fej + utanuk) + 30);
}

void ListaAblak::hosszuLista(int sorok)
{
    Lista->setMinimumHeight(Lista->fontMetrics().height() * sorok);
}

void ListaAblak::pipasLista()
{
    Fejsor->setIndent(Fejsor->indent() + style()->pixelMetric(QStyle::PM_IndicatorWidth) +
                      2 * (style()->pixelMetric(QStyle::PM_FocusFrameHMargin) + 1));
}

std::vector<std::size_t> ListaAblak::jeloltSorok() const
{
    std::vector<std::size_t> mind;
    for (int i = 0; i < Lista->count(); ++i)
        if (Lista->item(i)->checkState() == Qt::Checked)
            mind.push_back(std::size_t(i));
    return mind;
}

void ListaAblak::jeloles(const std::function<bool(bool volt)> &uj)
{
    {
        const QSignalBlocker csend(Lista);
        for (int i = 0; i < Lista->count(); ++i) {
            QListWidgetItem *sor = Lista->item(i);
            sor->setCheckState(uj(sor->checkState() == Qt::Checked) ? Qt::Checked : Qt::Unchecked);
        }
    }
    Lista->viewport()->update();
    jelolesValtozott();
}

QPushButton *ListaAblak::jelologomb(const QString &felirat, bool be)
{
    auto *uj = gombokMelle(new QPushButton(felirat));
    uj->setAutoDefault(false);
    kapcsol(uj, &QPushButton::clicked, this, [this, be] { mindetJeloli(be); });
    return uj;
}

void ListaAblak::showEvent(QShowEvent *esemeny)
{
    if (!std::exchange(m_sorrendben, true))
        tabSorrend();
    Lista->horizontalScrollBar()->setValue(0); // the last one may have left it at the end of the lines
    Urlap::showEvent(esemeny);
}

// The list was made before the window's other controls, of which those in the groups above it come first.
void ListaAblak::tabSorrend()
{
    const auto teteje = [this](const QWidget *w) { return w->mapTo(this, QPoint()).y(); };
    const auto folotte = [&](const QWidget *w) {
        while (w != this && !qobject_cast<const QGroupBox *>(w))
            w = w->parentWidget();
        return w != this && teteje(w) < teteje(Fejsor);
    };
    QWidgetList sorrend;
    for (QWidget *w = nextInFocusChain(); w != this; w = w->nextInFocusChain())
        if (w->focusPolicy() & Qt::TabFocus && w->window() == this)
            sorrend += w;
    std::ranges::stable_partition(sorrend, folotte);
    for (qsizetype i = 1; i < sorrend.size(); ++i)
        setTabOrder(sorrend[i - 1], sorrend[i]);
}

void ListaAblak::done(int eredmeny)
{
    Lista->keresesVege();
    Urlap::done(eredmeny);
}

void ListaAblak::betolt()
{
    {
        const QSignalBlocker csend(Lista);
        Lista->clear();
        sorok();
    }
    Lista->setCurrentRow(listapoz < Lista->count() ? listapoz : -1);
    szamlalo();
}

QString ListaAblak::tetelek() const
{
    return QString("%1/%2 tétel").arg(Lista->currentRow() + 1).arg(Lista->count());
}

#include "platform/ablak/TExtListBox.h"
#include "platform/ablak/Ablak.h"

TExtListBox::TExtListBox()
    : FontItem(listaBetu()), illik([](const QString &sor, const QString &keresett) { return sor.contains(keresett); })
{
    setFont(listaBetu());
    setUniformItemSizes(true);
    setAlternatingRowColors(true);
    setAutoScroll(true);
    kapcsol(this, &QListWidget::itemDoubleClicked, this, [this] { valasztas(); });
}

void TExtListBox::sor(const QString &szoveg, int rekord)
{
    auto *uj = new QListWidgetItem(szoveg);
    uj->setData(Qt::UserRole, rekord);
    addItem(uj);
}

void TExtListBox::pipasSor(const QString &szoveg, bool jelolt)
{
    sor(szoveg);
    item(count() - 1)->setCheckState(jelolt ? Qt::Checked : Qt::Unchecked);
}

void TExtListBox::setMarked(int i, bool be)
{
    if (!item(i))
        return;
    item(i)->setData(MARKED, be);
    item(i)->setData(Qt::FontRole, be ? QVariant(FontItem) : QVariant());
    item(i)->setData(Qt::ForegroundRole, be ? QVariant(QBrush(QColor("#c0221c"))) : QVariant());
}

void TExtListBox::keresesVege()
{
    kereso.clear();
    keresesValtozott();
}

bool TExtListBox::keres(const QString &szoveg, int honnan)
{
    const QString keresett = szoveg.toUpper();
    for (int i = std::max(honnan, 0); i < count(); ++i) {
        if (illik(item(i)->text().toUpper(), keresett)) {
            setCurrentRow(i);
            return true;
        }
    }
    return false;
}

void TExtListBox::keyPressEvent(QKeyEvent *gomb)
{
    const QString betu = gomb->text();
    const bool enter = gomb->key() == Qt::Key_Return || gomb->key() == Qt::Key_Enter;
    if (enter && kereso.isEmpty())
        vedett([this] { valasztas(); });
    else if (enter)
        keres(kereso, currentRow() + 1);
    else if (gomb->key() == Qt::Key_Escape && !kereso.isEmpty())
        keresesVege();
    else if (betu == " " && kereso.isEmpty()) { // begins no search: every line has blanks
        if (currentItem() && currentItem()->data(Qt::CheckStateRole).isValid())
            QListWidget::keyPressEvent(gomb); // ticks the line
    } else if (!betu.isEmpty() && betu[0] > u'\x1f' && betu[0] != u'\x7f' &&
               !(gomb->modifiers() & (Qt::ControlModifier | Qt::AltModifier))) {
        if (keres(kereso + betu, kereso.isEmpty() ? 0 : currentRow())) {
            kereso += betu;
            keresesValtozott();
        }
    } else
        QListWidget::keyPressEvent(gomb);
}

void TExtListBox::focusInEvent(QFocusEvent *fokusz)
{
    // Qt makes the first line current without showing it, and a button would then act on that line.
    if (currentItem())
        return QListWidget::focusInEvent(fokusz);
    const QSignalBlocker csend(this);
    QListWidget::focusInEvent(fokusz);
    setCurrentItem(nullptr);
}

KeresoSor::KeresoSor(TExtListBox *lista) : m_lista(lista)
{
    auto *sor = new QHBoxLayout(this);
    sor->setContentsMargins(0, 0, 0, 0);
    sor->addWidget(KeresoLabel);
    sor->addWidget(TajekLabel);
    sor->addStretch();
    KeresoLabel->setStyleSheet("font-weight: bold; padding-right: 32px");
    // The list keeps its place, and the hint its whole length, when a search begins.
    setMinimumHeight(KeresoLabel->sizeHint().height());
    setMinimumWidth(fontMetrics().horizontalAdvance("Keressük: Kovács János" + m_keresesKozben) + 40);
    lista->keresesValtozott = [this] { frissit(); };
    frissit();
}

void KeresoSor::tajekoztatok(const QString &keresesKozben, const QString &keresesElott)
{
    m_keresesKozben = keresesKozben;
    m_keresesElott = keresesElott;
    frissit();
}

void KeresoSor::frissit()
{
    const bool keres = !m_lista->kereso.isEmpty();
    KeresoLabel->setText(keres ? "Keressük: " + m_lista->kereso : QString());
    KeresoLabel->setVisible(keres);
    TajekLabel->setText(keres ? m_keresesKozben : m_keresesElott);
    TajekLabel->setStyleSheet(keres ? FIGYELMEZTETO : "color: #5b6875");
}

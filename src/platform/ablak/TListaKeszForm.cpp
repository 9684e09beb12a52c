#include "platform/ablak/TListaKeszForm.h"
#include "platform/ablak/Ablak.h"

namespace
{
constexpr int VARAKOZAS_MS = 300;
}

TListaKeszForm::TListaKeszForm()
{
    setModal(true); // keeps it in front
    setMinimumWidth(480);
    Csik->setRange(0, 100);
    Feladat->setReadOnly(true);
    Feladat->setAlignment(Qt::AlignCenter);
    Feladat->setFocusPolicy(Qt::NoFocus);
    auto *lap = new QVBoxLayout(this);
    lap->addWidget(new QLabel("Feldolgozás"));
    lap->addWidget(Feladat);
    lap->addWidget(Csik);
    lap->addWidget(MegseGomb, 0, Qt::AlignRight);
    MegseGomb->setFocusPolicy(Qt::NoFocus); // an Enter too many must not press it
    MegseGomb->setAutoDefault(false);
    connect(MegseGomb, &QPushButton::clicked, this, &QDialog::reject);
}

void TListaKeszForm::mutat(const QString &feladat, int szazalek)
{
    if (!m_ota.isValid())
        return;
    if (!isVisible() && m_ota.elapsed() > VARAKOZAS_MS)
        show();
    if (!feladat.isEmpty())
        Feladat->setText(feladat);
    Csik->setValue(szazalek);
    if (isVisible())
        QCoreApplication::processEvents(m_leallithato ? QEventLoop::AllEvents : QEventLoop::ExcludeUserInputEvents);
    if (m_leallitva)
        throw Elutasitas(QString()); // the clerk knows why
}

void TListaKeszForm::kozben(const std::function<void()> &muvelet, const QString &cim)
{
    setWindowTitle(cim);
    Feladat->setText("Adatok összegyűjtése...");
    MegseGomb->setEnabled(m_leallithato);
    m_ota.start();
    const auto vege = qScopeGuard([this] {
        m_ota.invalidate();
        if (isVisible())
            QCoreApplication::processEvents(); // what was clicked and typed meanwhile is lost here
        close();
    });
    muvelet();
}

void TListaKeszForm::leallithatoKozben(const std::function<void()> &muvelet)
{
    m_leallithato = true;
    m_leallitva = false;
    const auto vege = qScopeGuard([this] { m_leallithato = m_leallitva = false; });
    const HaladasCsikon itt(nullptr); // a sheet's own bar has no "Mégse"
    kozben(muvelet);
}

void TListaKeszForm::reject()
{
    m_leallitva = m_leallithato;
    QDialog::reject();
}

bool TListaKeszForm::event(QEvent *mi)
{
    if (mi->type() == QEvent::WindowBlocked) // by a question, which it would cover; the next step shows it again
        hide();
    return QDialog::event(mi);
}

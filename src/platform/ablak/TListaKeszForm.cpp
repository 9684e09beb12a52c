#include "platform/ablak/TListaKeszForm.h"

namespace
{
constexpr int VARAKOZAS_MS = 300;
}

TListaKeszForm::TListaKeszForm()
{
    setWindowTitle("Lista készítése folyamatban");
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
    connect(MegseGomb, &QPushButton::clicked, this, &QDialog::close);
}

void TListaKeszForm::mutat(const QString &feladat, int szazalek)
{
    if (m_ota.isValid() && !isVisible() && m_ota.elapsed() > VARAKOZAS_MS) {
        show();
        QCoreApplication::processEvents(QEventLoop::ExcludeUserInputEvents);
    }
    if (!feladat.isEmpty())
        Feladat->setText(feladat);
    Csik->setValue(szazalek);
    if (isVisible())
        repaint();
}

void TListaKeszForm::kozben(const std::function<void()> &muvelet)
{
    Feladat->setText("Adatok összegyűjtése...");
    m_ota.start();
    const auto vege = qScopeGuard([this] {
        m_ota.invalidate();
        close();
    });
    muvelet();
}

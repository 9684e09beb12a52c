#include "platform/ablak/TListaKeszForm.h"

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
    if (!feladat.isEmpty())
        Feladat->setText(feladat);
    Csik->setValue(szazalek);
    if (isVisible())
        repaint();
}

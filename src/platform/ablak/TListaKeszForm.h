#pragma once
#include <QtWidgets>

// Shows how far a long list or copy is. The caller shows and closes it; whatever runs meanwhile moves it.
class TListaKeszForm : public QDialog
{
public:
    TListaKeszForm();
    void mutat(const QString &feladat, int szazalek);

    QProgressBar *Csik = new QProgressBar;
    QLineEdit *Feladat = new QLineEdit("Feladat");
    QPushButton *MegseGomb = new QPushButton("&Mégse");

protected:
    void showEvent(QShowEvent *) override { Csik->setValue(0); }
};

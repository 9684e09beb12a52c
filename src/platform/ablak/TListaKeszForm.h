#pragma once
#include <QtWidgets>

// Shows how far a long list or copy is; whatever runs meanwhile moves it.
class TListaKeszForm : public QDialog
{
public:
    TListaKeszForm();
    void mutat(const QString &feladat, int szazalek);
    // Stands on the screen while the operation runs, unless that is over in a moment.
    void kozben(const std::function<void()> &muvelet, const QString &cim = "Lista készítése folyamatban");
    // The same for a list that changes nothing: "Mégse" stops it.
    void leallithatoKozben(const std::function<void()> &muvelet);

    QProgressBar *Csik = new QProgressBar;
    QLineEdit *Feladat = new QLineEdit("Feladat");
    QPushButton *MegseGomb = new QPushButton("&Mégse");

protected:
    void showEvent(QShowEvent *) override { Csik->setValue(0); }
    bool event(QEvent *mi) override;
    void reject() override;

private:
    QElapsedTimer m_ota; // valid while an operation runs
    bool m_leallithato = false, m_leallitva = false;
};

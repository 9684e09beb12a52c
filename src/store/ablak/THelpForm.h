#pragma once
#include "platform/ablak/Urlap.h"

// Shows a text file of the program folder: help, the message wall, notices.
class THelpForm : public Urlap
{
public:
    THelpForm();
    QString helpfilenev;
    std::function<QString(const QString &)> kitoltes; // of places in the text that hold a value

    QPlainTextEdit *Lista = szelesMezo(new QPlainTextEdit);
    QLabel *Label1 = gombokMelle(new QLabel("Kérjük, olvassa el, fontos információk!"));
    QCheckBox *CBtorolheto = gombokMelle(new QCheckBox("&Ne jelenjen meg többé ez az üzenet, törölhető."));
    QPushButton *BezarasGomb = gomb("&Bezárás", [this] { reject(); });

protected:
    void betolt() override;
    QWidget *elsoMezo() override { return BezarasGomb; }
};

// What every help button does.
void Sugo(const QString &fajlnev, const QString &cim = "Segítség",
          const std::function<QString(const QString &)> &kitoltes = {});

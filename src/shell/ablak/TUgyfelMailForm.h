#pragma once
#include "platform/ablak/Mezok.h"
#include "platform/ablak/Urlap.h"

// Sends a request for help to the support mailbox, with the company's data attached.
class TUgyfelMailForm : public Urlap
{
public:
    TUgyfelMailForm();
    bool megnyit(const QString &melleklet);

    QGroupBox *feladoCsoport = csoport("Feladó");
    QLineEdit *EFeladoMail = mezo("Feladó e-mail cím", new QLineEdit);
    QLineEdit *EFeladoNev = mezo("Feladó név", new QLineEdit);
    QLabel *korzet = mezo("Feladó tel.", new QLabel("06"));
    MaszkEdit *EFeladoTel = mezo({}, new MaszkEdit("(99)999-9999"));
    QGroupBox *uzenetCsoport = csoport("Üzenet");
    QLineEdit *ETargy = mezo("Üzenet tárgya", new KijelzoEdit);
    QPlainTextEdit *ESzoveg = mezo("Üzenet", new QPlainTextEdit);
    QCheckBox *CBmentes = mezo(" ", new QCheckBox);
    QLabel *Einfo = gombokMelle(new QLabel);
    QPushButton *KuldesGomb = gomb("&Küldés", [this] { kuldes(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;
    bool bezarhato() override { return !m_kuld; }
    void done(int eredmeny) override;

private:
    void kitoltottseg();
    void info(const QString &szoveg, const char *szinek);
    QString EgyMailKuldese(); // what has failed, or nothing
    void kuldes();

    QString m_melleklet;
    bool m_kuld = false;
};

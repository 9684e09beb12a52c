#pragma once
#include "store/ablak/Lap.h"
#include "store/rekordok/EMCtype.h"

// The mail account that sends the company's payslips.
class TSMTPbeallForm : public Lap
{
    EMCtype m_beall, m_nyitott; // with readable texts

public:
    TSMTPbeallForm();

    QGroupBox *kiszolgalo = csoport("Kiszolgáló");
    SzovegEdit *ESMTPhostNev = szoveg("SMTP szerver neve", m_beall.smtphostnev);
    SzamEdit *ESMTPhostport = mezo("SMTP port", new SzamEdit(6));
    QLabel *portok = felirat("(Általában 587, 465 esetleg 25)");
    SzovegEdit *ESMTPuserNev = szoveg("SMTP felhasználói név", m_beall.smtpusernev);
    SzovegEdit *ESMTPpwd = szoveg("SMTP jelszó", m_beall.smtppwd);
    QGroupBox *kuldo = csoport("Küldő");
    SzovegEdit *EMailKuldoNev = szoveg("Mail küldő neve", m_beall.mailkuldonev);
    SzovegEdit *EMailKuldoCim = szoveg("Mail küldő e-mail címe", m_beall.mailkuldocim);

    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzites(); });
    QPushButton *GmailGomb = gomb("Gmail beállítása", [this] { szolgaltato(); });
    QPushButton *MasolasGomb = gomb("Beállítások másolása másik cég(ek)be", [this] { masolas(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;
    bool bezarhato() override;

private:
    void rogzites();
    void szolgaltato();
    void masolas();
};

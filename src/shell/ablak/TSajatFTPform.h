#pragma once
#include "platform/ablak/Mezok.h"
#include "platform/ablak/Urlap.h"

// The update of the program: the edition on the server, the installed one, and the download.
class TSajatFTPform : public Urlap
{
public:
    TSajatFTPform();
    bool telepitheto = false; // the installer has been started: the program ends
    // The edition on the server is empty when it is not known.
    bool megnyit(const QString &kiszolgaloVerzioja);
    // Downloads and closes without the user; true when a program file has come.
    bool felugyeletNelkul(const QString &kiszolgaloVerzioja);

    QLabel *Image1 = new QLabel, *Image2 = new QLabel, *Image3 = new QLabel;
    QLabel *LabelNet = new QLabel("Ismeretlen"), *LabelLocal = new QLabel;
    QWidget *verziok = felsoMezo(verzioLap());
    QLineEdit *Eszoveg = mezo("Állapot", new KijelzoEdit);
    QLineEdit *EFajlnev = mezo("Fájl", new KijelzoEdit);
    QProgressBar *Csik = mezo({}, new QProgressBar);
    QPushButton *LetoltesGomb = gomb("&Letöltés", [this] { letoltes(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;
    bool bezarhato() override;
    QWidget *elsoMezo() override { return LetoltesGomb->isEnabled() ? LetoltesGomb : MegseGomb; }

private:
    QWidget *verzioLap();
    void letoltes();

    QString m_kiszolgaloe; // its edition
    bool m_exeletoltve = false, m_fut = false, m_megszakitva = false;
};

// The check at start-up, when it is wanted. True when the installer has taken over and the program must end.
bool VanElerhetoFrissites();
// The check that the menu starts.
void Programfrisstsletltse();

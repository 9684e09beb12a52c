#pragma once
#include "platform/ablak/TListaKeszForm.h"
#include "platform/ablak/Urlap.h"
#include "store/mentes/Mentes.h"
#include "store/mentes/Visszatoltes.h"

// Backup and restore of the open company year.
class TMForm : public Urlap
{
public:
    TMForm();

    QLineEdit *EUtvonal = mezo("Útvonal", new QLineEdit);
    QPushButton *TallozasGomb = mezo({}, new QPushButton("Tallózás"));
    QListWidget *Flista = szelesMezo(new QListWidget); // what the operations have done
    QCheckBox *CBqpc = szelesMezo(new QCheckBox("Régi (QPC) csomagolás használata (nem javasoljuk a használatát)."));

    QPushButton *MentesGomb = muveletGomb("&Mentés", [this] {
        if (MentesMappaba(EUtvonal->text(), fajta(), naplo))
            BezarasGomb->setFocus(); // another Enter would do it again
    });
    QPushButton *BetoltesGomb = muveletGomb("&Visszatöltés", [this] { VisszatoltesMappabol(EUtvonal->text(), naplo); });
    QPushButton *EmailbolGomb = muveletGomb(
        "Visszatöltés E-mail-ből", [this] { VisszatoltesFajlbol(EUtvonal->text(), CBqpc->isChecked(), naplo); });
    QPushButton *MailbeGomb = muveletGomb("&E-mailben küldés", [this] { MentesLevelben(fajta(), naplo); });
    QPushButton *MailUgyfelszolgalatnak = muveletGomb("E-mail ügyfélszolgálatnak", [this] {
        if (MentesUgyfelszolgalatnak(naplo))
            accept();
    });
    QPushButton *BezarasGomb = gomb("&Bezárás", [this] { reject(); }); // with its check, which stores the path

protected:
    void betolt() override;
    QWidget *elsoMezo() override { return MentesGomb; }
    void done(int eredmeny) override;

private:
    QPushButton *muveletGomb(const QString &felirat, const std::function<void()> &muvelet)
    {
        return gomb(felirat, [=, this] { ablak<TListaKeszForm>().kozben(muvelet, windowTitle()); });
    }
    void utvonalTarolasa();
    void tallozas();
    CsomagFajta fajta() const { return CBqpc->isChecked() ? CsomagFajta::QPC : CsomagFajta::ZIP; }
    const Naplo naplo = [this](const QString &sor) {
        Flista->addItem(sor);
        Flista->setCurrentRow(Flista->count() - 1);
        Flista->viewport()->repaint();
    };
};

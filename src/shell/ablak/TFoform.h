#pragma once
#include "platform/ablak/Ablak.h"
#include "platform/ablak/Mezok.h"
#include "rules/EvTabla.h"

// The main window: the menu, the open company, who works and with which printer.
class TFoform : public QMainWindow
{
public:
    TFoform();
    // Finds the folders of the program. False: it cannot run.
    bool elokeszites();

    void kezeloKiiras();
    void cegKiiras();
    void nyomtatoKiiras();    // and makes the program print on the printer that was chosen last
    void nyomtatoBeallitas(); // lets the user choose it
    void menuJogok();         // enables the menu by the operator's rights
    void kilepes();

    QLabel *ProgramCimke = cimke();
    QLabel *LokalisCimke = cimke();
    QLabel *UserNeve = cimke();
    QLabel *LabelBej = cimke();
    QLabel *Label11 = cimke(); // the working date
    QLabel *SajatLogo = cimke();
    QPushButton *NyomtGomb = new QPushButton("Nyomtató");
    QGroupBox *GroupBox1 = new QGroupBox("Program");
    QLabel *Label14 = new QLabel; // the edition of the source
    QLabel *Label17 = new QLabel; // the date of the program file
    QGroupBox *GroupBox2 = new QGroupBox;
    QLineEdit *KonyveltCegNev = new QLineEdit;
    ValasztoBox *Evvalaszto = new ValasztoBox(IsmertEvek());
    QString naptarbol; // the working date that the calendar gave; whoever has typed another one keeps it

protected:
    bool event(QEvent *mi) override;
    bool eventFilter(QObject *kinek, QEvent *mi) override;
    void closeEvent(QCloseEvent *esemeny) override;

private:
    QLabel *cimke();
    void elrendezes();
    void napvaltas(); // follows the calendar when the program stays open over midnight
};

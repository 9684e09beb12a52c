#pragma once
#include "platform/ablak/Urlap.h"

// Stands on the screen while files are sorted or exported, and then tells what was done.
class TRendezForm : public QDialog
{
public:
    TRendezForm();

    // The employees and their relationships
    void sorszamRendezes();
    void nevsorRendezes();
    void dolgExport();

    void haviRendezes(); // of the files of all months

private:
    void kozben(const std::function<void()> &muvelet);
};

// Offers to sort the payroll headers of a month before they are listed.
class TBJRendezesForm : public Urlap
{
public:
    TBJRendezesForm();
    bool megnyit(int honap);

    QLabel *Label1 = new QLabel;
    QRadioButton *RBneRendezze = new QRadioButton("Ne rendezze az adatokat");
    QRadioButton *RBnevsorba = new QRadioButton("Névsorba rendezés");
    QRadioButton *RBsorszam = new QRadioButton("Sorszámra rendezés");
    QPushButton *RendbenGomb = gomb("Rendben", [this] { rendez(); });

protected:
    void betolt() override;
    QWidget *elsoMezo() override { return RendbenGomb; }

private:
    void rendez();

    int m_honap = 1;
};

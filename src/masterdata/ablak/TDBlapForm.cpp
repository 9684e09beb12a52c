#include "masterdata/ablak/TDBlapForm.h"

RekordFile<DBtype> BankszamlaFajl(Integer ssz)
{
    return ssz > 0 ? DBfile.munka() : DBmunkafile.munka();
}

TDBlapForm::TDBlapForm() : RekordLap("Bankszámla adatai")
{
    const auto mentheto = [this] { RogzitesGomb->setEnabled(!Eszla->ures() || !EIBAN->ures()); };
    connect(Eszla, &QLineEdit::textChanged, this, mentheto);
    connect(EIBAN, &QLineEdit::textChanged, this, mentheto);
    mentheto();
    elhagyaskor(EDEV, [this] { devizaEllenorzes(); });
    elhagyaskor(Efixft, [this] { fixEllenorzes(); });
    elhagyaskor(Eszaz, [this] {
        if (ertek(Eszaz) > 100) {
            uzenet("A százalék nem lehet nagyobb, mint 100! Módosítom!");
            Eszaz->setText("100");
        }
        if (fixEsSzazalek()) {
            uzenet("Egyszerre nem lehet fix összeg és % ! A fix összegű utalást nullázom!");
            Efixft->setText("0");
        }
    });
}

void TDBlapForm::devizaEllenorzes()
{
    if (EDEV->text().trimmed().size() != 3)
        EDEV->setText("HUF");
}

void TDBlapForm::fixEllenorzes()
{
    if (fixEsSzazalek()) {
        uzenet("Egyszerre nem lehet fix összeg és % ! A százalékos utalást nullázom!");
        Eszaz->setText("0");
    }
}

void TDBlapForm::rogzit()
{
    fixEllenorzes();
    devizaEllenorzes();
    RekordLap::rogzit(BankszamlaFajl(rek.ssz));
}

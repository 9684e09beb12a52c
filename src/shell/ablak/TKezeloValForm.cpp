#include "shell/ablak/TKezeloValForm.h"
#include "platform/ablak/Osszefesules.h"
#include "shell/Kezelok.h"
#include "store/Allapot.h"
#include "store/HasznalatiNaplo.h"

TKezeloValForm::TKezeloValForm() : Urlap({})
{
    for (SzovegEdit *mezo : {Edit1, Edit2})
        betuSzelesseg(mezo, 30);
    const auto lathatosag = [this] {
        Edit2->setEchoMode(CBlathato->isChecked() ? QLineEdit::Normal : QLineEdit::Password);
    };
    kapcsol(CBlathato, &QCheckBox::toggled, this, lathatosag);
    lathatosag();
    enterre(Edit2, [this] { RendbenGomb->click(); });
    const auto uresEllen = [this](SzovegEdit *mezo, const QString &szoveg) {
        if (mezo->text().trimmed().isEmpty() && !MegseGomb->hasFocus())
            uzenet(szoveg);
    };
    elhagyaskor(Edit1, [=, this] {
        if (mit == UjFelvetele || mit == Modositas)
            uresEllen(Edit1, "Nem megengedett az üres kezelő név!");
    });
    elhagyaskor(Edit2, [=, this] {
        if (mit == SajatJelszo && m_hanyadik > 1)
            uresEllen(Edit2, "Nem megengedett az üres jelszó!");
    });
}

void TKezeloValForm::betolt()
{
    setWindowTitle(mit == Belepes       ? "Bejelentkezés a rendszerbe"
                   : mit == UjFelvetele ? "Felvétel a kezelő listába"
                   : mit == SajatJelszo ? "Kérem az aktuális jelszót!"
                                        : "Kezelő módosítása");
    m_hanyadik = 1;
    Edit1->setText(mit == Modositas ? KezeloNeve(m_kezelo) : mit == SajatJelszo ? KezeloNev : QString());
    CBlathato->setChecked(false);
    Edit2->clear();
    Edit2->setPlaceholderText(mit == Modositas ? "változatlan" : "");
    Edit1->setVisible(mit != SajatJelszo);
    cimke(Edit1)->setVisible(mit != SajatJelszo);
    adjustSize();
}

void TKezeloValForm::rendben()
{
    const QString nev = Edit1->text().trimmed(), jelszo = Edit2->text().trimmed();
    switch (mit) {
    case Belepes:
        Bejelentkezes(nev, jelszo);
        if (KezeloAzonosito == 0)
            uzenet("Hibás név vagy jelszó. A program most bezárul, indítsa újra!");
        break;
    case UjFelvetele:
        if (!nev.isEmpty() && (m_kezelo.ssz = UjKezelo(nev, jelszo)) == 0)
            uzenet("Nem lehet több kezelőt felvinni. Lépjen kapcsolatba a forgalmazóval!");
        break;
    case SajatJelszo:
        sajatJelszo();
        return;
    case Modositas: {
        if (nev.isEmpty())
            break;
        const bool megvan = KezeloModositas(m_kezelo.ssz, [&](ULSTtype &kezelo) {
            if (!(kezelo.nev == m_kezelo.nev))
                throw KozbenModositva(lapAllapotok<QString>(KezeloNeve(m_kezelo), nev, KezeloNeve(kezelo),
                                                            [this](const QString &allapot) {
                                                                KezeloNevIras(m_kezelo, allapot);
                                                                Edit1->setText(allapot);
                                                            }));
            KezeloNevIras(kezelo, nev);
            if (!jelszo.isEmpty())
                KezeloJelszoIras(kezelo, jelszo);
        });
        uzenet(megvan ? "Módosítás tárolva." : "Nem sikerült a visszaírás!");
        break;
    }
    }
    accept();
}

void TKezeloValForm::sajatJelszo()
{
    const QString jelszo = Edit2->text().trimmed();
    const auto kovetkezo = [this](const QString &szoveg) {
        uzenet(szoveg);
        Edit2->clear();
        Edit2->setFocus();
        ++m_hanyadik;
    };
    if (m_hanyadik == 1) {
        if (const auto kezelo = KezeloKereses(KezeloNev, jelszo)) {
            m_kezelo = *kezelo;
            kovetkezo("Aktuális jelszó helyes!");
            setWindowTitle("Kérem az új jelszót!");
            return;
        }
        uzenet("Hibás saját jelszó!");
    } else if (m_hanyadik == 2) {
        m_ujJelszo = jelszo;
        kovetkezo("Kérem, ismételje meg az új jelszót!");
        return;
    } else if (jelszo != m_ujJelszo)
        uzenet("Hibás a jelszó megismétlése. Nem mentettem a változást!");
    else if (KezeloModositas(m_kezelo.ssz, [&](ULSTtype &kezelo) {
                 KezeloJelszoIras(kezelo, jelszo);
                 HNiras("Saját jelszó módosítása");
             }))
        uzenet("Az új jelszót mentettem!");
    else
        uzenet("Nem sikerült a visszaírás!");
    accept();
}

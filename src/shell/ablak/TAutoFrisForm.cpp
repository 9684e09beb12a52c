#include "shell/ablak/TAutoFrisForm.h"
#include "shell/AdatFrissites.h"

TAutoFrisForm::TAutoFrisForm() : Urlap("Adatbázisok frissítése")
{
    VerzioKiiras->setAlignment(Qt::AlignCenter);
    VerzioKiiras->setStyleSheet("font-weight: bold");
    static_cast<QVBoxLayout *>(layout())->insertWidget(0, VerzioKiiras);
    for (QWidget *mezo : std::initializer_list<QWidget *>{EfileNev, Csik})
        mezo->setMinimumWidth(420);

    const auto megerosites = [this](QCheckBox *mi, const QString &szoveg) {
        kapcsol(mi, &QCheckBox::clicked, this, [mi, szoveg] {
            if (mi->isChecked())
                mi->setChecked(kockazatosKerdes(szoveg));
        });
    };
    megerosites(CBjogcimFriss, "Valóban szeretné a bértáblák frissítését?");
    megerosites(CBujlista, "Ezzel az opcióval törölheti és újraépítheti a céges alap jogcímlistát. Ezt szeretné?");
}

bool TAutoFrisForm::megnyit(const QString &cim)
{
    hide(); // it may still stand behind the main window since the copying after the installation
    VerzioKiiras->setText(cim);
    m_felbeszakadt = false;
    Urlap::megnyit();
    return !m_felbeszakadt;
}

void TAutoFrisForm::telepitesUtaniMasolas(const QString &cim)
{
    VerzioKiiras->setText(cim);
    betolt();
    RBmindet->setChecked(true);
    show();
    RendbenGomb->click();
}

void TAutoFrisForm::betolt()
{
    RBfriss->setChecked(true);
    CBujlista->setChecked(false);
    CBjogcimFriss->setChecked(false);
    EfileNev->clear();
    EfileNev->setStyleSheet({});
    Csik->setValue(0);
    RendbenGomb->setEnabled(true);
    MegseGomb->setText("Mégse");
}

void TAutoFrisForm::frissites()
{
    m_felbeszakadt = true;
    AdatFrissites({RBmindet->isChecked(), CBujlista->isChecked(), CBjogcimFriss->isChecked()},
                  [this](const QString &fajl, int szazalek) {
                      EfileNev->setText(fajl);
                      EfileNev->end(false); // of a long path, the name of the file is seen
                      Csik->setValue(szazalek);
                      repaint();
                  });
    m_felbeszakadt = false;
    RendbenGomb->setEnabled(false);
    EfileNev->setText("A frissítés befejeződött");
    EfileNev->setStyleSheet("background: #2f855a; color: white; font-weight: bold");
    Csik->setValue(0);
    MegseGomb->setText("Bezárás");
    MegseGomb->setFocus();
}

#include "shell/ablak/TSajatFTPform.h"
#include "platform/Beallitasok.h"
#include "platform/Letoltes.h"
#include "platform/Utvonal.h"
#include "shell/Frissites.h"
#include "shell/Program.h"
#include "store/Hozzaferes.h"
#include "store/Katalogus.h"
#include "store/Kiadas.h"
#include "store/ablak/THelpForm.h"

TSajatFTPform::TSajatFTPform() : Urlap("Program frissítés")
{
    for (QLineEdit *mezo : {Eszoveg, EFajlnev})
        mezo->setMinimumWidth(340);
    QSizePolicy helye = Csik->sizePolicy();
    helye.setRetainSizeWhenHidden(true);
    Csik->setSizePolicy(helye);
}

QWidget *TSajatFTPform::verzioLap()
{
    auto *lap = new QWidget;
    auto *racs = new QGridLayout(lap);
    racs->setContentsMargins(20, 10, 20, 10);
    racs->setHorizontalSpacing(24);
    int oszlop = 0;
    for (QLabel *kep : {Image1, Image3, Image2})
        racs->addWidget(kep, 0, oszlop++, Qt::AlignCenter);
    racs->addWidget(LabelNet, 1, 0, Qt::AlignCenter);
    racs->addWidget(LabelLocal, 1, 2, Qt::AlignCenter);
    return lap;
}

bool TSajatFTPform::megnyit(const QString &kiszolgaloVerzioja)
{
    m_kiszolgaloe = kiszolgaloVerzioja;
    return Urlap::megnyit();
}

void TSajatFTPform::betolt()
{
    Csik->hide();
    telepitheto = m_exeletoltve = m_megszakitva = false;
    Eszoveg->clear();
    EFajlnev->clear();
    for (const auto &[kep, fajl] : {std::pair(Image1, "im1.bmp"), {Image2, "im2.bmp"}, {Image3, "im3.bmp"}})
        kep->setPixmap(QPixmap(utvonal({ProgramKonyvtar, fajl})));

    const QString sajat = VerzioSzoveg();
    const bool ujabb = sajat < m_kiszolgaloe.left(sajat.size());
    LabelNet->setText(m_kiszolgaloe.isEmpty() ? "Ismeretlen"
                                              : m_kiszolgaloe + " verzió" + (ujabb ? " letölthető!" : ""));
    LabelLocal->setText(sajat + " verzió telepítve");
    const QString stilus = "font-weight: bold; color: ";
    LabelNet->setStyleSheet(stilus + (ujabb ? "#c81e1e" : "black"));
    LabelLocal->setStyleSheet(stilus + (ujabb ? "#c81e1e" : "#1b7a36"));
    MegseGomb->setText("&Mégse");
    MegseGomb->setIcon({});
    LetoltesGomb->setEnabled(true);
}

void TSajatFTPform::letoltes()
{
    LetoltesGomb->setEnabled(false);
    m_fut = true;
    const auto vege = qScopeGuard([this] {
        m_fut = false;
        if (m_megszakitva)
            reject();
    });
    m_exeletoltve = LetoltesHTTP({[this](const QString &szoveg) { Eszoveg->setText(szoveg); },
                                  [this](const QString &nev) {
                                      EFajlnev->setText(nev);
                                      Csik->setVisible(!nev.isEmpty());
                                  },
                                  [this](qint64 megvan, qint64 osszesen) {
                                      Csik->setValue(osszesen > 0 ? int(100 * megvan / osszesen) : 0);
                                      return !m_megszakitva;
                                  }});
    if (!m_exeletoltve)
        return;
    Eszoveg->setText("Nyomja meg a \"Telepítés\" gombot!");
    MegseGomb->setText("&Telepítés");
    MegseGomb->setIcon(QIcon(utvonal({ProgramKonyvtar, "telepit.bmp"})));
    MegseGomb->setFocus();
}

bool TSajatFTPform::felugyeletNelkul(const QString &kiszolgaloVerzioja)
{
    m_kiszolgaloe = kiszolgaloVerzioja;
    betolt();
    setModal(true);
    show();
    MegseGomb->setEnabled(false);
    const auto vege = qScopeGuard([this] {
        MegseGomb->setEnabled(true);
        close();
    });
    letoltes();
    return m_exeletoltve;
}

bool TSajatFTPform::bezarhato()
{
    if (m_fut) { // first the download has to stop
        m_megszakitva = true;
        return false;
    }
    if (std::exchange(m_exeletoltve, false)) {
        telepitheto = TelepitesInditasa();
        if (telepitheto)
            ProgramVege();
        else
            uzenet("Nem tudom elindítani a telepítő programot (EXEnevez.exe), ezért a frissítés nem települt!");
    }
    return true;
}

namespace
{
bool automataKereses()
{
    return !FejlesztoiMunkaKonyvtar() && MaiDatum < AUTOMATA_FRISSITES_VEGE &&
           INTBEALLfile.munka().ertek().value_or(0) != 0;
}

QString verzioKeresese()
{
    QGuiApplication::setOverrideCursor(Qt::WaitCursor);
    const auto vege = qScopeGuard([] { QGuiApplication::restoreOverrideCursor(); });
    ListaBetoltesHTTP();
    return KiszolgaloVerzio();
}
} // namespace

bool VanElerhetoFrissites()
{
    const bool kell = automataKereses() || AutomataFrissitesKert(),
               lekerheto = kell && vanHalozat(beallitas("frissites_cim"));
    if (kell && !lekerheto && beallitasBe("nincs_internet_uzenet"))
        uzenet("Nincs internet");
    const QString verzio = lekerheto ? verzioKeresese() : KiszolgaloVerzio();
    if (verzio.isEmpty() || (verzio <= VerzioSzoveg() && MaiDatum < "9999.99.99"))
        return false;
    if (!lekerheto) {
        Sugo("frishelp.txt", "Frissítés érhető el!");
        return false;
    }
    auto &form = ablak<TSajatFTPform>();
    if (!AutomataFrissitesKert())
        form.megnyit(verzio);
    else if (!InternetProbalhato() || !form.felugyeletNelkul(verzio)) {
        uzenet("Nem tudom letölteni a frissítéseket. ÉRTESÍTSE A RENDSZERGAZDÁT!");
        return false;
    }
    return form.telepitheto;
}

void Programfrisstsletltse()
{
    const QString cim = beallitas("frissites_cim");
    if (cim.isEmpty()) {
        uzenet("A frissítések webcíme nincs megadva a program beállításai között.");
        return;
    }
    if (!vanHalozat(cim)) {
        KiszolgaloVerzio(); // one that was left behind is out of date
        uzenet("Nincs internet");
        return;
    }
    ablak<TSajatFTPform>().megnyit(verzioKeresese());
}

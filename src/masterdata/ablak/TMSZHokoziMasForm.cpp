#include "masterdata/ablak/TMSZHokoziMasForm.h"

#include "platform/Felsorolas.h"

TMSZHokoziMasForm::TMSZHokoziMasForm() : FeladatAblak("Hónapok közötti másolás", NyitvaMarad)
{
    connect(CBelozoEv, &QCheckBox::toggled, this, [this](bool elozoEvbol) {
        CBforrasHo->setEnabled(!elozoEvbol);
        if (elozoEvbol)
            CBforrasHo->setCurrentIndex(12);
    });
    kapcsol(CBcelTorles, &QCheckBox::clicked, this, [this] {
        if (CBcelTorles->isChecked())
            CBcelTorles->setChecked(kockazatosKerdes("Amennyiben ezt bejelöli, a célhónap adatai törlődnek a másolás "
                                                     "előtt (ha volt már tárolt adat)! Biztosan ezt szeretné?"));
    });
}

bool TMSZHokoziMasForm::megnyit(int honap)
{
    m_honap = honap;
    return FeladatAblak::megnyit();
}

void TMSZHokoziMasForm::betolt()
{
    FeladatAblak::betolt();
    CBforrasHo->setCurrentIndex(std::max(m_honap - 1, 0));
    CBcelho->setCurrentIndex(m_honap);
    RendbenGomb->setText("&Rögzítés");
    MegseGomb->setText("&Mégse");
}

void TMSZHokoziMasForm::feladat()
{
    if (!kockazatosKerdes("Biztosan másolhatom?"))
        return;
    const auto [aranyok, kimaradtak] = MegosztasMasolasa(valasztas);
    MegseGomb->setText("&Bezárás");
    QString szoveg = QString("A másolás megtörtént (%1 tétel).").arg(aranyok);
    if (!kimaradtak.isEmpty())
        szoveg += "\n\nKimaradtak, mert a cél hónapban már van megosztásuk:\n" + felsorolas(kimaradtak);
    uzenet(szoveg);
}

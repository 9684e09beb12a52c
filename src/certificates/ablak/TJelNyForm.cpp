#include "certificates/ablak/TJelNyForm.h"

#include "platform/Haladas.h"
#include "store/ablak/TNyomt.h"

TJelNyForm::TJelNyForm() : JogviszonyNyomtatas("Jelenléti ív nyomtatás", ROVID_FEJ)
{
    JVlista->valasztas = [] {}; // a sheet is printed for those who are ticked
    kapcsol(CBHonap, &QComboBox::activated, this, [this] { ujraszur(); });
    elhagyaskor(EMHirsz, [this] {
        if (EMHirsz->text() != m_irsz)
            ujraszur();
    });
    for (QWidget *szuro : {static_cast<QWidget *>(CBHonap), static_cast<QWidget *>(EMHirsz)})
        enterre(szuro, [this] { JVlista->setFocus(); });
}

QCheckBox *TJelNyForm::kiegeszito(const QString &cim)
{
    auto *uj = sajatSor(new QCheckBox(cim));
    kapcsol(uj, &QCheckBox::clicked, this, [this] { valasztas().tarol(); });
    return uj;
}

JelenletiIvValasztas TJelNyForm::valasztas() const
{
    return {CBalairas->isChecked(), CBnapOssz->isChecked(), CBnapNev->isChecked()};
}

void TJelNyForm::betolt()
{
    const auto tarolt = JelenletiIvValasztas::tarolt();
    CBalairas->setChecked(tarolt.alairas);
    CBnapOssz->setChecked(tarolt.osszesito);
    CBnapNev->setChecked(tarolt.napnevek);
    CBHonap->setCurrentIndex(MaiHonap());
    EMHirsz->clear();
    JogviszonyNyomtatas::betolt();
}

void TJelNyForm::ujraszur()
{
    JogviszonyNyomtatas::betolt();
    JVlista->setFocus();
}

std::vector<JogviszonySor> TJelNyForm::jogviszonyok()
{
    m_irsz = EMHirsz->text();
    const int honap = CBHonap->currentIndex();
    const Idoszak mikor(honap);
    std::vector<JogviszonySor> mind =
        JogviszonyLista(honap, {.szoveg = rovidSor,
                                .kell = [&](const JVtype &jv) { return mikor.erinti(jv.JVkezd, jv.JVvege); },
                                .inaktiv = true,
                                .kezd = &JVtype::JVkezd,
                                .vege = &JVtype::JVvege});
    std::erase_if(mind, [this](const JogviszonySor &s) { return !s.munkakor.mhirsz.szoveg().startsWith(m_irsz); });
    return mind;
}

void TJelNyForm::nyomtat()
{
    const int honap = CBHonap->currentIndex();
    const auto kik = jeloltekFrissen(
        "Súlyos hiba! Nem találom a dolgozó alapadatait! Kérjen segítséget a Forgalmazótól.", HonapSzoveg(honap));
    nyomtatas([&](Nyomtatas &ny) {
        for (const JogviszonySor &kie : haladva(kik))
            JelenletiIv(ny, kie, honap, valasztas());
    });
}

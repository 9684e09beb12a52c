#include "shell/ablak/TABEVtForm.h"
#include "platform/EgyuttIras.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "store/HasznalatiNaplo.h"

namespace
{
QString tevekenysegFajl()
{
    return utvonal({HelyMappa(Hely::Ceg), "tevdatum.txt"});
}

std::array<Datum, 2> tevekenysegIdopontjai()
{
    const QStringList datumok = szovegSorok(tevekenysegFajl());
    return {datumok.value(0), datumok.value(1)};
}
} // namespace

TABEVtForm::TABEVtForm() : Lap("ABEV törzsadatok megadása")
{
    Eallamp->addItems(OrszagokHaromBetuvel());
    Eallamp->setEditable(true);
    atirhato(Eallamp->lineEdit());
    kot([this] { allampBetoltes(); }, [this] { m_adatok.allamp = Eallamp->currentText().left(3); });

    // Addresses that were of the same kind stay so.
    connect(szekhely.jell, &QComboBox::activated, this, [this](int jelleg) {
        if (m_adatok.th_jell == m_adatok.all_jell)
            lakohely.jell->setCurrentIndex(jelleg);
        if (m_adatok.lev_jell == m_adatok.all_jell)
            levelezesi.jell->setCurrentIndex(jelleg);
    });
}

void TABEVtForm::allampBetoltes()
{
    // Older files hold the first two letters.
    const QString allamp = m_adatok.allamp.szoveg().trimmed();
    int hol = allamp.isEmpty() ? -1 : Eallamp->findText(allamp + " ", Qt::MatchStartsWith);
    if (hol < 0 && allamp.size() == 2)
        hol = Eallamp->findText(allamp, Qt::MatchStartsWith);
    Eallamp->setCurrentIndex(hol);
    if (hol < 0)
        Eallamp->setEditText(allamp);
}

void TABEVtForm::betolt()
{
    m_adatok = m_nyitott = ABEVCONFrek = ABEVCONFfile.munka().olvas();
    m_tevekenyseg = m_nyitottTevekenyseg = tevekenysegIdopontjai();
    Lap::betolt();
}

void TABEVtForm::rogzit()
{
    ment();
    naprakesz(m_tevekenyseg, m_nyitottTevekenyseg, tevekenysegIdopontjai());
    egyuttIr(HelyMappa(Hely::Ceg), [&] {
        HNiras("ABEV alapbeállítások módosítása");
        tarol(ABEVCONFfile.munka(), m_adatok, m_nyitott);
    });
    ABEVCONFrek = m_adatok;
    szovegSorokIrasa(tevekenysegFajl(), {m_tevekenyseg[0], m_tevekenyseg[1]});
    accept();
}

#include "payroll/ablak/TNapiOraForm.h"
#include "payroll/Munkaido.h"
#include "rules/Kieso.h"
#include "rules/Kodtablak.h"

static const QString TELJESITMENY = "Telj%";

TNapiOraForm::TNapiOraForm() : Lap("Napi óraszámok megadása")
{
    for (int nap = 1; nap <= Lista.size(); ++nap)
        connect(Lista[nap].ora, &QLineEdit::textEdited, this, [this, nap] {
            m_munkaido.orak[m_elseje + nap - 1].ora = Kerekites(2, ertek(Lista[nap].ora));
            m_beirt = true;
            osszesit();
        });
}

Tomb1<TNapiOraForm::Nap, 31> TNapiOraForm::napok()
{
    Tomb1<Nap, 31> sorok;
    for (int nap = 1; nap <= sorok.size(); ++nap) {
        if (nap == 1 || nap == 17)
            tablazat(ujOszlop(nap == 1 ? "A hónap első fele" : "A hónap második fele"), {"Óra", TELJESITMENY});
        auto *ora = legfeljebb(24, mezo("Nap", new SzamEdit(8)));
        sorok[nap] = {cimke(ora), ora, mezo({}, new SzamKijelzo(8))};
    }
    return sorok;
}

bool TNapiOraForm::szerkeszt(HMItype &munkaido, const JVMtype &munkakor, bool modosithato)
{
    m_hova = &munkaido;
    m_munkakor = munkakor;
    m_valtozott = false;
    MentesGomb->setEnabled(modosithato);
    OratorlesGomb->setEnabled(modosithato);
    megnyit();
    return m_valtozott;
}

void TNapiOraForm::betolt()
{
    m_munkaido = *m_hova;
    m_beirt = false;
    m_elseje = int(std::ranges::find(m_munkaido.napok, 1, &HMItype::Nap::nap) - m_munkaido.napok.begin()) + 1;
    const bool teljesitmeny = m_munkakor.bermod == Bermod::TeljBer || m_munkakor.bermod == Bermod::OraEsTelj;
    for (int nap = 1; nap <= Lista.size(); ++nap) {
        const auto [felirat, ora, telj] = Lista[nap];
        const int hely = m_elseje + nap - 1;
        const bool van = hely <= m_munkaido.napok.size() && m_munkaido.napok[hely].nap == nap;
        ora->setVisible(van);
        felirat->setVisible(van);
        telj->setVisible(van && teljesitmeny);
        if (!van)
            continue;
        const Integer kod = m_munkaido.napok[hely].kod;
        HMItype::Orak &orak = m_munkaido.orak[hely];
        orak.ora = Kerekites(2, orak.ora);
        felirat->setText(QString("%1. %2 (%3)").arg(nap).arg(NapNev(hely % 7), TavolletNev(kod).section(" (", 0, 0)));
        ora->setText(SzamFormazas(0, 2, orak.ora));
        telj->setText(kod == NapKod::Ledolgozott ? SzamFormazas(0, 2, orak.telj) : QString());
    }
    Szazalek->setVisible(teljesitmeny);
    for (QLabel *felirat : findChildren<QLabel *>())
        if (felirat->text() == TELJESITMENY)
            felirat->setVisible(teljesitmeny);
    osszesit();
}

void TNapiOraForm::osszesit()
{
    Ledolgozott->setText(SzamFormazas(0, 2, LedolgozottOrak(m_munkaido)));
    Szazalek->setText(SzamFormazas(0, 2, LedolgozottSzazalek(m_munkaido)));
    FizSzab->setText(SzamFormazas(0, 2, NapfajtaOrak(m_munkaido, NapKod::Szabadsag, m_munkakor.napiora, m_beirt)));
}

void TNapiOraForm::rendben()
{
    // With hours: they would not be paid. A monthly wage would rise by a whole day for an hour of overtime.
    std::vector<int> szabadok;
    const bool orakSzerint = Egyike(m_munkakor.bermod, {Bermod::Oradijas, Bermod::MunkaidoKeret, Bermod::OraEsTelj});
    for (int hely = 1; hely <= m_munkaido.napok.size(); ++hely)
        if (orakSzerint && m_munkaido.orak[hely].ora > 0 && m_munkaido.orak[hely].ora != m_hova->orak[hely].ora &&
            Egyike(m_munkaido.napok[hely].kod, {NapKod::Pihenonap, NapKod::Unnep}))
            szabadok.push_back(hely);
    if (!szabadok.empty() && kerdes(QString("%1 pihenőnapra vagy ünnepre is írt be órát. Ezek ledolgozott napok "
                                            "legyenek? Enélkül ezeket az órákat nem fizetném ki; a fizetett ünnep "
                                            "munka nélkül is jár.")
                                        .arg(szabadok.size())))
        for (const int hely : szabadok)
            m_hova->napok[hely].kod = NapKod::Ledolgozott;
    NapTipusSzamlalas(*m_hova);
    m_hova->orak = m_munkaido.orak;
    m_valtozott = true;
    accept();
}

void TNapiOraForm::oratorles()
{
    if (!kockazatosKerdes("Egészen biztosan töröljem a ledolgozott órákat?"))
        return;
    for (HMItype::Orak &nap : m_hova->orak)
        nap.ora = 0;
    m_valtozott = true;
    betolt();
}

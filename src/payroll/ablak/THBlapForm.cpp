#include "payroll/ablak/THBlapForm.h"

#include "store/Szovegek.h"

THBlapForm::THBlapForm(const QString &cim) : Lap(cim)
{
    elszamolva->setStyleSheet(FIGYELMEZTETO);
    for (QLineEdit *mezo : std::initializer_list<QLineEdit *>{EDatum, EElszam, ELevonas, Eutalva, EMegjegyz})
        kapcsol(mezo, &QLineEdit::textChanged, this, [this] { szamol(); });
    elhagyaskor(EDatum, [this] {
        // A day of another month can be meant: leaving it once more leads on to the note that it needs.
        const QString datum = EDatum->teljes();
        if (!honapban() && (std::exchange(m_kifogasolt, datum) != datum || !DatumLetezik(datum)))
            elutasit(EDatum, "Hibás dátum! Csak a kiválasztott hónap szerinti számfejthető!");
    });
}

bool THBlapForm::szerkeszt(int honap, const JVtype &kie, const HBtype &ber)
{
    m_honap = honap;
    jogviszony = kie;
    rek = m_nyitott = ber;
    m_taroltHonap = ber.sorszam == 0 ? 0 : ber.honap();
    m_kifogasolt.clear();
    return megnyit();
}

void THBlapForm::betolt()
{
    Lap::betolt();
    for (QWidget *mezo : std::initializer_list<QWidget *>{EDatum, EElszam, ELevonas, Eutalva})
        mezo->setEnabled(rek.rendezve == 0);
    elszamolva->setVisible(rek.rendezve != 0);
    szamol();
}

HBtype THBlapForm::beirt() const
{
    HBtype ber = rek;
    ber.elszam = ertek(EElszam);
    ber.levonas = ertek(ELevonas);
    ber.utalva = ertek(Eutalva);
    ber.adojarulek = HetiVonas(ber).osszesen();
    return ber;
}

bool THBlapForm::honapban() const
{
    return DatumLetezik(EDatum->teljes()) && EDatum->teljes().left(7) == HonapSzoveg(m_honap);
}

void THBlapForm::szamol()
{
    const HBtype ber = beirt();
    Ekifizetendo->setText(SzamFormazasElval(0, ' ', HetiPenztar(ber)));
    // A note explains what is unusual.
    const bool szokasos = honapban() && HetiPenztar(ber) >= 0 && (ber.teljes || ber.elszam > 0);
    RogzitesGomb->setEnabled(szokasos || !EMegjegyz->text().trimmed().isEmpty());
}

void THBlapForm::rogzit()
{
    ment();
    rek = beirt();
    // What was transferred before the transfers were blocked stays.
    if (jogviszony.banktilt && rek.utalva != 0 && rek.utalva != m_nyitott.utalva)
        elutasit(Eutalva, "Ebben a jogviszonyban tiltott a bankszámlára utalás, ezért ezt az összeget a dolgozó nem "
                          "kapná meg! Fizesse ki pénztárból!");
    if (rek.honap() != m_taroltHonap && rek.hatralek() != 0)
        if (const auto szamfejtes = LekesettSzamfejtes(jogviszony, rek.honap());
            szamfejtes && !kockazatosKerdes(QString("A dolgozó %1 havi számfejtése már elkészült (%2. számfejtés, "
                                                    "rögzítve: %3), ezért ezt a kifizetést nem vonja vissza. Ennek "
                                                    "ellenére rögzíthetem?")
                                                .arg(HonapNev(rek.honap()))
                                                .arg(szamfejtes->hanyadik)
                                                .arg(szamfejtes->rogzido)))
            return;
    HetiBerTarolas(rek, [this](const HBtype &tarolt) { naprakesz(rek, m_nyitott, tarolt); });
    accept();
}

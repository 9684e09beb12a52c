#include "certificates/ablak/TKerIgForm.h"

#include "certificates/Igazolas.h"
#include "rules/Keresesek.h"
#include "store/Szamok.h"
#include "store/ablak/TNyomt.h"

TKerIgForm::TKerIgForm() : Lap("Kereseti igazolás")
{
    CBegyeblevonasis->setToolTip(
        "(Tiszta nettó) nyomtatása, ebből már levonva az egyéb levonások (pl. tartási kötelezettség is)");
    kapcsol(CBfajta, &QComboBox::activated, this, [this] { atlagSzamitas(); });
    for (QCheckBox *b : {CBegyedi, CBegyeblevonasis})
        kapcsol(b, &QCheckBox::clicked, this, [this] { atlagSzamitas(); });
    elhagyaskor(EDatum, [this] {
        if (EDatum->teljes() != m_honapokElott.szoveg())
            atlagSzamitas();
    });
    kapcsol(CheckBox3, &QCheckBox::toggled, this, [this] { levonasMezoi(); });
}

void TKerIgForm::megnyit(const JogviszonyValasztas &kie)
{
    m_kie = {kie.dolgozo, kie.jogviszony, EvVegiMunkakor(kie.jogviszony, Tabla<JVMtype>(JVMfile)), {}};
    m_honapokElott = {};
    Igazolando(kie.dolgozo, kie.jogviszony).tavalyiEllenorzes();
    Lap::megnyit();
}

void TKerIgForm::betolt()
{
    m_honapok = KorabbiHonapok(m_kie.dolgozo, m_kie.jogviszony, MaiDatum);
    m_honapokElott = MaiDatum;
    m_letiltas = HaviLetiltas(m_kie.dolgozo, m_honapok.front());
    // How the clerk likes to compute it stays from one employee to the next.
    valasztas = {.fajta = valasztas.fajta,
                 .egyedi = valasztas.egyedi,
                 .egyebLevonasis = valasztas.egyebLevonasis,
                 .oraszam = valasztas.oraszam,
                 .vanLevonas = m_letiltas.has_value(),
                 .levonasOka = m_letiltas ? "letiltás" : "",
                 .levonas = SzamSzoveg(m_letiltas.value_or(0)),
                 .nincsCsod = !TavozikE(m_kie.jogviszony, MaiDatum)};
    Lap::betolt();
    Edit3->setText(QString::number(m_kie.jogviszony.ssz));
    ENev->setText(DolgozoNeve(m_kie.dolgozo));
    levonasMezoi();
    atlagSzamitas();
}

void TKerIgForm::levonasMezoi()
{
    for (QWidget *mezo :
         {static_cast<QWidget *>(Edit4), static_cast<QWidget *>(Edit2), static_cast<QWidget *>(MaskEdit1)})
        mezo->setEnabled(CheckBox3->isChecked());
}

void TKerIgForm::beolvas()
{
    ment();
    if (EDatum->ures())
        elutasit(EDatum, "Adja meg a nyomtatás dátumát!");
    if (m_honapokElott != valasztas.datum) {
        m_honapok = KorabbiHonapok(m_kie.dolgozo, m_kie.jogviszony, valasztas.datum);
        m_honapokElott = valasztas.datum;
    }
}

void TKerIgForm::atlagSzamitas()
{
    beolvas();
    Edit1->setText(SzamSzoveg(IgazoltAtlagkereset(m_kie, m_honapok, valasztas)));
}

void TKerIgForm::nyomtat()
{
    beolvas();
    if (valasztas.fajta < 0 && valasztas.atlag == "0")
        elutasit(CBfajta, "Válassza ki az átlagkereset számításának fajtáját!");
    if (valasztas.vanLevonas && QStringList{"", "0"}.contains(valasztas.levonas))
        elutasit(Edit2, "Adja meg a levonás összegét!");
    if (!valasztas.vanLevonas && m_letiltas &&
        !kockazatosKerdes("A munkabért letiltás terheli. Biztosan azt igazoljuk, hogy levonás nem terheli?"))
        return;
    if (valasztas.nincsCsod && TavozikE(m_kie.jogviszony, valasztas.datum) &&
        !kockazatosKerdes(
            "A \"Cég nem áll csődeljárás alatt\" mellett azt is igazoljuk, hogy a dolgozó nincs felmondás "
            "alatt. A kilépés dátuma " +
            m_kie.jogviszony.kilep + ". Biztosan jó lesz így?"))
        return;
    nyomtatas([this](Nyomtatas &ny) { KeresetiIgazolas(ny, m_kie, m_honapok, valasztas); }, Tajolas::Allo,
              "Kereseti igazolás");
    accept();
}

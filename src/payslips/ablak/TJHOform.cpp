#include "payslips/ablak/TJHOform.h"
#include "payslips/SzamfejtesekListaja.h"
#include "store/ablak/TNyomt.h"

TJHOform::TJHOform() : FeladatAblak("Jogcím havi összesítő")
{
    connect(CBmszbontva, &QCheckBox::toggled, this, [this] { munkaszam(); });
}

void TJHOform::osszesito()
{
    m_osszesito = true;
    setWindowTitle("Jogcím havi összesítő");
    megnyit();
}

void TJHOform::szamfejtesek()
{
    m_osszesito = false;
    setWindowTitle("Bérszámfejtés összesítő");
    megnyit();
}

void TJHOform::munkaszam()
{
    EMSZ->setEnabled(m_osszesito && !CBmszbontva->isChecked());
    EMSZ->clear();
}

void TJHOform::betolt()
{
    FeladatAblak::betolt();
    for (QWidget *mezo : std::initializer_list<QWidget *>{ENyomtDatum, EIRSZ, CBmszbontva})
        mezo->setEnabled(m_osszesito);
    munkaszam();
}

void TJHOform::feladat()
{
    if (m_osszesito)
        nyomtatas([this](Nyomtatas &ny) { JogcimHaviOsszesito(ny, valasztas); });
    else
        nyomtatas([this](Nyomtatas &ny) { BerszamfejtesekOsszListaja(ny, valasztas.honap); });
}

#include "payslips/ablak/TMHVUform.h"
#include "masterdata/Rendezesek.h"
#include "store/ablak/TNyomt.h"

TMHVUform::TMHVUform() : FeladatAblak("Mit hova utaljak")
{
    for (QCheckBox *jelolo : {CBcsakLakossag, CBosszMSZ})
        connect(jelolo, &QCheckBox::toggled, this, [this] { ezerFtAllitas(); });
    connect(Emunkaszam, &QLineEdit::textChanged, this, [this] { ezerFtAllitas(); });
}

void TMHVUform::megnyit(std::function<bool(const HonapTartomany &)> ellenorzes)
{
    m_ellenorzes = std::move(ellenorzes);
    FeladatAblak::megnyit();
}

void TMHVUform::betolt()
{
    FeladatAblak::betolt();
    CBezerft->setChecked(valasztas.ezerft); // the last work number has unticked it on its way out
}

// The amounts of a work number are parts, which are not rounded.
void TMHVUform::ezerFtAllitas()
{
    const bool munkaszamra = CBosszMSZ->isChecked() || !Emunkaszam->text().trimmed().isEmpty();
    if (munkaszamra)
        CBezerft->setChecked(false);
    CBezerft->setEnabled(!munkaszamra && !CBcsakLakossag->isChecked());
}

void TMHVUform::feladat()
{
    if (!m_ellenorzes({valasztas.honap, valasztas.honap}))
        return;
    BerjNevsorRendezes(valasztas.honap);
    nyomtatas([this](Nyomtatas &ny) { MitHovaUtaljak(ny, valasztas); });
}

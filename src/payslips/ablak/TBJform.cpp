#include "payslips/ablak/TBJform.h"

#include "masterdata/ablak/TRendezForm.h"
#include "payroll/ablak/THBSZform.h"
#include "payslips/AlairoIv.h"
#include "payslips/Berjegyzek.h"
#include "payslips/Cimletjegyzek.h"
#include "store/ablak/TNyomt.h"

TBJform::TBJform() : HonapReszeAblak("Bérjegyzék")
{
    CBosszMSZ->setEnabled(false);
    Emunkaszam->setEnabled(false);
    napokSzerint(EefTol, EefIg, CBHonap, {CBegyszFogl, CBber});
}

bool TBJform::megnyit(Lista melyik)
{
    m_melyik = melyik;
    setWindowTitle(QStringList{"Bérjegyzék", "Aláíró ív", "Címletjegyzék"}[melyik]);
    CBreszletes->setText(melyik == AlairoIv ? "Dupla soremelés (aláíráshoz)" : "Munkáltatói fizetendők részletesen");
    CBreszletes->setEnabled(melyik != Cimletjegyzek);
    CBkilepettis->setEnabled(melyik == AlairoIv);
    return FeladatAblak::megnyit();
}

void TBJform::feladat()
{
    if (valasztas.honap != 0)
        ablak<TBJRendezesForm>().megnyit(valasztas.honap);
    if (m_melyik == Berjegyzek)
        nyomtatas([this](Nyomtatas &ny) { ::Berjegyzek(ny, valasztas); }, Tajolas::Fekvo);
    else if (m_melyik == AlairoIv)
        nyomtatas([this](Nyomtatas &ny) { ::AlairoIv(ny, HaviKifizetesek(valasztas), valasztas.reszletes); });
    else {
        const double legnagyobb = LegnagyobbCimlet();
        nyomtatas([&](Nyomtatas &ny) { ::Cimletjegyzek(ny, HaviKifizetesek(valasztas), legnagyobb); });
    }
}

void HetiAlairoIv()
{
    if (const auto melyik = ablak<THBSZform>().kerdez())
        nyomtatas([&](Nyomtatas &ny) { AlairoIv(ny, HetiKifizetesek(*melyik), true); });
}

void HetiCimletjegyzek()
{
    if (const auto melyik = ablak<THBSZform>().kerdez()) {
        const double legnagyobb = LegnagyobbCimlet();
        nyomtatas([&](Nyomtatas &ny) { Cimletjegyzek(ny, HetiKifizetesek(*melyik), legnagyobb); });
    }
}

#include "payslips/ablak/TEgyJogcDolgForm.h"
#include "masterdata/ablak/TJRform.h"
#include "payslips/EvesJogcimek.h"
#include "store/ablak/TNyomt.h"

TEgyJogcDolgForm::TEgyJogcDolgForm() : FeladatAblak("Egy jogcím dolgozókra")
{
    f1re(Ejkod, [this] {
        if (const auto jogcim = ablak<TJRform>().valaszt())
            Ejkod->setText(SzokozTorles(jogcim->kod));
    });
}

void TEgyJogcDolgForm::feladat()
{
    if (const auto jogcim = LekerdezhetoJogcim(valasztas.kod))
        nyomtatas([&](Nyomtatas &ny) { JogcimDolgozokra(ny, *jogcim, valasztas.irsz); }, Tajolas::Fekvo);
}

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
    kot([] {},
        [this] {
            m_jogcim = LekerdezhetoJogcim(valasztas.kod);
            if (!m_jogcim)
                elutasit(Ejkod, "Nincs ilyen jogcím! A jogcímek listáját az F1 billentyű nyitja meg.");
        });
}

void TEgyJogcDolgForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { JogcimDolgozokra(ny, *m_jogcim, valasztas.irsz); }, Tajolas::Fekvo);
}

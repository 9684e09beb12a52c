#include "payslips/ablak/TEgyJogcDolgForm.h"
#include "masterdata/ablak/TJRform.h"
#include "payslips/EvesJogcimek.h"
#include "store/ablak/TNyomt.h"

TEgyJogcDolgForm::TEgyJogcDolgForm() : FeladatAblak("Egy jogcím dolgozókra")
{
    f1re(Ejkod, [this] { JogcimkodValasztas(Ejkod); });
    kot([] {},
        [this] {
            m_jogcim = LekerdezhetoJogcim(valasztas.kod);
            if (!m_jogcim)
                elutasit(Ejkod, NINCS_ILYEN_JOGCIM);
        });
}

void TEgyJogcDolgForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { JogcimDolgozokra(ny, *m_jogcim, valasztas.irsz); }, Tajolas::Fekvo);
}

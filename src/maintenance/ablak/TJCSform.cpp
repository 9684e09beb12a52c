#include "maintenance/ablak/TJCSform.h"

#include "maintenance/JogcimkodCsere.h"
#include "masterdata/ablak/TJRform.h"
#include "store/Hozzaferes.h"

TJCSform::TJCSform() : FeladatAblak("Jogcímkód csere")
{
    for (SzovegEdit *kod : {ERegi, EUj})
        f1re(kod, [kod] { JogcimkodValasztas(kod); });
    kot([] {},
        [this] {
            if (SzokozTorles(valasztas.regi).isEmpty())
                elutasit(ERegi, "Adja meg, melyik jogcímkódot cseréljem!");
            const auto jogcimek = CegesJogcimek();
            const auto uj = std::ranges::find(jogcimek, valasztas.uj, &JRtype::kod);
            if (uj == jogcimek.end() || JogcimCsoportcim(*uj))
                elutasit(EUj, NINCS_ILYEN_JOGCIM);
            if (valasztas.regi == valasztas.uj)
                elutasit(EUj, "A két jogcímkód azonos!");
            JogcimkodCsereEllenorzes(valasztas.regi, *uj);
            m_uj = *uj;
        });
}

void TJCSform::feladat()
{
    if (kerdes(
            QString("Az idei bértáblákban és le nem zárt számfejtésekben %1 helyére ez kerül: %2 %3. Csak a kód és a "
                    "megnevezés változik, az összegek nem! Mehet?")
                .arg(SzokozTorles(valasztas.regi), SzokozTorles(m_uj->kod), SzokozTorles(m_uj->nev))) &&
        IGENvalasz())
        uzenet(JogcimkodCsere(valasztas.regi, *m_uj));
}

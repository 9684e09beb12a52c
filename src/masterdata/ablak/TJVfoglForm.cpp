#include "masterdata/ablak/TJVfoglForm.h"

#include "rules/Keresesek.h"
#include "rules/Kieso.h"
#include "rules/Kodtablak.h"

TJVfoglForm::TJVfoglForm() : ListaAblak("Foglalkoztatási adatok", "Kezdő dátum Záró dátum Nap(ok) állapota") {}

bool TJVfoglForm::megnyit(const DOLGtype &dolgozo, const JVtype &jogviszony)
{
    m_jogviszony = jogviszony;
    listapoz = 0;
    setWindowTitle(DolgozoNeve(dolgozo) + " foglalkoztatási adatai");
    return ListaAblak::megnyit();
}

void TJVfoglForm::sorok()
{
    for (const KIESOtype &idoszak : KiesoIdoszakokGyujtese(EvHonapjai(), m_jogviszony.ssz, m_jogviszony.jvssz)) {
        if (idoszak.kod == 0)
            continue;
        Lista->sor(idoszak.kezd + "  " + idoszak.vege + " " + TavolletNev(idoszak.kod));
        Lista->setMarked(Lista->count() - 1,
                         idoszak.kod == NapKod::FizetesNelkuli || idoszak.kod == NapKod::NemKiesoTavollet ||
                             idoszak.kod == NapKod::Tappenz || idoszak.kod >= NapKod::NemAlkalmazott);
    }
}

#include "masterdata/ablak/TTFform.h"
#include "masterdata/ablak/TTFlapForm.h"
#include "rules/Keresesek.h"

TTFform::TTFform() : RekordLista("Többes foglalkoztatói adatbázis", MAS_FOGLALKOZTATO_FEJ) {}

bool TTFform::megnyit()
{
    m_dolgozo = m_jogviszony = 0;
    setWindowTitle("Többes foglalkoztatók listája");
    return RekordLista::megnyit();
}

bool TTFform::megnyit(const DOLGtype &dolgozo, const JVtype &jogviszony)
{
    m_dolgozo = dolgozo.ssz;
    m_jogviszony = jogviszony.jvssz;
    setWindowTitle(QString("Többes foglalkoztatók (%1) %2 %3. jv.")
                       .arg(m_dolgozo)
                       .arg(DolgozoNeve(dolgozo).trimmed())
                       .arg(m_jogviszony));
    return RekordLista::megnyit();
}

RekordFile<TFtype> TTFform::fajl() const
{
    return MasFoglalkoztatok(m_dolgozo).munka();
}

bool TTFform::kell(const TFtype &foglalkoztato) const
{
    return foglalkoztato.dolgozo == m_dolgozo && foglalkoztato.jogviszony == m_jogviszony;
}

QString TTFform::sor(const TFtype &foglalkoztato) const
{
    return MasFoglalkoztatoSor(foglalkoztato);
}

void TTFform::hozzaadas()
{
    TFtype uj;
    uj.dolgozo = m_dolgozo;
    uj.jogviszony = m_jogviszony;
    hozzaad(uj, ablak<TTFlapForm>());
}

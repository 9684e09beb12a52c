#include "certificates/ablak/TMNL2010Form.h"

TMNL2010Form::TMNL2010Form() : Lap("Igazolólap álláskeresési járadékhoz")
{
    elhagyaskor(EKezdonap, [this] { ujKezdonap(); });
}

bool TMNL2010Form::kitoltet(Igazolando &kie)
{
    m_kie = &kie;
    kie.tavalyiEllenorzes(true);
    kie.masholSzamfejtettEllenorzes(true);
    m_adatok = AllaskeresesiJavaslat(kie);
    m_alapber = SzerzodesesBer(kie);
    if (!megnyit())
        return false;
    kie.allaskeresesi = std::make_shared<const AllaskeresesiAdatok>(m_adatok);
    kie.alapber = m_alapber;
    return true;
}

// What the clerk has typed into the amounts stays as long as the day does.
void TMNL2010Form::ujKezdonap()
{
    if (!m_kie->marTavalyis() || EKezdonap->teljes() == m_adatok.kezdonap)
        return;
    m_adatok.kezdonap = EKezdonap->teljes();
    const NegyedevekAlapja alap = NegyNegyedevAlapja(*m_kie, m_adatok.kezdonap);
    EJarAlap->setText(SzamSzoveg(alap.osszeg));
    Ehonapszam->setText(SzamSzoveg(Kerekites(2, alap.honapok)));
}

void TMNL2010Form::elfogad()
{
    ment();
    if (m_alapber == 0 && kerdes("Nem adott meg szerződés szerinti alapbért! Javítsuk?"))
        fokuszba(Ealapber);
    else
        accept();
}

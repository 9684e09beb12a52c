#include "masterdata/ablak/TMHSZreszlForm.h"
#include "masterdata/ablak/TMHSZrekLapForm.h"
#include "rules/Keresesek.h"

TMHSZreszlForm::TMHSZreszlForm()
    : RekordLista("Részletes havi adatok", "M.szám   Megnevezés                     Arány%     ")
{
}

bool TMHSZreszlForm::megnyit(const DOLGtype &dolgozo, const JVtype &jogviszony, int honap)
{
    m_dolgozo = dolgozo;
    m_jogviszony = jogviszony;
    m_honap = honap;
    setWindowTitle("Részletes havi adatok: " + HonapNevNagy(honap) + ", " + DolgozoNeve(dolgozo));
    return RekordLista::megnyit();
}

QString TMHSZreszlForm::sor(const MSZHtype &arany) const
{
    const auto munkaszam = std::ranges::find(m_munkaszamok, arany.kod, &MSZtype::kod);
    return JobbraToltes(arany.kod, 8) + " " +
           FixSzelesseg(munkaszam == m_munkaszamok.end() ? QString() : munkaszam->nev.szoveg(), 30) + " " +
           SzamSzoveg(arany.arany) + "          ";
}

void TMHSZreszlForm::sorok()
{
    m_munkaszamok = MSZfile.munka().rekordok();
    m_osszeg = MegosztasOsszeg(fajl().rekordok(), m_jogviszony.ssz, m_jogviszony.jvssz);
    Label1->setText("Megosztás összesen : " + SzamSzoveg(m_osszeg) + " %");
    Label1->setStyleSheet(m_osszeg == 100 ? QString() : FIGYELMEZTETO);
    RekordLista::sorok();
}

bool TMHSZreszlForm::bezarhato()
{
    if (m_osszeg == 100)
        return true;
    uzenet("Csak akkor léphet ki, ha 100% a megosztás, vagy nincs egy tétel sem!");
    return false;
}

void TMHSZreszlForm::hozzaadas()
{
    MSZHtype uj;
    uj.ssz = m_jogviszony.ssz;
    uj.jvssz = m_jogviszony.jvssz;
    uj.arany = AranyKerekites(100 - m_osszeg);
    ablak<TMHSZrekLapForm>().kinek(m_dolgozo, m_honap);
    hozzaad(uj, ablak<TMHSZrekLapForm>());
}

void TMHSZreszlForm::modositas()
{
    ablak<TMHSZrekLapForm>().kinek(m_dolgozo, m_honap);
    modosit(ablak<TMHSZrekLapForm>(), "Válassza ki a listában, melyiket.");
}

void TMHSZreszlForm::torles()
{
    if (const auto n = kivalasztott("Válassza ki a listában, melyiket.")) {
        (void)fajl().torol(*n, rek);
        ujratolt();
    }
}

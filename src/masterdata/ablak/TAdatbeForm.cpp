#include "masterdata/ablak/TAdatbeForm.h"
#include "masterdata/Adattablak.h"
#include "masterdata/ablak/TAdatbeLapForm.h"

TAdatbeForm::TAdatbeForm()
    : ListaAblak("Adattábla beolvasás", "Kód      Megnevezés                            \"A\"        \"B\"        \"C\""
                                        "        \"D\"        \"E\"        \"F\"")
{
    Lista->setToolTip("Egy sorba adat beírásához kattintson duplán, vagy nyomjon ENTER-t!");
    Lista->valasztas = [this] { modositas(); };
}

bool TAdatbeForm::megnyit(const QString &nev, const QString &cim, Integer ssz, Integer jvssz)
{
    m_nev = nev;
    m_ssz = ssz;
    m_jvssz = jvssz;
    m_ertekek = AdattablaErtekek(nev, ssz, jvssz);
    setWindowTitle(cim);
    return ListaAblak::megnyit();
}

void TAdatbeForm::sorok()
{
    for (int n = 0; const ADATtype &r : m_ertekek) {
        Lista->sor(AdattablaSor(r) + "[" + QString::number(n) + "]", n);
        Lista->setMarked(n, AdattablaCimsor(r));
        ++n;
    }
}

void TAdatbeForm::modositas()
{
    if (Lista->rekord() < 0)
        return uzenet("Válasszon ki egy adatsort!");
    ADATtype &r = m_ertekek[std::size_t(Lista->rekord())];
    auto &lap = ablak<TAdatbeLapForm>();
    if (lap.szerkeszt(r)) {
        r = lap.rekord();
        betolt();
    }
}

void TAdatbeForm::rogzites()
{
    AdattablaTarolas(m_nev, m_ssz, m_jvssz, m_ertekek);
    accept();
}

bool TAdatbeForm::bezarhato()
{
    return kockazatosKerdes("Egészen biztosan kilépünk rögzítés nélkül?");
}

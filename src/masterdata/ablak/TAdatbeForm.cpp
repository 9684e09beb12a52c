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
    m_ertekek = m_nyitott = AdattablaErtekek(nev, ssz, jvssz);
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
    while (!AdattablaTarolas(m_nev, m_ssz, m_jvssz, m_ertekek, &m_nyitott))
        kollegaErtekei();
    accept();
}

// Takes over what a colleague has stored since the table was opened.
void TAdatbeForm::kollegaErtekei()
{
    const std::vector<ADATtype> tarolt = AdattablaErtekek(m_nev, m_ssz, m_jvssz);
    std::vector<ADATtype> kozos = tarolt;
    for (ADATtype &r : kozos) {
        const auto nyitott = std::ranges::find(m_nyitott, r.kod, &ADATtype::kod),
                   sajat = std::ranges::find(m_ertekek, r.kod, &ADATtype::kod);
        if (nyitott != m_nyitott.end() && sajat != m_ertekek.end() && !AzonosRekordok(*nyitott, *sajat))
            r = ablak<TAdatbeLapForm>().osszefesult(*nyitott, *sajat, r);
    }
    m_ertekek = kozos;
    m_nyitott = tarolt;
}

bool TAdatbeForm::bezarhato()
{
    return kockazatosKerdes("Egészen biztosan kilépünk rögzítés nélkül?");
}

#include "exchange/ablak/TBankListaForm.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

TBankListaForm::TBankListaForm()
    : ListaAblak("Utalások lakossági folyószámlára",
                 " SSz JV Dolgozó neve               Munkakör         Bankszámla                     Összeg")
{
    pipasLista();
    hosszuLista();
}

bool TBankListaForm::megnyit(const BankExportValasztas &valasztas)
{
    m_valasztas = valasztas;
    m_valasztas.kilepettis = true;
    return ListaAblak::megnyit();
}

void TBankListaForm::sorok()
{
    m_utalasok = BerUtalasok(m_valasztas);
    for (const DUtype &u : m_utalasok)
        Lista->pipasSor(BalraToltes(u.ssz, 4) + ' ' + BalraToltes(u.jvssz, 2) + ' ' + FixSzelesseg(u.nev, 26) + ' ' +
                            FixSzelesseg(u.munkakor, 16) + ' ' + JobbraToltes(u.szamlaszam, 26) + ' ' +
                            SzamFormazas(10, 0, u.osszeg),
                        false);
}

void TBankListaForm::fajl()
{
    std::vector<DUtype> kijeloltek;
    for (const std::size_t i : jeloltSorok())
        kijeloltek.push_back(m_utalasok[i]);
    if (kijeloltek.empty())
        elutasit(Lista, "Jelölje ki a listában (szóközzel), melyik utalások kerüljenek a fájlba!");
    BankExport(m_valasztas, kijeloltek);
    accept();
}

#include "exchange/ablak/TBankListaForm.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

TBankListaForm::TBankListaForm()
    : ValogatoLista("Utalások lakossági folyószámlára",
                    " SSz JV Dolgozó neve               Munkakör         Bankszámla                       Összeg")
{
    hosszuLista();
}

bool TBankListaForm::megnyit(const BankExportValasztas &valasztas)
{
    m_valasztas = valasztas;
    m_valasztas.kilepettis = true;
    return ValogatoLista::megnyit();
}

QString TBankListaForm::sor(const DUtype &u) const
{
    return BalraToltes(u.ssz, 4) + ' ' + BalraToltes(u.jvssz, 2) + ' ' + FixSzelesseg(u.nev, 26) + ' ' +
           FixSzelesseg(u.munkakor, 16) + ' ' + JobbraToltes(u.szamlaszam, 28) + ' ' + SzamFormazas(10, 0, u.osszeg);
}

void TBankListaForm::fajl()
{
    BankExport(m_valasztas, jeloltek("Jelölje ki a listában (szóközzel), melyik utalások kerüljenek a fájlba!"));
    accept();
}

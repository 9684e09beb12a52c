#include "payslips/ablak/THonapValForm.h"
#include "store/ablak/TNyomt.h"

void THonapValForm::nyomtat(Lista lista)
{
    m_lista = lista;
    megnyit();
}

void THonapValForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { m_lista(ny, valasztas.honap); });
}

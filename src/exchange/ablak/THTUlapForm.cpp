#include "exchange/ablak/THTUlapForm.h"
#include "payslips/UtalasTabla.h"

THTUlapForm::THTUlapForm() : RekordLap("Havi utalás adatok")
{
    kot(
        [this] {
            const UTALtype::Honap &o = rek.osszegek[m_honap];
            Erevizio->setText(SzamSzoveg(o.revizio));
            Eutalt->setText(SzamSzoveg(o.utalt));
            utalando();
        },
        [this] {
            UTALtype::Honap &o = rek.osszegek[m_honap];
            o.revizio = szamma<Double>(Erevizio);
            o.utalt = szamma<Double>(Eutalt);
            UtaltArany(rek, m_honap);
        });
    kapcsol(Erevizio, &QLineEdit::textChanged, this, [this] { utalando(); });
}

void THTUlapForm::utalando()
{
    UTALtype::Honap o = rek.osszegek[m_honap];
    o.revizio = ertek(Erevizio);
    Eutalando->setText(SzamFormazasElval(0, '\'', o.utalando(!EgyeniVallalkozokSora(rek))));
}

void THTUlapForm::betolt()
{
    Enev->setText(rek.nev.szoveg().trimmed());
    Ebankszamla->setText(rek.bankszamla);
    osszegek->setTitle(HonapNevNagy(m_honap));
    RekordLap::betolt();
}

#include "store/ablak/THNform.h"

#include "platform/Haladas.h"
#include "platform/Utvonal.h"
#include "store/Katalogus.h"
#include "store/ablak/TNyomt.h"

THNform::THNform() : ListaAblak("Használati napló", HNFEJ.leftJustified(116))
{
    Csik->setTextVisible(false);
    Csik->setFixedHeight(8);
    for (QLineEdit *mezo : std::initializer_list<QLineEdit *>{EuserSsz, EKezd, EVege, Eszoveg})
        enterre(mezo, [this] {
            ListaBetoltes();
            Lista->setFocus();
        });
}

void THNform::betolt()
{
    const QString ev = MaiDatum.left(4);
    EuserSsz->clear();
    EKezd->beallit(ev + ".01.01 00:00");
    EVege->beallit(ev + ".12.31 23:59");
    Eszoveg->clear();
    NyomtatGomb->setIcon(QPixmap(utvonal({ProgramKonyvtar, "nyomtato.bmp"})));
    ListaBetoltes();
}

void THNform::ListaBetoltes()
{
    m_szuro = szuro(); // what was mistyped leaves the list as it is
    ListaAblak::betolt();
}

HNszuro THNform::szuro()
{
    HNszuro uj{EKezd->teljes(), EVege->teljes(), {}, Eszoveg->text()};
    if (!EuserSsz->text().trimmed().isEmpty())
        uj.kezelo = szamma<Integer>(EuserSsz);
    return uj;
}

void THNform::sorok()
{
    const HaladasCsikon halad(Csik);
    int n = 0;
    for (const HNtype &b : haladva(HNfile.munka().rekordok())) {
        if (m_szuro.megfelel(b))
            Lista->sor(HNsor(b, 50) + " [" + QString::number(n) + "]", n);
        ++n;
    }
}

void THNform::nyomtat()
{
    const HNszuro kell = szuro();
    nyomtatas([&](Nyomtatas &ny) { HNnyomtatas(ny, kell); });
}

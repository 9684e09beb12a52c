#include "maintenance/ablak/TCsalKedvModform.h"

#include "maintenance/TomegesModositas.h"
#include "rules/Keresesek.h"
#include "store/Hozzaferes.h"
#include "store/Jogok.h"
#include "store/Szamok.h"

TCsalKedvModform::TCsalKedvModform()
    : ValogatoLista("Családi kedvezmény módosítása",
                    " SSz Dolgozó neve                   Jelenlegi Ft/hó      Új Ft/hó                           ")
{
    hosszuLista();
}

QString TCsalKedvModform::sor(const ElteroKedvezmeny &kie) const
{
    const auto osszeg = [](const CSALSZABtype::Tagok<Double> &mert) {
        return SzamFormazas(14, 0, std::accumulate(mert.begin(), mert.end(), 0.0));
    };
    return BalraToltes(kie.dolgozo.ssz, 4) + ' ' + FixSzelesseg(DolgozoNeve(kie.dolgozo), 32) +
           osszeg(kie.tarolt.mert) + osszeg(kie.uj) +
           (kie.megosztott()   ? "  megosztott, kézzel megadott"
            : kie.nevNelkuli() ? "  név nélküli, kézzel megadott"
            : kie.lejaro()     ? "  lejáró jogosultság, nézze meg"
                               : "");
}

void TCsalKedvModform::modositas()
{
    JogKell(DolgozokModositasa);
    const auto kik = jeloltek("Jelölje ki a listában (szóközzel), kiknek a kedvezményét módosítsam!");
    if (!kerdes(QString("%1 dolgozó családi kedvezményének havi összegét módosítom. Mehet?").arg(kik.size())) ||
        !IGENvalasz())
        return;
    uzenet(KedvezmenyekModositasa(kik) ? "A családi kedvezmények módosítása megtörtént." : SENKINEL_SEM);
    ListaAblak::betolt();
}

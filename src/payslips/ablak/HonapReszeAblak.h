#pragma once
#include "payslips/Valogatas.h"
#include "store/ablak/FeladatAblak.h"

// The window of what lists or pays a part of a month's payrolls, with the fields that choose it.
template <class Valasztas> class HonapReszeAblak : public FeladatAblak<Valasztas>
{
public:
    using FeladatAblak<Valasztas>::FeladatAblak;

protected:
    ValasztoBox *ber() { return this->valaszto("Bér", resz().ber, {"Minden", "Normál havi", "Egyedi"}); }
    QCheckBox *egyszerusitett() { return this->jelolo("Egyszerűsített foglalkoztatást is", resz().egyszerusitett); }
    MaszkEdit *elsoNap() { return this->datum("Csak egyszerűsített, záró nap ettől", resz().tol); }
    MaszkEdit *utolsoNap() { return this->zaroDatum("Záró nap eddig", resz().ig, resz().tol); }

    // The month follows the days, which leave nothing to the other choices.
    void napokSzerint(MaszkEdit *tol, MaszkEdit *ig, ValasztoBox *honap, const QWidgetList &tobbiek)
    {
        const auto vannak = [=] { return !tol->ures() || !ig->ures(); };
        for (const MaszkEdit *nap : {tol, ig})
            QObject::connect(nap, &QLineEdit::textChanged, this, [=] {
                if (DatumLetezik(tol->teljes()))
                    honap->setCurrentIndex(tol->teljes().mid(5, 2).toInt());
                honap->setDisabled(vannak());
                for (QWidget *masik : tobbiek)
                    masik->setDisabled(vannak());
            });
        this->kot([] {},
                  [=, this] {
                      for (MaszkEdit *nap : {tol, ig})
                          if (vannak() && nap->teljes().left(7) != HonapSzoveg(honap->currentIndex()))
                              this->elutasit(nap, "Mindkét napot adja meg, " + AktualisEv + " egyazon hónapjából!");
                  });
    }

private:
    HonapResze &resz() { return this->valasztas.resz; }
};

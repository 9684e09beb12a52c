#pragma once
#include "maintenance/Beremeles.h"
#include "platform/ablak/ValogatoLista.h"

#include <set>

// Raises the base wages of the ticked jobs.
class TBeremelesForm : public ValogatoLista<EmelhetoBer>
{
public:
    TBeremelesForm();

    MaszkEdit *EDatum = mezo("Mikortól", new MaszkEdit("9999.99.99"));
    SzamEdit *ESzazalek = mezo("Emelés", new SzamEdit(6));
    QLabel *szazalekVagy = felirat("%   vagy");
    SzamEdit *EForint = mezo({}, new SzamEdit(10, Szamfajta::Osszeg));
    QLabel *forint = felirat("Ft");
    QPushButton *MindGomb = jelologomb("&Mindenkit jelöl", true);
    QPushButton *EgysemGomb = jelologomb("&Senkit sem jelöl", false);
    QPushButton *EmelesGomb = gomb("&Béremelés", [this] { beremeles(); });
    QPushButton *ErtesitoGomb = gomb("Ér&tesítők nyomtatása", [this] { ertesitok(); });
    QPushButton *BezarasGomb = megseGomb("Be&zárás");

protected:
    void betolt() override;
    QWidget *elsoMezo() override { return EDatum; }
    std::vector<EmelhetoBer> kinalat() override { return EmelhetoBerek(m_nap); }
    bool jelolve(const EmelhetoBer &ber) const override;
    QString sor(const EmelhetoBer &ber) const override;

private:
    void ujLista();                                                      // whose wage is still the same stays ticked
    Emeles emeles() const { return {ertek(ESzazalek), ertek(EForint)}; } // as far as it was typed
    std::vector<EmelhetoBer> emelendok();                                // refuses what is missing
    void ertesitok();
    void beremeles();

    QString m_nap; // whose wages the list shows
    std::set<std::invoke_result_t<decltype(BerKulcsa), JRtype>> m_jeloltek;
};

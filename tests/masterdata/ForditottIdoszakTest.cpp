/*
 * Enters a reversed period in each sheet window and checks that saving is refused. One template
 * does the work for all of them, taking the start field, end field and save button as member
 * pointers, so a further sheet needs only one more call with a record it can open.
 */
#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "masterdata/ablak/TDBlapForm.h"
#include "masterdata/ablak/TEGPform.h"
#include "masterdata/ablak/TJRlapForm.h"
#include "masterdata/ablak/TJVMlapForm.h"
#include "masterdata/ablak/TJVlapForm.h"
#include "masterdata/ablak/TTFlapForm.h"

// No sheet stores a period that ends before it begins: what it is about would vanish from the month's lists.
class ForditottIdoszak : public ::testing::Test
{
protected:
    template <class Form, class Rekord>
    void proba(const Rekord &rekord, MaszkEdit *Form::*kezd, MaszkEdit *Form::*vege, QPushButton *Form::*gomb)
    {
        // The end is just one day before the start, the smallest reversal there is.
        megnyilaskor<Form>([&](Form &lap) {
            (lap.*kezd)->beallit("2018.05.10");
            (lap.*vege)->beallit("2018.05.09");
            // Qt ignores click() on a disabled button, so it is enabled by force to reach the
            // check behind it.
            const bool volt = (lap.*gomb)->isEnabled();
            (lap.*gomb)->setEnabled(true);
            m_valaszok.var("Az időszak vége nem lehet korábbi, mint a kezdete!");
            (lap.*gomb)->click();
            EXPECT_EQ(fokusz(), lap.*vege);
            (lap.*gomb)->setEnabled(volt); // the window lives on
        });
        // An empty result shows that the refused record did not get back to the caller either.
        EXPECT_FALSE(ablak<Form>().szerkeszt(rekord));
    }

    ProbaMappa m_mappa;
    Valaszok m_valaszok;
};

TEST_F(ForditottIdoszak, nem_tarolhato)
{
    JVtype jogviszony;
    jogviszony.jvssz = 1;
    proba(jogviszony, &TJVlapForm::EBelep, &TJVlapForm::EKilep, &TJVlapForm::RogzitesGomb);
    // The same window holds a second period, which needs its own check.
    proba(jogviszony, &TJVlapForm::EJVkezd, &TJVlapForm::EJVvege, &TJVlapForm::RogzitesGomb);
    proba(JVMtype(), &TJVMlapForm::EErvKezd, &TJVMlapForm::EErvVege, &TJVMlapForm::RogzitesGomb);
    proba(DBtype(), &TDBlapForm::EKezd, &TDBlapForm::EVege, &TDBlapForm::RogzitesGomb);
    proba(TFtype(), &TTFlapForm::EKezd, &TTFlapForm::EVege, &TTFlapForm::RogzitesGomb);
    NYPtype tagsag;
    tagsag.kod = "E003";
    // Form is named outright here, not deduced, so the pointers may also refer to members
    // inherited from a base class.
    proba<TEGPlapForm>(tagsag, &TEGPlapForm::EKezd, &TEGPlapForm::Evege, &TEGPlapForm::RendbenGomb);
    JRtype jogcim;
    jogcim.kod = "1101    "; // padded, as it is stored
    proba(jogcim, &TJRlapForm::EIDkezd, &TJRlapForm::EIDvege, &TJRlapForm::RogzitesGomb);
}

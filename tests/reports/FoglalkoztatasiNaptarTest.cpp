#include "reports/FoglalkoztatasiNaptar.h"
#include "reports/MunkaidoProba.h"
#include "store/nyomtatas/NyomtatottSzoveg.h"

#include <QFile>
#include <QPdfWriter>

namespace
{
class FoglalkoztatasiNaptarTest : public testing::Test, protected MunkaidoProba
{
};
} // namespace

TEST_F(FoglalkoztatasiNaptarTest, proba)
{
    tarol();
    d.adoazon = "8412345678";
    jv.azon = "0120180101";
    const QString hova = qEnvironmentVariable("PALVENA_KEPEK", mappa.ut("")) + "/FoglalkoztatasiNaptar.pdf";
    {
        QPdfWriter iro(hova);
        iro.setResolution(600);
        iro.setPageLayout(NyomtatasiLap(iro.pageLayout(), Tajolas::Fekvo));
        FoglalkoztatasiNaptar(iro, kik());
    }
}

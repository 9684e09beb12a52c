#include "ProbaMappa.h"
#include "Valaszok.h"
#include "maintenance/EllenorzoRutin.h"
#include "maintenance/HaviZaras.h"
#include "masterdata/Dolgozok.h"
#include "masterdata/Jogviszonyok.h"
#include "masterdata/Munkakorok.h"
#include "platform/Hiba.h"
#include "store/Katalogus.h"

#include <gtest/gtest.h>

// Who is told that something has failed must find everything as it was.
TEST(HasznalatiNaplo, amit_nem_tud_feljegyezni_az_nem_tortent_meg)
{
    const ProbaMappa mappa;
    const DOLGtype dolgozo{.ssz = 1};
    const JVtype jogviszony{.ssz = 1, .jvssz = 1};
    const JVMtype munkakor{.ssz = 1, .jvssz = 1, .JVMssz = 1};
    DOLGfile.munka().hozzafuz(dolgozo);
    JVfile.munka().hozzafuz(jogviszony);
    JVMfile.munka().hozzafuz(munkakor);
    BJfile.munka(3).hozzafuz(BJtype{.ssz = 2});
    const auto tartalom = [] {
        QByteArrayList fajlok;
        for (const QString &ut : {DOLGfile.ut(), JVfile.ut(), JVMfile.ut(), BJfile.ut(3)}) {
            QFile fajl(ut);
            fajlok += fajl.open(QIODevice::ReadOnly) ? fajl.readAll() : "";
        }
        return fajlok;
    };
    const QByteArrayList elotte = tartalom();
    QDir().mkpath(HNfile.ut()); // where the log should be

    DOLGtype atnevezett = dolgozo;
    atnevezett.vez_nev1 = "Új";
    Valaszok valaszok;
    valaszok.var("Biztosan mehet? Írja be: IGEN", "IGEN");
    for (const std::function<void()> &valtozas : std::initializer_list<std::function<void()>>{
             [&] { DolgozoModositas(dolgozo, atnevezett, "uj@pelda.hu", [](auto &) {}); },
             [&] { (void)MunkakorTorles(munkakor, jogviszony); }, [&] { (void)JogviszonyTorles(jogviszony); },
             [&] { DolgozoTorles(dolgozo); },
             [&] {
                 EgyuttModosit("Próba", "töröltem",
                               [] { return JVMfile.munka().torolMind([](auto &) { return true; }); });
             },
             [&] { HaviZaras(3); }}) {
        EXPECT_THROW(valtozas(), Hiba);
        EXPECT_EQ(tartalom(), elotte);
    }
}

#pragma once
#include "certificates/Adatlap.h"
#include "certificates/EKHOigazolas.h"
#include "certificates/JarulekIgazolas.h"
#include "certificates/JovedelemIgazolas.h"
#include "certificates/MunkaltatoiIgazolas.h"
#include "certificates/TartasiAdatlap.h"
#include "certificates/ablak/TMNL2010Form.h"
#include "store/ablak/FeladatAblak.h"

// A certificate that the window below prints, with what it needs to know about it.
struct KilepoIgazolas {
    const char *nev;
    // Writes one copy; `jelolve` tells whether the box beside its number of copies is ticked.
    void (*nyomtat)(Nyomtatas &ny, const Igazolando &kie, bool jelolve);
    // Asks and tells the clerk, once and before printing begins, what the certificate needs. False: cancelled, it is
    // left out.
    bool (*elokeszit)(Igazolando &kie) = [](Igazolando &) { return true; };
    Tajolas tajolas = Tajolas::Allo;
    bool (*ajanlott)(const JVtype &) = [](const JVtype &) { return true; }; // else no copy is offered
};

// The certificates, in the order in which they are printed.
namespace KilepoIgazolasok
{
inline bool idenEllenoriz(Igazolando &kie)
{
    kie.masholSzamfejtettEllenorzes();
    return true;
}
inline constexpr KilepoIgazolas Adatlap{
    .nev = "Adatlap a mv. megszűnésekor",
    .nyomtat = [](Nyomtatas &ny, const Igazolando &kie, bool) { ::Adatlap(ny, kie); },
    .elokeszit =
        [](Igazolando &kie) {
            AdatlapEllenorzes(kie);
            return true;
        }};
inline constexpr KilepoIgazolas Jarulek{
    .nev = "Igazolás a levont járulékokról", .nyomtat = JarulekIgazolas, .elokeszit = idenEllenoriz};
inline constexpr KilepoIgazolas Allaskeresesi{
    .nev = "Igazolólap álláskeresési járadékhoz", .nyomtat = AllaskeresesiIgazolas, .elokeszit = [](Igazolando &kie) {
        return ablak<TMNL2010Form>().kitoltet(kie);
    }};
inline constexpr KilepoIgazolas Munkaltatoi{
    .nev = "Munkáltatói ig. a mv.megszűnésekor",
    .nyomtat = [](Nyomtatas &ny, const Igazolando &kie, bool) { MunkaltatoiIgazolas(ny, kie); },
    .elokeszit = idenEllenoriz};
inline constexpr KilepoIgazolas TartasiKot{.nev = "Igazolás a tartási kötelezettségekről", .nyomtat = TartasiAdatlap};
inline constexpr KilepoIgazolas UjEgbizt{
    .nev = "Jöv. igazolás (ÚJ, 2012-es) OEP-B/2",
    .nyomtat = [](Nyomtatas &ny, const Igazolando &kie, bool) { JovedelemIgazolas(ny, kie); },
    .elokeszit =
        [](Igazolando &kie) {
            kie.tavalyiEllenorzes();
            kie.masholSzamfejtettEllenorzes(true);
            if (kie.alapber.value_or(0) == 0) // else the clerk has just accepted it for another certificate
                kie.alapber = SzerzodesesBer(kie);
            return true;
        }};
inline constexpr KilepoIgazolas EKHO{
    .nev = "EKHO igazolás",
    .nyomtat = [](Nyomtatas &ny, const Igazolando &kie, bool) { EKHOigazolas(ny, kie); },
    .elokeszit =
        [](Igazolando &kie) {
            EKHOellenorzes(kie);
            return idenEllenoriz(kie);
        },
    .tajolas = Tajolas::Fekvo,
    .ajanlott = EKHOsE};
} // namespace KilepoIgazolasok

// Prints the papers that an employee gets on leaving.
class TKilepoForm : public FeladatLap
{
    struct Sor {
        const KilepoIgazolas *igazolas;
        SzamEdit *peldany;
        QCheckBox *jelolo = nullptr;
    };
    std::vector<Sor> m_sorok; // before the controls, which fill it
    Datum m_kelt;

public:
    TKilepoForm();
    void megnyit(const DOLGtype &dolgozo, const JVtype &jogviszony);

    KijelzoEdit *ENev = mezo("Dolgozó neve", new KijelzoEdit(44));
    QGroupBox *peldanyok = csoport("Példányszámok");
    SzamEdit *Edit1 = peldanyszam("Összes kilépő igazolás");
    SzamEdit *Edit2 = igazolas(KilepoIgazolasok::Adatlap);
    SzamEdit *Edit3 = igazolas(KilepoIgazolasok::Jarulek);
    QCheckBox *CBmunkaltatoi = jelolo("A munkáltató által fizetettet is listázza"); // stays while the program runs
    SzamEdit *Edit4 = igazolas(KilepoIgazolasok::Allaskeresesi);
    QCheckBox *CBosszesJVM = jelolo("Összes jogv. kiegészítőt listázza");
    SzamEdit *Edit5 = igazolas(KilepoIgazolasok::Munkaltatoi);
    SzamEdit *Edit6 = igazolas(KilepoIgazolasok::TartasiKot);
    QCheckBox *CBcsakGyerektartas = jelolo("A letiltásokból csak a gyermektartás jelenik meg");
    SzamEdit *Edit10 = igazolas(KilepoIgazolasok::UjEgbizt);
    SzamEdit *Edit7 = igazolas(KilepoIgazolasok::EKHO);
    QGroupBox *kelte = csoport("Kelt");
    MaszkEdit *Ekelt = datum("Igazolások kelte", m_kelt);

protected:
    void betolt() override;
    QWidget *elsoMezo() override { return Edit1; }
    void feladat() override;

private:
    SzamEdit *igazolas(const KilepoIgazolas &melyik);
    QCheckBox *jelolo(const QString &cim); // of the certificate before it
    void mindenPeldanyszam();

    DOLGtype m_dolgozo;
    JVtype m_jogviszony;
};

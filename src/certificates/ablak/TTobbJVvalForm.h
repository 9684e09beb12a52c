#pragma once
#include "certificates/BelepoIratok.h"
#include "certificates/EFOigazolas.h"
#include "certificates/EKHOigazolas.h"
#include "certificates/JarulekIgazolas.h"
#include "certificates/RendszeresJovedelmek.h"
#include "platform/Haladas.h"
#include "platform/ablak/Mezok.h"
#include "reports/Berkarton.h"
#include "reports/JelentesHonapjai.h"
#include "reports/NyugdijAdatlap.h"
#include "reports/SzabadsagKarton.h"
#include "reports/ablak/JogviszonyNyomtatas.h"

// What was chosen for a document.
struct JogviszonyIratValasztas {
    std::vector<JogviszonySor> kik; // relationship number 0: all that the employee has, on one certificate
    QString datum;                  // of printing
    bool munkaltatoit, oraban;
};

// Writes a certificate for each of them.
template <class F> void Igazolasok(const JogviszonyIratValasztas &valasztas, F igazolas)
{
    const auto adatok = std::make_shared<IgazolasAdatok>();
    for (const JogviszonySor &s : haladva(valasztas.kik))
        igazolas(Igazolando(s.dolgozo, s.jogviszony, valasztas.datum, adatok));
}

// A document that the window below prints, with what it needs to know about it.
struct JogviszonyIrat {
    void (*nyomtat)(Nyomtatas &ny, const JogviszonyIratValasztas &valasztas);
    Tajolas tajolas = Tajolas::Allo;
    bool (*kell)(const JVtype &) = [](const JVtype &) { return true; }; // which relationships it can be printed for
    // The choices that it offers
    bool osszevont = false, munkaltatoit = false, oraban = false;
};

// Merged certificates leave out simplified employment; who has nothing else gets none, and the clerk is told.
void JarulekIgazolasok(Nyomtatas &ny, const JogviszonyIratValasztas &valasztas);

// The documents: a new one is a row here, and the action of its menu row.
namespace JogviszonyIratok
{
inline constexpr JogviszonyIrat Berkarton{.nyomtat =
                                              [](Nyomtatas &ny, const JogviszonyIratValasztas &v) {
                                                  Berkartonok(ny, v.kik, {v.datum, v.oraban});
                                              },
                                          .tajolas = Tajolas::Fekvo,
                                          .oraban = true};
inline constexpr JogviszonyIrat SzabadsagKarton{
    .nyomtat = [](Nyomtatas &ny, const JogviszonyIratValasztas &v) { SzabadsagKartonok(ny, v.kik); }};
inline constexpr JogviszonyIrat NyugdijAdatlap{
    .nyomtat = [](Nyomtatas &ny, const JogviszonyIratValasztas &v) { NyugdijAdatlapok(ny, v.kik, v.datum); }};
inline constexpr JogviszonyIrat Adomegallapitas{
    .nyomtat = [](Nyomtatas &ny, const JogviszonyIratValasztas &v) { AdomegallapitasiNyilatkozatok(ny, v.kik); }};
inline constexpr JogviszonyIrat Jarulek{.nyomtat = JarulekIgazolasok, .osszevont = true, .munkaltatoit = true};
inline constexpr JogviszonyIrat RendszeresJovedelmek{
    .nyomtat = [](Nyomtatas &ny, const JogviszonyIratValasztas &v) { RSZjovedelmek(ny, v.kik, v.datum); },
    .tajolas = Tajolas::Fekvo};
inline constexpr JogviszonyIrat EFO{.nyomtat =
                                        [](Nyomtatas &ny, const JogviszonyIratValasztas &v) {
                                            Igazolasok(v, [&](const Igazolando &kie) { EFOigazolas(ny, kie); });
                                        },
                                    .kell = [](const JVtype &jv) { return jv.jelleg == Jelleg::Egyszerusitett; }};
inline constexpr JogviszonyIrat EKHO{.nyomtat =
                                         [](Nyomtatas &ny, const JogviszonyIratValasztas &v) {
                                             UresHonapokJelzese({});
                                             Igazolasok(v, [&](const Igazolando &kie) {
                                                 EKHOellenorzes(kie);
                                                 EKHOigazolas(ny, kie);
                                             });
                                         },
                                     .tajolas = Tajolas::Fekvo,
                                     .kell = EKHOsE};
} // namespace JogviszonyIratok

// Prints a document for one or several employment relationships.
class TTobbJVvalForm : public JogviszonyNyomtatas
{
public:
    TTobbJVvalForm();
    void megnyit(const JogviszonyIrat &irat);

    MaszkEdit *Ekelt = mezo("Nyomtatás dátuma", new MaszkEdit("9999.99.99"));
    QCheckBox *CBosszevont = mezo({}, new QCheckBox("Összevont igazolás"));
    QCheckBox *CBmunkaltatoit = mezo({}, new QCheckBox("Munkáltatóit is"));
    QCheckBox *CBoraban = mezo({}, new QCheckBox("Órában kérem"));
    QPushButton *RendbenGomb = gomb("Rendben", [this] { nyomtat(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    std::vector<JogviszonySor> jogviszonyok() override;
    void nyomtat() override;

private:
    void egybeJViras();

    const JogviszonyIrat *mit = nullptr;
};

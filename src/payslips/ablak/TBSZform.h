#pragma once
#include "payroll/SzamfejtesSor.h"
#include "payroll/ablak/HaviListaAblak.h"
#include "payslips/BerszamfejtoLap.h"

// The monthly payroll run: the jobs of a month, and the payrolls that the selected one has in it.
class TBSZform : public HaviListaAblak
{
public:
    TBSZform();

    // Opens the papers of a payroll of simplified employment; they belong to a part of the program that payrolls do not
    // know. Without it the button is disabled.
    using EgyszIgazolasok = std::function<void(int honap, const JogviszonySor &kie, const BJtype &fej)>;
    bool megnyit(const EgyszIgazolasok &egyszIgazolasok = {});

    QCheckBox *CBsugas = mezo({}, new QCheckBox("Felbukkanó segítség bekapcsolva"));
    QPushButton *KijeloltNyomtGomb =
        jelologomb("Kijelöltek bérlap nyomt.", [this] { jeloltekNyomtatasa(Nyelv::Magyar); });
    QPushButton *NemetNyomtGomb =
        jelologomb("Kijelölteknek német bérlap", [this] { jeloltekNyomtatasa(Nyelv::Nemet); });
    QPushButton *AngolNyomtGomb =
        jelologomb("Kijelölteknek angol bérlap", [this] { jeloltekNyomtatasa(Nyelv::Angol); });
    TExtListBox *BJlista = AlsoLista;
    QPushButton *UjszamfGomb = gomb("Új számfejtés (+)", [this] { ujTetel(); });
    QPushButton *EgyszGomb = gomb("Egyszerűsített fogl. számfejtés", [this] { ujTetel(); });
    QPushButton *EgyszKilepoGomb = gomb("Egyszerűsített fogl. igazolások", [this] { egyszIratok(); });
    QPushButton *MegnyitasGomb = gomb("&Megnyitás", [this] { megnyitas(); });
    QPushButton *TorlesGomb = gomb("&Törlés", [this] { torles(); });
    QPushButton *NyomtatGomb = gomb("&Nyomtatás", [this] { berlapNyomtatasa(); });
    QPushButton *SegitsegGomb = gomb("Segítség", [this] { segitseg(); });
    QPushButton *BezarasGomb = megseGomb("Bezárás");

protected:
    std::vector<JogviszonySor> jogviszonyok(int honap) override { return BerszamfejtesLista(honap); }
    std::vector<JogviszonySor> szamfejtettek(int honap) override { return SzamfejtettekListaja(honap); }
    void listaValtozott() override { m_honap.reset(); }
    void alsoSorok(const JogviszonySor &kie) override;
    void gombokBeallitasa() override;
    void ujTetel() override;
    void betolt() override;

private:
    struct TaroltSzamfejtes {
        JogviszonySor kie;
        BJtype fej;
    };
    // The selected payroll as it is now; throws the message, which may say nothing, when there is none.
    TaroltSzamfejtes kivalasztottSzamfejtes(const QString &nincsKivalasztva);
    void ujraolvasas(); // after something was saved or deleted

    void egyszIratok();
    void megnyitas();
    void torles();
    void berlapNyomtatasa();
    void jeloltekNyomtatasa(Nyelv nyelv);
    void segitseg();
    void sugasKapcsolas();
    void sugasok(const QWidget *fokuszban);

    EgyszIgazolasok m_egyszIgazolasok;
    std::optional<HonapAdatok> m_honap; // its payrolls since they were last read
    std::vector<BJtype> m_fejek;        // in the lower list
};

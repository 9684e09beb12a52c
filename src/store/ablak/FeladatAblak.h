#pragma once
#include "store/ablak/Lap.h"

// What FeladatAblak below does for every kind of choices.
class FeladatLap : public Lap
{
public:
    enum Utana { Bezar, NyitvaMarad }; // what becomes of the window when its task is done

    explicit FeladatLap(const QString &cim, Utana utana = Bezar);

    // Made at the first opening, so that they stand behind the choices on the sheet and for the Tab key.
    QProgressBar *Csik = nullptr;
    QPushButton *RendbenGomb = nullptr, *MegseGomb = nullptr;

protected:
    // Runs on "Rendben" with the choices stored. An exception leaves the window open, so that they can be mended.
    virtual void feladat() = 0;

    // A list of the months under the line `nincs`, with which the task does not start.
    ValasztoBox *honap(const QString &cim, Integer &hova, const QString &nincs = "Válasszon hónapot!");
    // The last month of a period, declared after the first one; a period that runs backwards is refused.
    ValasztoBox *zaroHonap(const QString &cim, HonapTartomany &idoszak, const QString &nincs = "Válasszon hónapot!");

    virtual QWidget *folytatas() { return RendbenGomb; } // gets the focus when the task is done

    void betolt() override;
    bool bezarhato() override { return !m_fut; }

private:
    void rendben();
    void fut();

    const Utana m_utana;
    bool m_fut = false;
};

// The window of a report, an export or any other task that is started with a few choices. It declares what can be
// chosen and what "Rendben" does with it; the buttons, the progress bar and the guard against a second start are here.
//
//     struct BerjegyzekValasztas {             // what the report gets, too; the values offered at each opening
//         Integer honap = ElozoHonap();
//         ShortString<4> irsz;
//         Datum datum = MaiDatum;
//     };
//     class TBJform : public FeladatAblak<BerjegyzekValasztas>
//     {
//     public:
//         TBJform() : FeladatAblak("Bérjegyzék") {}
//         ValasztoBox *CBHonap = honap("Hónap", valasztas.honap);
//         SzovegEdit *EMHirsz = nagybetus("Munkahely irányító szám", valasztas.irsz);
//         MaszkEdit *ENyomtDatum = datum("Nyomtatás dátuma", valasztas.datum);
//
//     protected:
//         void feladat() override
//         {
//             nyomtatas([this](Nyomtatas &ny) { Berjegyzek(ny, valasztas); }, Tajolas::Fekvo);
//         }
//     };
template <class Valasztas> class FeladatAblak : public FeladatLap
{
public:
    using FeladatLap::FeladatLap;

protected:
    Valasztas valasztas;

    void betolt() override
    {
        valasztas = Valasztas();
        FeladatLap::betolt();
    }
};

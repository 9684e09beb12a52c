#pragma once
#include "store/ablak/Lap.h"

// Asks for two days of the month.
class TTPform : public Lap
{
public:
    struct Napok {
        int tol, ig;
    };

    TTPform() : Lap("Beállítás tól-ig") {}
    std::optional<Napok> beker();

    SzamEdit *EKnap = mezo("Időszak kezdete", new SzamEdit(4));
    SzamEdit *EVnap = mezo("vége", new SzamEdit(4));
    QPushButton *RendbenGomb = gomb("Rendben", [this] { rendben(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    void betolt() override;

private:
    void rendben();
};

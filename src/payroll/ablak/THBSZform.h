#pragma once
#include "payroll/HetiBer.h"
#include "store/ablak/Lap.h"

// Asks which weekly payments a document is about.
class THBSZform : public Lap
{
public:
    THBSZform() : Lap("Heti bér lekérdezés") {}
    // None: cancelled.
    std::optional<HetiKifizetes> kerdez()
    {
        valasztas = {};
        return megnyit() ? std::optional(valasztas) : std::nullopt;
    }

private:
    HetiKifizetes valasztas;

public:
    MaszkEdit *EDatum = datum("Heti bér dátuma", valasztas.datum);
    SzovegEdit *EMHirsz = nagybetus("Munkahely irányító szám", valasztas.irsz);
    QPushButton *RendbenGomb = gomb("Rendben", [this] {
        ment();
        accept();
    });
    QPushButton *MegseGomb = megseGomb();
};

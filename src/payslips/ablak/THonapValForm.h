#pragma once
#include "store/ablak/FeladatAblak.h"
#include "store/nyomtatas/Nyomtatas.h"

struct HonapValasztas {
    Integer honap = MaiHonap() == 1 ? 0 : ElozoHonap(); // in January none
};

// Asks for the month of a list that has no other choices.
class THonapValForm : public FeladatAblak<HonapValasztas>
{
public:
    using Lista = void (*)(Nyomtatas &ny, int honap);

    THonapValForm() : FeladatAblak("Hónap választás") {}
    void nyomtat(Lista lista);

    ValasztoBox *CBHonap = honap("Hónap", valasztas.honap);

protected:
    void feladat() override;

private:
    Lista m_lista = nullptr;
};

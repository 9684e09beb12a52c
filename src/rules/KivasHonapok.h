#pragma once
#include <bitset>

// The months in which the company pays the small business tax (KIVA), as the settings stand when this is made.
class KivasHonapok
{
public:
    KivasHonapok();
    // Names the months whose stored payrolls no longer fit the settings: a decision may arrive after their time.
    void valtozasJelzese() const;

private:
    std::bitset<13> m_honapok; // by their number
};

#pragma once
#include "platform/Hiba.h"

#include <QWidget>
#include <functional>

// Two workstations may have the same data open on a sheet. What each of them has edited is kept, whoever saves last.

// Each shows one state of the data on the sheet: as they were opened, as they were edited here, and as a colleague has
// stored them in the meantime.
struct LapAllapotok {
    std::function<void()> nyitott, sajat, tarolt;
};
template <class T>
LapAllapotok lapAllapotok(const T &nyitott, const T &sajat, const T &tarolt,
                          const std::function<void(const T &)> &mutat)
{
    return {[=] { mutat(nyitott); }, [=] { mutat(sajat); }, [=] { mutat(tarolt); }};
}

// Leaves the colleague's state on the sheet with what was edited here on top. Where both have changed the same field,
// the clerk sees both values and decides; `mie` tells whose data they are when the sheet itself is not on the screen.
void osszefesules(const QWidget &lap, const LapAllapotok &mutat, const QString &mie = {});

// Thrown instead of writing when the stored data are no longer those that were opened. The button that was pressed
// brings the sheet up to date and does its work again: what it had checked may not hold any more.
class KozbenModositva : public Elutasitas
{
public:
    explicit KozbenModositva(LapAllapotok mutat);
    const LapAllapotok mutat;
};

#pragma once
#include <QStringList>
#include <vector>

// The columns of a ruled table, by their widths. Rows with other columns, such as a heading over several of them, have
// a grid of their own:
//     const Racs fej({41}), torzs({20, 20});
//     ny.sor(Racs::vonal({}, fej));       // ┌─────────────────────────────────────────┐
//     ny.sor(fej.sor({"Összegek"}));      // │Összegek                                 │
//     ny.sor(Racs::vonal(fej, torzs));    // ├────────────────────┬────────────────────┤
//     ny.sor(torzs.sor({"Alap", "Adó"})); // │Alap                │Adó                 │
//     ny.sor(Racs::vonal(torzs, {}));     // └────────────────────┴────────────────────┘
class Racs
{
public:
    Racs() = default;
    explicit Racs(std::vector<int> oszlopok) : m_oszlopok(std::move(oszlopok)) {}

    // The texts in their columns; one that is longer than its column is not cut. Those that are missing are blank.
    QString sor(const QStringList &cellak = {}) const;
    // The line between what stands above it and below it.
    static QString vonal(const Racs &fent, const Racs &lent);

private:
    std::vector<int> oszlopvonalak() const; // where they stand, the frame included

    std::vector<int> m_oszlopok;
};

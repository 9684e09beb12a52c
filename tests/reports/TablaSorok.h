#pragma once
#include "Nyomtatott.h"
#include "store/nyomtatas/Nyomtatas.h"

#include <gtest/gtest.h>

// The amounts that a landscape table states.

template <class F> QString lap(F jelentes)
{
    Nyomtatas ny(Tajolas::Fekvo);
    jelentes(ny);
    ny.NyomtatasVege();
    return nyomtatottBetuk();
}

// The amounts behind a label; those at the foot of the last page hold the whole table.
inline std::vector<double> sor(const QString &lap, const QString &cimke)
{
    EXPECT_TRUE(lap.contains(cimke)) << cimke.toStdString();
    std::vector<double> osszegek;
    for (QString cella : lap.section(cimke, -1).section('\n', 0, 0).split(' ', Qt::SkipEmptyParts))
        osszegek.push_back(cella.remove('\'').toDouble());
    osszegek.resize(13);
    return osszegek;
}

#pragma once
#include "store/nyomtatas/NyomtatottSzoveg.h"

#include <QRectF>
#include <gtest/gtest.h>

// Each page that was printed last must fit its sheet.
inline void expectPapiron()
{
    const NyomtatottSzoveg szoveg;
    const auto papir = NyomtatasiLap(QPageLayout(QPageSize(QPageSize::A4), QPageLayout::Portrait, {}));
    for (int oldal = 1; oldal <= szoveg.oldalak(); ++oldal)
        EXPECT_LT(szoveg.rajzol(nullptr, oldal, 1).height(), papir.paintRect(QPageLayout::Point).height()) << oldal;
}

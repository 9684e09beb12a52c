#pragma once
#include <QStringList>

// Names of many things for a message, one a line: no more than a box on the screen has room for.
inline QString felsorolas(const QStringList &nevek)
{
    constexpr int KIIRT = 15;
    const QString eleje = nevek.mid(0, KIIRT).join('\n');
    return nevek.size() > KIIRT ? eleje + QString("\nés további %1").arg(nevek.size() - KIIRT) : eleje;
}

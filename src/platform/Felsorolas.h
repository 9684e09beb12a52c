#pragma once
#include <QStringList>

// Names of many things for a message: no more than a box on the screen has room for.
inline QString felsorolas(QStringList nevek, const QString &elvalaszto = "\n")
{
    constexpr int KIIRT = 15;
    if (const qsizetype tobbi = nevek.size() - KIIRT; tobbi > 0)
        nevek = nevek.mid(0, KIIRT) << QString("és további %1").arg(tobbi);
    return nevek.join(elvalaszto);
}

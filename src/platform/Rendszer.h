#pragma once
#include <QStringList>

// What this machine is; the list of what the system does not tell is empty.
struct RendszerAdatok {
    QStringList opRendszer, felhasznalo, processzorok, videokartyak, halokartyak;
    qint64 memoriaMB = 0;
};
RendszerAdatok rendszerAdatok();

// Memory is built in whole units: what the hardware keeps for itself is added back.
qint64 parosMB(qint64 bajt);

#include "platform/SzovegFajl.h"
#include "platform/CsereFajl.h"
#include "platform/Kodlap.h"
#include "platform/Utvonal.h"

QStringList szovegSorok(const QString &ut)
{
    QFile fajl(utvonal(ut));
    if (!fajl.open(QIODevice::ReadOnly))
        return {};
    QStringList sorok = kodlaprol(fajl.readAll()).remove('\r').split('\n');
    if (sorok.last().isEmpty()) // what stands behind the last line's end
        sorok.removeLast();
    return sorok;
}

void szovegSorokIrasa(const QString &ut, const QStringList &sorok)
{
    CsereFajl fajl(utvonal(ut));
    for (const QString &sor : sorok)
        fajl.write(kodlapra(sor) + "\r\n");
    fajl.helyere();
}

#pragma once
#include "store/HonapAdatok.h"

#include <QDateTime>
#include <map>

// The months to which a payroll looks back, of this year and the one before. Each is read once and kept for all
// payrolls that follow.
class Elozmenyek
{
public:
    const HonapAdatok &honap(int honap, int ev = AktualisEv.toInt());
    // Forgets the months whose files somebody has changed since, and all when another company or year is open: before
    // each payroll.
    void frissit();

private:
    using Allapot = QList<std::pair<qint64, QDateTime>>; // size and time of a month's files
    struct Honap {
        HonapAdatok adatok;
        QStringList fajlok;
        Allapot allapot;
    };
    static Allapot allapot(const QStringList &fajlok);

    CegEv m_melyik;
    QString m_mappa = HelyMappa(Hely::CegEv, m_melyik);
    std::map<std::pair<int, int>, Honap> m_honapok;
};

/*
 * Lets one holder at a time write to a data file, and lets readers do without the lock. While this
 * thread writes a group, the lock comes from that group, otherwise the holder makes its own.
 * Readers compare the lock file's write count before and after, and take the lock after three
 * spoilt attempts.
 */
#include "platform/FajlZar.h"
#include "platform/EgyuttIras.h"
#include "platform/Hiba.h"

#include <QThread>

FajlZar::FajlZar(const QString &adatfajl)
    : m_zar(EgyuttIras::mostani() ? EgyuttIras::mostani()->zar(adatfajl) : std::make_shared<Zarolas>(adatfajl))
{
}

void FajlZar::ir(QFile &adat, qint64 hely, const char *honnan, qint64 hossz)
{
    m_zar->ir(adat, hely, honnan, hossz);
}

void FajlZar::csere(const std::function<void()> &helyere)
{
    m_zar->csere(helyere);
}

void zavartalanul(const QString &adatfajl, const std::function<void()> &olvas)
{
    // olvas can run up to four times, so it must start its result afresh each time.
    if (EgyuttIras::mostani()) { // what it reads must not change until it has ended
        const FajlZar zar(adatfajl);
        return olvas();
    }
    const QString zarFajl = Zarolas::fajl(adatfajl);
    for (int probak = 0; probak < 3; ++probak) {
        const quint64 elotte = Zarolas::fej(zarFajl).irasok;
        if (elotte % 2 != 0)
            continue;
        try {
            olvas();
            if (Zarolas::fej(zarFajl).irasok == elotte)
                return;
        } catch (const IOHiba &) {
            if (Zarolas::fej(zarFajl).irasok == elotte)
                throw;
        }
    }
    const FajlZar zar(adatfajl); // someone writes without a pause, or was killed in the middle
    olvas();
}

bool ujraprobal(const std::function<bool()> &probal)
{
    // Twenty attempts with 19 pauses of 50 ms between them: 950 ms of waiting.
    for (int maradt = 20; !probal(); QThread::msleep(50))
        if (--maradt == 0)
            return false;
    return true;
}

#pragma once
#include <QFile>
#include <functional>
#include <memory>

class Zarolas;

// Keeps every other workstation and every other holder in this program out of a file for the short time of
// an append, a numbering or a rewrite. The lock lies on a file of its own beside the data file, because a rewrite
// replaces the data file; a link to the data file has the same lock. Waits a bounded time, then throws "I/O error 32".
class FajlZar
{
public:
    explicit FajlZar(const QString &adatfajl);

    // Writes over a part of the data file or appends to it. All or nothing: the lock file notes what is being
    // changed, and the next holder undoes what a killed program or a full disk has left half done.
    void ir(QFile &adat, qint64 hely, const char *honnan, qint64 hossz);
    // The function puts another file in the place of the data file.
    void csere(const std::function<void()> &helyere);

private:
    std::shared_ptr<Zarolas> m_zar;
};

// Reads a shared file without waiting; reads again when something was written into it meanwhile, so that no change
// shows half.
void zavartalanul(const QString &adatfajl, const std::function<void()> &olvas);

// What fails while another workstation or a virus scanner holds a file is tried again, for a second at most.
bool ujraprobal(const std::function<bool()> &probal);

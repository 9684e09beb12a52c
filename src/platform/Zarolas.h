#pragma once
#include <QFile>
#include <functional>
#include <vector>

class EgyuttIras;

// The lock of one data file. It lies on a file of its own beside it, which also keeps notes of how to undo what the
// holder is changing. FajlZar is the door to it.
class Zarolas
{
public:
    // Waits a bounded time, and undoes what an earlier holder has left half done.
    explicit Zarolas(const QString &adatfajl, EgyuttIras *csoport = nullptr);

    void ir(QFile &adat, qint64 hely, const char *honnan, qint64 hossz);
    void csere(const std::function<void()> &helyere);

    // How a group of changes ends for this file.
    void visszavonas();
    void lemezre();
    void kesz();

    // The beginning of the lock file. The notes stand behind it.
    struct Fej {
        quint64 irasok = 0;   // grows with each write; odd while one is under way
        qint64 jegyzetek = 0; // length of the notes
        quint64 atirasok = 0; // grows with each change of what had been there; not when records are appended
    };
    static QString fajl(const QString &adatfajl); // the lock file
    static Fej fej(const QString &zarFajl);

private:
    struct Jegyzet;

    void felbehagyottVisszavonasa();
    std::vector<Jegyzet> jegyzetek();
    void megoriz();
    void jegyez(Jegyzet jegyzet);
    void visszair(const Jegyzet &jegyzet, bool egeszetIs);
    bool fejIras(const Fej &fej);

    QString m_adatfajl;
    QString m_regi; // the second name of its old content when it is replaced in a group
    EgyuttIras *m_csoport;
    QFile m_fajl;
    Fej m_fej;
    bool m_megorizve = false; // the data file as it was when the group began
};

#pragma once
#include "platform/Zarolas.h"

#include <map>
#include <memory>

// Changes of several record files that count together or not at all, made by egyuttIr:
//     egyuttIr(HelyMappa(Hely::Ceg), [&] {
//         JRfile.munka(honap).hozzafuz(tetelek);
//         BJfile.munka(honap).hozzafuz(fej);
//     });
// Whatever this thread reads or changes through RekordFile meanwhile stays locked until the end, so that nobody else
// sees or changes it in between. When the function throws, everything is put back; when the program dies or the power
// fails, whoever touches one of the files next puts it back.
//
// One such group at a time works in a folder, and none within another; its list there names the files and says whether
// their changes count.
class EgyuttIras
{
public:
    // For the locks: the group that this thread is writing, if any, and its lock of a file.
    static EgyuttIras *mostani();
    std::shared_ptr<Zarolas> zar(const QString &adatfajl);
    void felvesz(Zarolas &tag, const QString &adatfajl); // before its first change
    QString lista() const { return m_lista.fileName(); }
    QByteArray jel() const { return m_jel; }
    // Whether a group that has ended was broken off, so that its changes do not count.
    static bool felbemaradt(const QString &lista, const QByteArray &jel);

private:
    template <class F> friend auto egyuttIr(const QString &mappa, F valtozasok);

    explicit EgyuttIras(const QString &mappa);
    ~EgyuttIras();
    EgyuttIras(const EgyuttIras &) = delete;
    void kesz(); // from here on the changes count
    void maradekVisszavonasa();

    QFile m_lista;
    const Zarolas m_zar; // of the list
    QByteArray m_jel;    // the first line of the list while the group is being written
    std::map<QString, std::shared_ptr<Zarolas>> m_tagok;
    std::vector<Zarolas *> m_valtozott; // in the order of their first change
};

// Makes the changes in one group of the folder and returns what the function returns, also an early `return` counts.
template <class F> auto egyuttIr(const QString &mappa, F valtozasok)
{
    EgyuttIras egyutt(mappa);
    if constexpr (std::is_void_v<decltype(valtozasok())>) {
        valtozasok();
        egyutt.kesz();
    } else {
        auto eredmeny = valtozasok();
        egyutt.kesz();
        return eredmeny;
    }
}

// While it lives, no such group works in the folder: for whoever reads or replaces files that belong together. Waits
// for the one that is being written.
class EgyuttIrasSzunet
{
public:
    explicit EgyuttIrasSzunet(const QString &mappa);

private:
    const Zarolas m_zar;
};

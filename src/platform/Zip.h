#pragma once
#include "platform/CsereFajl.h"

#include <memory>
#include <vector>

struct zip;
struct zip_file;

// Reads a ZIP file member by member. A file that is none throws a Hiba.
class ZipOlvaso
{
public:
    explicit ZipOlvaso(const QString &ut);
    ~ZipOlvaso();
    ZipOlvaso(const ZipOlvaso &) = delete;

    struct Tag {
        QString nev; // as stored: it may hold folders, and anything that a stranger put there
        qint64 hossz = 0;
    };
    const std::vector<Tag> &tagok() const { return m_tagok; }
    // The unpacked content, to be read to its end: only then is it known to be undamaged. Reading fails when it is not.
    std::unique_ptr<QIODevice> megnyit(std::size_t sorszam) const;
    std::unique_ptr<QIODevice> megnyit(const QString &nev) const; // null when there is no such member

private:
    zip *m_zip;
    QString m_ut;
    std::vector<Tag> m_tagok;
};

// Writes a ZIP file. An earlier file of the name stays until the new one is whole.
class ZipIro
{
public:
    explicit ZipIro(const QString &ut);
    ~ZipIro(); // without kesz() nothing is written
    ZipIro(const ZipIro &) = delete;

    // Throws when the file cannot be read. Its content is read by kesz(). Without a name it keeps its own.
    void hozzaad(const QString &forras, const QString &nev = {});
    void kesz();

private:
    CsereFajl m_fajl;
    QString m_ut;
    zip *m_zip;
};

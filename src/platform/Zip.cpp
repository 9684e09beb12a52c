#include "platform/Zip.h"
#include "platform/CsereFajl.h"
#include "platform/FajlZar.h"
#include "platform/Hiba.h"
#include "platform/Kerdes.h"

#include <QFileInfo>
#include <zip.h>

namespace
{
constexpr zip_uint32_t TOMORITES = 6;

zip *nyit(const QString &ut, int mod)
{
    int kod = 0;
    if (zip *z = ::zip_open(ut.toUtf8().constData(), mod, &kod))
        return z;
    zip_error_t hiba;
    ::zip_error_init_with_code(&hiba, kod);
    const QString szoveg = QString::fromUtf8(::zip_error_strerror(&hiba));
    ::zip_error_fini(&hiba);
    throw Hiba(ut + ": " + szoveg);
}

class TagOlvaso : public QIODevice
{
public:
    TagOlvaso(zip_file *fajl, const ZipOlvaso::Tag &tag) : m_fajl(fajl), m_nev(tag.nev), m_hatra(tag.hossz)
    {
        open(ReadOnly | Unbuffered);
    }
    ~TagOlvaso() override { ::zip_fclose(m_fajl); }
    bool isSequential() const override { return true; }

protected:
    qint64 readData(char *hova, qint64 hossz) override
    {
        if (hossz == 0)
            return 0;
        // At the end of the member the library also tests its check sum.
        const qint64 olvasott = ::zip_fread(m_fajl, hova, zip_uint64_t(hossz));
        m_hatra -= std::max<qint64>(olvasott, 0);
        if (olvasott > 0 && m_hatra >= 0)
            return olvasott;
        if (olvasott == 0 && m_hatra == 0)
            return 0;
        setErrorString(m_nev + ": " + QString::fromUtf8(::zip_file_strerror(m_fajl)));
        return -1;
    }
    qint64 writeData(const char *, qint64) override { return -1; }

private:
    zip_file *m_fajl;
    QString m_nev;
    qint64 m_hatra; // what the directory of the archive still promises
};
} // namespace

ZipOlvaso::ZipOlvaso(const QString &ut) : m_zip(nyit(ut, ZIP_RDONLY)), m_ut(ut)
{
    const zip_int64_t darab = ::zip_get_num_entries(m_zip, 0);
    for (zip_int64_t i = 0; i < darab; ++i) {
        zip_stat_t adat;
        if (::zip_stat_index(m_zip, zip_uint64_t(i), 0, &adat) != 0 || !(adat.valid & ZIP_STAT_SIZE))
            m_tagok.push_back({});
        else
            m_tagok.push_back({QString::fromUtf8(adat.name), qint64(adat.size)});
    }
}

ZipOlvaso::~ZipOlvaso()
{
    ::zip_discard(m_zip);
}

std::unique_ptr<QIODevice> ZipOlvaso::megnyit(std::size_t sorszam) const
{
    zip_file *fajl = ::zip_fopen_index(m_zip, sorszam, 0);
    if (!fajl)
        throw Hiba(m_ut + ": " + QString::fromUtf8(::zip_strerror(m_zip)));
    return std::make_unique<TagOlvaso>(fajl, m_tagok[sorszam]);
}

std::unique_ptr<QIODevice> ZipOlvaso::megnyit(const QString &nev) const
{
    const auto hol = std::find_if(m_tagok.begin(), m_tagok.end(), [&](const Tag &t) { return t.nev == nev; });
    return hol == m_tagok.end() ? nullptr : megnyit(std::size_t(hol - m_tagok.begin()));
}

ZipIro::ZipIro(const QString &ut) : m_zip(nyit(ut, ZIP_CREATE | ZIP_TRUNCATE)), m_ut(ut)
{
    const auto halad = [](zip *, double resz, void *ut) {
        haladas(*static_cast<const QString *>(ut), qRound(resz * 100));
    };
    ::zip_register_progress_callback_with_state(m_zip, 0.01, halad, nullptr, &m_ut);
}

ZipIro::~ZipIro()
{
    if (m_zip)
        ::zip_discard(m_zip);
}

void ZipIro::hozzaad(const QString &forras, const QString &nev)
{
    if (QFile fajl(forras); !ujraprobal([&] { return fajl.open(QIODevice::ReadOnly); }))
        throw IOHiba(fajl);
    const QByteArray tagNev = (nev.isEmpty() ? QFileInfo(forras).fileName() : nev).toUtf8();
    zip_source_t *adat = ::zip_source_file(m_zip, forras.toUtf8().constData(), 0, -1);
    const zip_int64_t hely = adat ? ::zip_file_add(m_zip, tagNev.constData(), adat, ZIP_FL_ENC_UTF_8) : -1;
    // The library's own choice takes ten times as long for a tenth less.
    if (hely >= 0 && ::zip_set_file_compression(m_zip, zip_uint64_t(hely), ZIP_CM_DEFLATE, TOMORITES) == 0)
        return;
    if (hely < 0)
        ::zip_source_free(adat);
    throw Hiba(forras + ": " + QString::fromUtf8(::zip_strerror(m_zip)));
}

void ZipIro::kesz()
{
    if (::zip_close(m_zip) != 0)
        throw Hiba(m_ut + ": " + QString::fromUtf8(::zip_strerror(m_zip)));
    m_zip = nullptr;
    QFile fajl(m_ut);
    fajl.setPermissions(mappaJoga(m_ut));
    if (!fajl.open(QIODevice::ReadWrite) || !lemezre(fajl))
        throw IOHiba(fajl);
}

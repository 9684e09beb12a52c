#include "platform/Zip.h"
#include "platform/FajlZar.h"
#include "platform/Hiba.h"
#include "platform/Kerdes.h"

#include <QDir>
#include <zip.h>

namespace
{
constexpr zip_uint32_t TOMORITES = 6;

Elutasitas serult(const QString &ut)
{
    return Elutasitas("Sérült, vagy nem ZIP fájl: " + QDir::toNativeSeparators(ut));
}

zip *olvasasra(const QString &ut)
{
    if (QFile fajl(ut); !fajl.open(QIODevice::ReadOnly))
        throw IOHiba(fajl);
    if (zip *z = ::zip_open(ut.toUtf8().constData(), ZIP_RDONLY, nullptr))
        return z;
    throw serult(ut);
}

// What the library asks of the place that it writes to: here an open file of ours.
zip_int64_t iras(void *hova, void *adat, zip_uint64_t hossz, zip_source_cmd_t mit)
{
    auto &fajl = *static_cast<QFile *>(hova);
    zip_error_t hiba{ZIP_ER_WRITE, 0, nullptr};
    switch (mit) {
    case ZIP_SOURCE_SUPPORTS:
        return ZIP_SOURCE_SUPPORTS_WRITABLE;
    case ZIP_SOURCE_STAT:
        ::zip_stat_init(static_cast<zip_stat_t *>(adat));
        return sizeof(zip_stat_t);
    case ZIP_SOURCE_WRITE:
        return fajl.write(static_cast<const char *>(adat), qint64(hossz));
    case ZIP_SOURCE_SEEK_WRITE: {
        const auto hely =
            ::zip_source_seek_compute_offset(zip_uint64_t(fajl.pos()), zip_uint64_t(fajl.size()), adat, hossz, &hiba);
        return hely >= 0 && fajl.seek(hely) ? 0 : -1;
    }
    case ZIP_SOURCE_TELL_WRITE:
        return fajl.pos();
    case ZIP_SOURCE_ERROR:
        return ::zip_error_to_data(&hiba, adat, hossz);
    case ZIP_SOURCE_OPEN:
    case ZIP_SOURCE_CLOSE:
    case ZIP_SOURCE_BEGIN_WRITE:
    case ZIP_SOURCE_COMMIT_WRITE:
    case ZIP_SOURCE_ROLLBACK_WRITE:
    case ZIP_SOURCE_FREE:
        return 0;
    default: // reading, and removing when there are no members
        return -1;
    }
}

zip *irasra(QFile &fajl)
{
    zip_source_t *cel = ::zip_source_function_create(iras, &fajl, nullptr);
    zip *z = cel ? ::zip_open_from_source(cel, ZIP_CREATE | ZIP_TRUNCATE, nullptr) : nullptr;
    if (!z)
        throw std::bad_alloc();
    return z;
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

ZipOlvaso::ZipOlvaso(const QString &ut) : m_zip(olvasasra(ut)), m_ut(ut)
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
        throw serult(m_ut);
    return std::make_unique<TagOlvaso>(fajl, m_tagok[sorszam]);
}

std::unique_ptr<QIODevice> ZipOlvaso::megnyit(const QString &nev) const
{
    const auto hol = std::find_if(m_tagok.begin(), m_tagok.end(), [&](const Tag &t) { return t.nev == nev; });
    return hol == m_tagok.end() ? nullptr : megnyit(std::size_t(hol - m_tagok.begin()));
}

ZipIro::ZipIro(const QString &ut) : m_fajl(ut), m_ut(ut), m_zip(irasra(m_fajl))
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
    if (::zip_close(m_zip) != 0) {
        if (m_fajl.error() != QFile::NoError)
            throw IOHiba(IOHiba(m_fajl).kod(), m_ut);
        throw Hiba(m_ut + ": " + QString::fromUtf8(::zip_strerror(m_zip)));
    }
    m_zip = nullptr;
    m_fajl.helyere();
}

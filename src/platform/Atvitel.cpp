#include "platform/Atvitel.h"
#include "platform/Hiba.h"

#include <QEventLoop>
#include <QFile>
#include <QThread>
#include <QTimer>
#include <atomic>
#include <utility>

namespace
{
QString tanusitok;

struct Allas {
    std::atomic<qint64> megvan = 0, osszesen = 0;
    std::atomic<bool> vege = false;
};

int allasJelzes(void *hova, curl_off_t le, curl_off_t leOssz, curl_off_t fel, curl_off_t felOssz)
{
    auto *allas = static_cast<Allas *>(hova);
    allas->megvan = le + fel;
    allas->osszesen = leOssz + felOssz;
    return allas->vege;
}
} // namespace

Atvitel::Atvitel()
{
    static const CURLcode indult = curl_global_init(CURL_GLOBAL_DEFAULT);
    m_kapcsolat = indult == CURLE_OK ? curl_easy_init() : nullptr;
    if (!m_kapcsolat)
        throw Hiba("Nem indítható a hálózati kapcsolat.");
    beallit(CURLOPT_ERRORBUFFER, m_hiba);
    beallit(CURLOPT_NOSIGNAL, 1L);
    beallit(CURLOPT_SSLVERSION, long(CURL_SSLVERSION_TLSv1_2));
    if (tanusitok.isEmpty())
        beallit(CURLOPT_SSL_OPTIONS, long(CURLSSLOPT_NATIVE_CA)); // where the system keeps them in no file
    else
        beallit(CURLOPT_CAINFO, QFile::encodeName(tanusitok).constData());
    beallit(CURLOPT_CONNECTTIMEOUT, 10L);
    beallit(CURLOPT_LOW_SPEED_LIMIT, 1L);
    beallit(CURLOPT_LOW_SPEED_TIME, 30L);
}

Atvitel::~Atvitel()
{
    curl_easy_cleanup(m_kapcsolat);
}

CURLcode Atvitel::futtat(const QString &cim, const AtvitelHaladas &haladas)
{
    Allas allas;
    beallit(CURLOPT_URL, cim.toUtf8().constData());
    beallit(CURLOPT_NOPROGRESS, 0L);
    beallit(CURLOPT_XFERINFOFUNCTION, allasJelzes);
    beallit(CURLOPT_XFERINFODATA, &allas);

    CURLcode eredmeny = CURLE_OK;
    const std::unique_ptr<QThread> szal(QThread::create([&] { eredmeny = curl_easy_perform(m_kapcsolat); }));
    QEventLoop varakozas;
    QObject::connect(szal.get(), &QThread::finished, &varakozas, &QEventLoop::quit);
    QTimer orajel;
    QObject::connect(&orajel, &QTimer::timeout, [&] {
        if (haladas && !allas.vege && !haladas(allas.megvan, allas.osszesen))
            allas.vege = true;
    });
    orajel.start(100);
    szal->start();
    varakozas.exec(haladas ? QEventLoop::AllEvents : QEventLoop::ExcludeUserInputEvents);
    allas.vege = true; // when the program is ending
    szal->wait();
    return eredmeny;
}

QString Atvitel::hibaSzoveg(CURLcode kod) const
{
    return QString::fromUtf8(*m_hiba ? m_hiba : curl_easy_strerror(kod));
}

QString tanusitokCsere(const QString &pem)
{
    return std::exchange(tanusitok, pem);
}

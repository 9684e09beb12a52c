/*
 * Downloads a file into memory through curl and tells beforehand whether a network is there at
 * all. The content is handed out only when the transfer, the status and the length all agree.
 */
#include "platform/Letoltes.h"

#include <QNetworkInterface>
#include <QUrl>

namespace
{
std::size_t gyujtes(char *honnan, std::size_t, std::size_t hossz, void *hova)
{
    static_cast<QByteArray *>(hova)->append(honnan, qsizetype(hossz));
    // Returning fewer bytes than were offered would make curl break off the transfer.
    return hossz;
}
} // namespace

Letolto::Letolto(bool titkositatlanIs)
{
    m_atvitel.beallit(CURLOPT_PROTOCOLS_STR, titkositatlanIs ? "http,https" : "https");
    m_atvitel.beallit(CURLOPT_WRITEFUNCTION, gyujtes);
}

std::optional<QByteArray> Letolto::letolt(const QString &cim, const AtvitelHaladas &haladas)
{
    QByteArray tartalom;
    // Set anew for each download, because the buffer lives only as long as this call.
    m_atvitel.beallit(CURLOPT_WRITEDATA, &tartalom);
    const CURLcode eredmeny = m_atvitel.futtat(cim, haladas);
    m_elerheto = eredmeny != CURLE_COULDNT_RESOLVE_HOST && eredmeny != CURLE_COULDNT_CONNECT &&
                 eredmeny != CURLE_OPERATION_TIMEDOUT;
    if (eredmeny != CURLE_OK)
        return {};
    long valasz = 0;
    curl_off_t hossz = -1; // a server that does not tell it could break off unnoticed
    curl_easy_getinfo(m_atvitel.kapcsolat(), CURLINFO_RESPONSE_CODE, &valasz);
    curl_easy_getinfo(m_atvitel.kapcsolat(), CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &hossz);
    // An untold length stays -1 and matches no size, so such an answer gives nothing, even with
    // status 200.
    return valasz == 200 && hossz == tartalom.size() ? std::optional(tartalom) : std::nullopt;
}

bool vanHalozat(const QString &cim)
{
    const QString gep = QUrl(cim).host();
    // This machine can be reached without a network.
    if (gep == "localhost" || QHostAddress(gep).isLoopback())
        return true;
    const auto csatolok = QNetworkInterface::allInterfaces();
    return std::any_of(csatolok.begin(), csatolok.end(), [](const QNetworkInterface &csatolo) {
        return csatolo.flags() & QNetworkInterface::IsRunning && !(csatolo.flags() & QNetworkInterface::IsLoopBack);
    });
}

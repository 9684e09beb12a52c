#include "platform/Letoltes.h"

#include <QNetworkInterface>

namespace
{
std::size_t gyujtes(char *honnan, std::size_t, std::size_t hossz, void *hova)
{
    static_cast<QByteArray *>(hova)->append(honnan, qsizetype(hossz));
    return hossz;
}
} // namespace

std::optional<QByteArray> letoltes(const QString &cim, bool titkositatlanIs, const AtvitelHaladas &haladas)
{
    QByteArray tartalom;
    Atvitel atvitel(cim);
    atvitel.beallit(CURLOPT_PROTOCOLS_STR, titkositatlanIs ? "http,https" : "https");
    atvitel.beallit(CURLOPT_WRITEFUNCTION, gyujtes);
    atvitel.beallit(CURLOPT_WRITEDATA, &tartalom);
    if (atvitel.futtat(haladas) != CURLE_OK)
        return {};
    long valasz = 0;
    curl_off_t hossz = -1; // a server that does not tell it could break off unnoticed
    curl_easy_getinfo(atvitel.kapcsolat(), CURLINFO_RESPONSE_CODE, &valasz);
    curl_easy_getinfo(atvitel.kapcsolat(), CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &hossz);
    return valasz == 200 && hossz == tartalom.size() ? std::optional(tartalom) : std::nullopt;
}

bool vanHalozat()
{
    const auto csatolok = QNetworkInterface::allInterfaces();
    return std::any_of(csatolok.begin(), csatolok.end(), [](const QNetworkInterface &csatolo) {
        return csatolo.flags() & QNetworkInterface::IsRunning && !(csatolo.flags() & QNetworkInterface::IsLoopBack);
    });
}

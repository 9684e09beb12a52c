#pragma once
#include <QString>
#include <curl/curl.h>
#include <functional>

// Hears every now and then how many of how many bytes have been moved; false breaks the transfer off.
using AtvitelHaladas = std::function<bool(qint64 megvan, qint64 osszesen)>;

// Transfers over the network, one after the other: encrypted with TLS 1.2 or later, the server's certificate checked,
// given up when nothing moves. The windows go on being painted meanwhile.
class Atvitel
{
public:
    Atvitel();
    ~Atvitel();
    Atvitel(const Atvitel &) = delete;
    Atvitel &operator=(const Atvitel &) = delete;

    CURL *kapcsolat() const { return m_kapcsolat; }
    template <class T> void beallit(CURLoption mi, T ertek) { curl_easy_setopt(m_kapcsolat, mi, ertek); }

    // Without a listener the user's clicks wait until the end; a listener's window must be able to bear them.
    CURLcode futtat(const QString &cim, const AtvitelHaladas &haladas = {});
    QString hibaSzoveg(CURLcode kod) const;

private:
    CURL *m_kapcsolat;
    char m_hiba[CURL_ERROR_SIZE] = "";
};

// Trusts the certificates of this file in place of the system's, and returns the earlier file: for the servers of
// tests.
QString tanusitokCsere(const QString &pem);

#include "ProbaKiszolgalo.h"
#include "platform/Atvitel.h"

#include <openssl/pem.h>
#include <openssl/x509v3.h>

namespace
{
template <class F> QByteArray pem(F iras)
{
    BIO *bio = BIO_new(BIO_s_mem());
    iras(bio);
    char *adat = nullptr;
    const long hossz = BIO_get_mem_data(bio, &adat);
    const QByteArray szoveg(adat, hossz);
    BIO_free(bio);
    return szoveg;
}

QByteArray sor(QSslSocket &kapcsolat)
{
    while (!kapcsolat.canReadLine())
        if (!kapcsolat.waitForReadyRead(5000))
            return {};
    return kapcsolat.readLine().trimmed();
}

void kuld(QSslSocket &kapcsolat, const QByteArray &mit)
{
    kapcsolat.write(mit);
    while (kapcsolat.bytesToWrite() + kapcsolat.encryptedBytesToWrite() > 0 && kapcsolat.waitForBytesWritten(5000))
        ;
}

struct Fogado : QTcpServer {
    qintptr leiro = -1;
    void incomingConnection(qintptr uj) override { leiro = uj; }
};
} // namespace

ProbaTanusitvany::ProbaTanusitvany(const char *nev)
{
    EVP_PKEY *par = EVP_RSA_gen(2048);
    X509 *lap = X509_new();
    X509_set_version(lap, 2);
    ASN1_INTEGER_set(X509_get_serialNumber(lap), 1);
    X509_gmtime_adj(X509_getm_notBefore(lap), -3600);
    X509_gmtime_adj(X509_getm_notAfter(lap), 3600);
    X509_set_pubkey(lap, par);
    X509_NAME *alany = X509_get_subject_name(lap);
    X509_NAME_add_entry_by_txt(alany, "CN", MBSTRING_ASC, reinterpret_cast<const unsigned char *>(nev), -1, -1, 0);
    X509_set_issuer_name(lap, alany);
    X509_EXTENSION *nevek =
        X509V3_EXT_conf_nid(nullptr, nullptr, NID_subject_alt_name, ("DNS:" + QByteArray(nev)).constData());
    X509_add_ext(lap, nevek, -1);
    X509_sign(lap, par, EVP_sha256());
    kulcs = pem([&](BIO *b) { PEM_write_bio_PrivateKey(b, par, nullptr, nullptr, 0, nullptr, nullptr); });
    nyilvanosKulcs = pem([&](BIO *b) { PEM_write_bio_PUBKEY(b, par); });
    tanusitvany = pem([&](BIO *b) { PEM_write_bio_X509(b, lap); });
    X509_EXTENSION_free(nevek);
    X509_free(lap);
    EVP_PKEY_free(par);
}

QByteArray ProbaTanusitvany::alairas(const QByteArray &tartalom) const
{
    BIO *bio = BIO_new_mem_buf(kulcs.data(), int(kulcs.size()));
    EVP_PKEY *par = PEM_read_bio_PrivateKey(bio, nullptr, nullptr, nullptr);
    EVP_MD_CTX *iro = EVP_MD_CTX_new();
    QByteArray kesz(EVP_PKEY_get_size(par), 0);
    std::size_t hossz = std::size_t(kesz.size());
    EVP_DigestSignInit(iro, nullptr, EVP_sha256(), nullptr, par);
    EVP_DigestSign(iro, reinterpret_cast<unsigned char *>(kesz.data()), &hossz,
                   reinterpret_cast<const unsigned char *>(tartalom.data()), std::size_t(tartalom.size()));
    EVP_MD_CTX_free(iro);
    EVP_PKEY_free(par);
    BIO_free(bio);
    return kesz.left(qsizetype(hossz));
}

ProbaKiszolgalo::ProbaKiszolgalo(const ProbaTanusitvany &tanusitvany, std::function<void(QSslSocket &)> kiszolgalas)
{
    std::promise<int> cime;
    auto port = cime.get_future();
    m_szal = std::thread([this, tanusitvany, kiszolgalas, &cime] {
        Fogado fogado;
        fogado.listen(QHostAddress::LocalHost);
        cime.set_value(fogado.serverPort());
        while (!m_vege) {
            if (!fogado.waitForNewConnection(20) || fogado.leiro < 0)
                continue;
            QSslSocket kapcsolat;
            kapcsolat.setSocketDescriptor(std::exchange(fogado.leiro, -1));
            kapcsolat.setPrivateKey(QSslKey(tanusitvany.kulcs, QSsl::Rsa));
            kapcsolat.setLocalCertificate(QSslCertificate(tanusitvany.tanusitvany));
            kiszolgalas(kapcsolat);
            kapcsolat.disconnectFromHost();
            if (kapcsolat.state() != QAbstractSocket::UnconnectedState)
                kapcsolat.waitForDisconnected(1000);
        }
    });
    m_port = port.get();
}

ProbaKiszolgalo::~ProbaKiszolgalo()
{
    m_vege = true;
    m_szal.join();
}

ProbaKiszolgalo::Megbizhato::Megbizhato(const ProbaTanusitvany &tanusitvany)
{
    m_fajl.open();
    m_fajl.write(tanusitvany.tanusitvany);
    m_fajl.close();
    m_elozo = tanusitokCsere(m_fajl.fileName());
}

ProbaKiszolgalo::Megbizhato::~Megbizhato()
{
    tanusitokCsere(m_elozo);
}

ProbaWeb::ProbaWeb(const ProbaTanusitvany &tanusitvany, bool titkos)
    : m_titkos(titkos), m_kiszolgalo(tanusitvany, [this](QSslSocket &kapcsolat) {
          if (m_titkos) {
              kapcsolat.startServerEncryption();
              if (!kapcsolat.waitForEncrypted(5000))
                  return;
          }
          const QString ut = QString::fromUtf8(sor(kapcsolat).split(' ').value(1));
          while (!sor(kapcsolat).isEmpty())
              ;
          kertek.append(ut);
          const Fajl fajl = fajlok.value(ut, {"<html>nincs</html>", -1, 404});
          if (fajl.valasz == NEMA) {
              kapcsolat.waitForDisconnected(10'000);
              return;
          }
          QByteArray valasz = "HTTP/1.1 " + QByteArray::number(fajl.valasz) + " Valasz\r\nConnection: close\r\n";
          if (fajl.igert != 0)
              valasz += "Content-Length: " + QByteArray::number(std::max(fajl.igert, fajl.tartalom.size())) + "\r\n";
          kuld(kapcsolat, valasz + "\r\n" + fajl.tartalom);
      })
{
}

QString ProbaWeb::cim() const
{
    return QString("%1://localhost:%2").arg(m_titkos ? "https" : "http").arg(m_kiszolgalo.port());
}

ProbaPosta::ProbaPosta(const ProbaTanusitvany &tanusitvany, Fajta fajta)
    : m_kiszolgalo(tanusitvany, [this, fajta](QSslSocket &kapcsolat) { kiszolgal(kapcsolat, fajta); })
{
}

void ProbaPosta::kiszolgal(QSslSocket &kapcsolat, Fajta fajta)
{
    const auto szerepel = [](const QStringList &cimek, const QString &parancs) {
        return std::ranges::any_of(cimek, [&](const QString &cim) { return parancs.contains("<" + cim + ">"); });
    };
    bool bont = fajta == Fajta::BontALevelKozben;
    kuld(kapcsolat, "220 proba ESMTP\r\n");
    for (QByteArray parancs; !(parancs = sor(kapcsolat)).isEmpty();) {
        parancsok.append((kapcsolat.isEncrypted() ? "* " : "") + QString::fromUtf8(parancs));
        if (fajta == Fajta::BontAzUdvozlesUtan)
            return;
        if (parancs.startsWith("EHLO"))
            kuld(kapcsolat, kapcsolat.isEncrypted() || fajta == Fajta::Titkositatlan ? "250-proba\r\n250 AUTH PLAIN\r\n"
                                                                                     : "250-proba\r\n250 STARTTLS\r\n");
        else if (parancs == "STARTTLS") {
            kuld(kapcsolat, "220 titkosits\r\n");
            kapcsolat.startServerEncryption();
            if (!kapcsolat.waitForEncrypted(5000))
                return;
        } else if (parancs == "AUTH PLAIN") {
            kuld(kapcsolat, "334 \r\n");
            parancsok.last() += ' ' + QString::fromUtf8(sor(kapcsolat));
            kuld(kapcsolat, fajta == Fajta::RosszJelszo ? "535 rossz jelszo\r\n" : "235 jo\r\n");
        } else if (parancs == "DATA") {
            kuld(kapcsolat, "354 johet\r\n");
            if (bont)
                return;
            QByteArray level;
            while (!level.endsWith("\r\n.\r\n") && (kapcsolat.bytesAvailable() || kapcsolat.waitForReadyRead(5000)))
                level += kapcsolat.readAll();
            levelek += level;
            kuld(kapcsolat, atvetel + "\r\n");
        } else if (szerepel(elutasitva, parancs))
            kuld(kapcsolat, elutasitas + "\r\n");
        else {
            bont = bont || szerepel(bontas, parancs);
            kuld(kapcsolat, parancs == "QUIT" ? "221 viszlat\r\n" : "250 jo\r\n");
        }
    }
}

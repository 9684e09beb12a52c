#include "platform/Alairas.h"

#include <memory>
#include <openssl/evp.h>
#include <openssl/pem.h>

bool alairasJo(const QByteArray &tartalom, const QByteArray &alairas, const QByteArray &nyilvanosKulcs)
{
    const std::unique_ptr<BIO, decltype(&BIO_free)> pem(
        BIO_new_mem_buf(nyilvanosKulcs.data(), int(nyilvanosKulcs.size())), BIO_free);
    const std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> kulcs(
        PEM_read_bio_PUBKEY(pem.get(), nullptr, nullptr, nullptr), EVP_PKEY_free);
    const std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> ellenorzes(EVP_MD_CTX_new(), EVP_MD_CTX_free);
    const auto bajtok = [](const QByteArray &b) { return reinterpret_cast<const unsigned char *>(b.data()); };
    return kulcs && EVP_DigestVerifyInit(ellenorzes.get(), nullptr, EVP_sha256(), nullptr, kulcs.get()) == 1 &&
           EVP_DigestVerify(ellenorzes.get(), bajtok(alairas), std::size_t(alairas.size()), bajtok(tartalom),
                            std::size_t(tartalom.size())) == 1;
}

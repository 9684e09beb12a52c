/*
 * Makes and checks salted password hashes, and derives an eight-digit code from a secret, a
 * purpose and a date. A stored hash carries its mark and salt in front, so a check cuts the salt
 * out, hashes the entered password with it and compares the whole strings.
 */
#include "platform/Jelszo.h"
#include "platform/Hiba.h"

#include <QMessageAuthenticationCode>
#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

namespace
{
const QString JEL = "P1"; // tells this way of hashing from later ones
constexpr int SO_HOSSZ = 8;

QString lenyomat(const QString &jelszo, const QString &so)
{
    const QByteArray betuk = jelszo.toUtf8(), soBetuk = so.toUtf8();
    // 15 bytes become 20 base64 letters without padding: 2 + 8 + 20 = 30. Another length or number
    // of rounds would make the stored hashes useless.
    QByteArray kivonat(15, 0);
    if (PKCS5_PBKDF2_HMAC(betuk.constData(), int(betuk.size()), reinterpret_cast<const uchar *>(soBetuk.constData()),
                          int(soBetuk.size()), 200'000, EVP_sha256(), int(kivonat.size()),
                          reinterpret_cast<uchar *>(kivonat.data())) != 1)
        throw Hiba("A jelszó lenyomata nem számítható ki.");
    return JEL + so + kivonat.toBase64();
}
} // namespace

QString jelszoLenyomat(const QString &jelszo)
{
    // 6 random bytes give exactly the 8 letters of SO_HOSSZ.
    QByteArray so(SO_HOSSZ * 3 / 4, 0);
    if (RAND_bytes(reinterpret_cast<uchar *>(so.data()), int(so.size())) != 1)
        throw Hiba("Nincs véletlen szám a jelszó lenyomatához.");
    return lenyomat(jelszo, so.toBase64());
}

bool jelszoEgyezik(const QString &jelszo, const QString &tarolt)
{
    if (jelszo.isEmpty() || !tarolt.startsWith(JEL))
        return false;
    const QByteArray egyik = lenyomat(jelszo, tarolt.mid(JEL.size(), SO_HOSSZ)).toUtf8(), masik = tarolt.toUtf8();
    return egyik.size() == masik.size() && CRYPTO_memcmp(egyik.data(), masik.data(), std::size_t(egyik.size())) == 0;
}

int napiKod(const QString &titok, const QString &mire, const QString &datum)
{
    if (titok.isEmpty())
        return 0;
    const QByteArray kivonat =
        QMessageAuthenticationCode::hash((mire + ' ' + datum).toUtf8(), titok.toUtf8(), QCryptographicHash::Sha256);
    // The remainder is 0 to 89,999,999, so the code is 10,000,000 to 99,999,999 and never the 0 of
    // a missing secret.
    return int(kivonat.toHex().left(8).toUInt(nullptr, 16) % 90'000'000 + 10'000'000);
}

#include "rules/SzemelySzamfejtesei.h"
#include "store/Datumok.h"

#include <QCryptographicHash>

SzemelySzamfejtesei::SzemelySzamfejtesei(const std::vector<const HonapAdatok *> &honapok, Integer ssz,
                                         const BJtype *kiveve)
{
    for (const HonapAdatok *honap : honapok)
        for (const BJtype *fej : honap->fejek.index()[ssz])
            if (fej != kiveve)
                m_szamfejtesek.push_back({honap, fej});
}

SzemelySzamfejtesei SzemelySzamfejtesei::honaptol(const QString &honap) const
{
    SzemelySzamfejtesei ezek = *this;
    std::erase_if(ezek.m_szamfejtesek,
                  [&](const Szamfejtett &sz) { return HonapSzoveg(sz.honap->honap, sz.honap->ev) < honap; });
    return ezek;
}

SzemelySzamfejtesei SzemelySzamfejtesei::operator+(const SzemelySzamfejtesei &tobbi) const
{
    SzemelySzamfejtesei egyutt = *this;
    std::ranges::copy(tobbi.m_szamfejtesek, std::back_inserter(egyutt.m_szamfejtesek));
    return egyutt;
}

int SzemelySzamfejtesei::napok(Integer HMItype::*melyek) const
{
    int napok = 0;
    for (const Szamfejtett &sz : m_szamfejtesek)
        if (const HMItype *munkaido = sz.honap->munkaidok.elso(*sz.fej))
            napok += munkaido->*melyek;
    return napok;
}

QByteArray SzemelySzamfejtesei::lenyomat() const
{
    QCryptographicHash lenyomat(QCryptographicHash::Sha1);
    const auto osszegek = [&](const auto &rekord, const auto &mezok) {
        for (const auto mezo : mezok) {
            const double osszeg = rekord.*mezo;
            lenyomat.addData({reinterpret_cast<const char *>(&osszeg), sizeof osszeg});
        }
    };
    for (const Szamfejtett &sz : m_szamfejtesek) {
        osszegek(*sz.fej, BJ_OSSZEGEK);
        for (const JRtype &t : sz.honap->tetelek(*sz.fej)) {
            lenyomat.addData(t.kod.szoveg().toLatin1());
            osszegek(t, JR_OSSZEGEK);
        }
    }
    return lenyomat.result();
}

double KeretResze(double maradt, double alap, double tobbiAlap, double felhasznalt)
{
    const double resz = std::min(maradt, std::max(alap + (tobbiAlap - felhasznalt), -felhasznalt));
    return (alap < 0 ? resz : std::clamp(resz, 0.0, alap)) + 0.0; // no negative 0
}

#include "certificates/ablak/TEFOhetiIgform.h"

#include "store/Szovegek.h"

namespace
{
QString vasarnap(const QString &nap)
{
    return DatumNoveles(nap, 7 - QDate::fromString(nap, "yyyy.MM.dd").dayOfWeek());
}
} // namespace

TEFOhetiIgform::TEFOhetiIgform() : Lap("EFO Heti igazolsás")
{
    elhagyaskor(EKezd, [this] { kezdEllenorzes(); });
}

std::optional<EFOidoszak> TEFOhetiIgform::valaszt(int honap)
{
    m_honap = HonapSzoveg(honap);
    m_kezd = m_ajanlott.szoveg().startsWith(m_honap) ? m_ajanlott : Datum(m_honap + ".01");
    m_vege = vasarnap(m_kezd);
    if (!megnyit())
        return {};
    const QString ig = m_vege;
    const int utolsoHonap = ig.left(4) > AktualisEv ? 12 : ig.mid(5, 2).toInt(); // the week may end in the next year
    return EFOidoszak{{honap, utolsoHonap}, m_kezd, ig};
}

void TEFOhetiIgform::kezdEllenorzes()
{
    const QString kezd = EKezd->teljes();
    const bool letezik = DatumLetezik(kezd);
    if (letezik && kezd.startsWith(m_honap)) {
        if (m_kezd != kezd)
            EVege->beallit(vasarnap(kezd));
        m_kezd = kezd;
        return;
    }
    EKezd->beallit(m_kezd);
    elutasit(EKezd, letezik ? "Az évnek és a hónapnak meg kell egyeznie a korábban kiválasztott hónappal!"
                            : "Nincs ilyen nap: " + kezd);
}

void TEFOhetiIgform::rendben()
{
    ment();
    m_ajanlott = m_kezd;
    accept();
}

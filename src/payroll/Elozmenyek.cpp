#include "payroll/Elozmenyek.h"

Elozmenyek::Allapot Elozmenyek::allapot(const QStringList &fajlok)
{
    Allapot most;
    for (const QString &fajl : fajlok) {
        const QFileInfo adat(fajl);
        most.append({adat.size(), adat.lastModified()});
    }
    return most;
}

void Elozmenyek::frissit()
{
    if (const QString mappa = HelyMappa(Hely::CegEv); mappa != m_mappa) {
        m_honapok.clear();
        m_elozoDolgozok.reset();
        m_melyik = {};
        m_mappa = mappa;
    }
    std::erase_if(m_honapok, [](const auto &h) { return h.second.elavult(); });
    if (m_elozoDolgozok && m_elozoDolgozok->elavult())
        m_elozoDolgozok.reset();
}

const DolgozoIndex<DOLGtype> &Elozmenyek::elozoDolgozok()
{
    if (!m_elozoDolgozok)
        m_elozoDolgozok = {ElozoEviTabla(DOLGfile), {DOLGfile.ut({}, ElozoCegEv())}};
    return m_elozoDolgozok->adatok;
}

const HonapAdatok &Elozmenyek::honap(int honap, int ev)
{
    const std::pair kulcs(ev, honap);
    if (const auto van = m_honapok.find(kulcs); van != m_honapok.end())
        return van->second.adatok;
    const CegEv melyik{.ceg = m_melyik.ceg, .ev = QString::number(ev)};
    const QStringList fajlok{BJfile.ut(honap, melyik), JRfile.ut(honap, melyik), HMIfile.ut(honap, melyik)};
    return m_honapok.emplace(kulcs, Olvasott<HonapAdatok>{HonapAdatok(honap, melyik), fajlok}).first->second.adatok;
}

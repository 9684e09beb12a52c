#include "payroll/Munkaido.h"
#include "payslips/BerszamfejtoLap.h"
#include "store/EvesAdatok.h"
#include "store/Kieso.h"
#include "store/Szamok.h"

namespace
{
constexpr Integer IGAZOLATLAN = 14;

double keretbeSzamito(HMItype munkaido, double napiora)
{
    for (int i = 1; i <= munkaido.napok.size(); ++i)
        if (munkaido.napok[i].kod == NapKod::Tappenz && (i % 7 == 6 || i % 7 == 0))
            munkaido.napok[i].kod = 0; // the weekends of sick pay are no working time
    double orak = LedolgozottOrak(munkaido);
    constexpr Integer KODOK[] = {NapKod::Szabadsag, NapKod::FizetettTavollet, NapKod::Betegszabadsag, NapKod::Tappenz,
                                 IGAZOLATLAN};
    for (Integer kod : KODOK)
        orak += NapfajtaOrak(munkaido, kod, napiora);
    return orak;
}
} // namespace

MunkaidoAllasok::MunkaidoAllasok(int honap, const TorzsAdatok &torzs)
    : m_torzs(torzs), m_alapnaptar(HaviAlapNaptar(honap))
{
    for (int i = 1; i <= honap; ++i)
        m_honapok.emplace_back(i);
}

MunkaidoAllas MunkaidoAllasok::operator()(const Berlap &lap) const
{
    const double napiora = lap.munkakor.napiora;
    MunkaidoAllas allas;
    for (int i = 1; i <= m_alapnaptar.napok.size(); ++i) {
        const HMItype::Nap &nap = lap.munkaido.napok[i];
        if (m_alapnaptar.napok[i].kod != NapKod::Ledolgozott || nap.nap == 0)
            continue;
        if (nap.kod == NapKod::NemAlkalmazott) {
            ++allas.kivulMunkanap;
            allas.kivulOrak += lap.munkaido.orak[i].ora > 0 ? lap.munkaido.orak[i].ora : napiora;
        } else
            ++allas.dolgozoMunkanap;
    }

    const CSALSZABtype csalad = SzabadsagAdatok(lap.dolgozo, lap.munkakor.feor, m_torzs.szabadsagok);
    const KivettNapok kivett = KivettSzabadsag(lap.jogviszony, m_honapok, m_torzs.munkakorok);
    allas.szabadsag = SzabadsagKeret(lap.dolgozo, lap.jogviszony, csalad);
    allas.kivettSzabadsag = kivett.napok + csalad.kivettszab;
    const int orak = csalad.alapora + csalad.kiegora;
    allas.szabadsagOrak = orak > 0 ? orak : Kerekites(0, allas.szabadsag * napiora);
    allas.kivettOrak = kivett.orak + csalad.kivettora;
    allas.keretOrak = keretOrak(lap);
    return allas;
}

double MunkaidoAllasok::keretOrak(const Berlap &lap) const
{
    const double napiora = lap.munkakor.napiora;
    double orak = keretbeSzamito(lap.munkaido, napiora);
    for (const HonapAdatok &honap : m_honapok)
        if (honap.honap >= lap.munkakor.mkkezd && honap.honap < lap.honap)
            for (const HMItype &munkaido : honap.munkaidok(lap.jogviszony))
                orak += keretbeSzamito(munkaido, napiora);
    return orak;
}

#include "store/HonapAdatok.h"
#include "store/RegiRekordok.h"

#include <QDir>

namespace
{
bool elozoEvE(int ev)
{
    return ev == AktualisEv.toInt() - 1;
}

// A month without a file has no records, but an unreachable company must not look like one without wages.
template <class T> std::function<DolgozoIndex<T>()> betolto(const Allomany<T> &allomany, int ev, int honap)
{
    return [&allomany, ev, honap]() -> DolgozoIndex<T> {
        const QString ut = allomany.evUt(QString::number(ev), honap);
        if (!QFile::exists(ut)) {
            if (!QDir(helyMappa(Hely::Ceg)).exists())
                throw IOHiba(IOKod::NincsUtvonal, ut);
            return std::vector<T>();
        }
        FileHelyire(ut);
        if constexpr (std::is_same_v<T, BJtype> || std::is_same_v<T, JRtype>)
            if (elozoEvE(ev))
                return regiRekordok<T>(helyiUt(ut));
        return RekordFile<T>(helyiUt(ut)).rekordok();
    };
}

std::function<DolgozoIndex<TKMtype>()> haviLevonasok(int ev, int honap)
{
    return [ev, honap] {
        std::vector<TKMtype> havi;
        std::ranges::copy_if(TKMfile.helyi().rekordok(), std::back_inserter(havi),
                             [=](const TKMtype &m) { return m.ev == ev && m.ho == honap; });
        return DolgozoIndex<TKMtype>(std::move(havi));
    };
}

bool vanFajl(const AllomanyLeiras &allomany, int ev, int honap)
{
    return QFile::exists(allomany.evUt(QString::number(ev), honap));
}
} // namespace

HonapAdatok::HonapAdatok(int honap, int ev)
    : ev(ev), honap(honap), elozoEvi(elozoEvE(ev)),
      szamfejtett(vanFajl(BJfile, ev, honap) && vanFajl(JRfile, ev, honap)), fejek(betolto(BJfile, ev, honap)),
      tetelek(betolto(JRfile, ev, honap)), munkaidok(betolto(HMIfile, ev, honap)),
      munkaszamok(betolto(MSZHfile, ev, honap)), levonasok(haviLevonasok(ev, honap))
{
}

std::vector<HonapAdatok> evHonapjai(int ev)
{
    std::vector<HonapAdatok> honapok;
    for (int honap = 1; honap <= 12; ++honap)
        honapok.emplace_back(honap, ev);
    return honapok;
}

// Not in the header: each table brings its code along.
TorzsAdatok::TorzsAdatok()
    : dolgozok(DOLGfile), jogviszonyok(JVfile), munkakorok(JVMfile), szabadsagok(CSALSZABfile), bankszamlak(DBfile)
{
}

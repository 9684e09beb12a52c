#pragma once
#include "store/DolgozoIndex.h"
#include "store/Katalogus.h"

// A record file that is read once, at its first use, and then looked up by key. It stays with the company and year for
// which it was made, whatever is opened later.
template <class T> class Tabla
{
public:
    explicit Tabla(std::function<DolgozoIndex<T>()> betolt) : m_betolt(std::move(betolt)) {}
    explicit Tabla(const Allomany<T> &allomany)
        : Tabla([&allomany, melyik = CegEv()] { return allomany.helyi({}, melyik).rekordok(); })
    {
    }

    explicit Tabla(std::vector<T> rekordok) : m_index(std::move(rekordok)) {} // that no file holds yet

    const DolgozoIndex<T> &index() const { return m_index ? *m_index : m_index.emplace(m_betolt()); }
    operator const DolgozoIndex<T> &() const { return index(); }

    std::span<const T> operator()() const { return index().rekordok(); } // all, in file order
    template <class K> auto operator()(const K &kie) const { return index()(kie); }
    template <class K> const T *elso(const K &kie) const { return index().elso(kie); } // null when there is none

private:
    std::function<DolgozoIndex<T>()> m_betolt;
    mutable std::optional<DolgozoIndex<T>> m_index;
};

// The same file of the year before. A company that began this year has none, and gets none here.
template <class T> Tabla<T> ElozoEviTabla(const Allomany<T> &allomany)
{
    const CegEv melyik = ElozoCegEv();
    return Tabla<T>([&allomany, melyik]() -> DolgozoIndex<T> {
        if (QFile::exists(allomany.ut({}, melyik)))
            return allomany.helyi({}, melyik).rekordok();
        return std::vector<T>();
    });
}

// What reports and calculations read of a month. Make it once, before the loop:
//     const HonapAdatok honap(3);
//     for (const BJtype &fej : honap.fejek())
//         for (const JRtype &tetel : honap.tetelek(fej)) ...
class HonapAdatok
{
public:
    explicit HonapAdatok(int honap, int ev = AktualisEv.toInt()); // of the open company
    HonapAdatok(int honap, const CegEv &melyik);

    int ev, honap;
    bool elozoEvi;    // of the year before the processed one
    bool szamfejtett; // the files of its payrolls exist
    Tabla<BJtype> fejek;
    Tabla<JRtype> tetelek;
    Tabla<HMItype> munkaidok;
    Tabla<MSZHtype> munkaszamok; // shares of the relationships
    Tabla<TKMtype> levonasok;    // for garnishment orders
};

// For what goes through the year employee by employee.
std::vector<HonapAdatok> EvHonapjai(int ev = AktualisEv.toInt());

// The employees and what belongs to them, as in "torzs.dolgozok.elso(fej)" or "torzs.bankszamlak(dolgozo)".
struct TorzsAdatok {
    TorzsAdatok();
    Tabla<DOLGtype> dolgozok;
    Tabla<JVtype> jogviszonyok;
    Tabla<JVMtype> munkakorok; // see HonapMunkakore for the one that counts in a month
    Tabla<CSALSZABtype> szabadsagok;
    Tabla<DBtype> bankszamlak;
};

#include "masterdata/Munkakorok.h"

#include "masterdata/HaviAdatok.h"
#include "masterdata/Jogviszonyok.h"
#include "platform/Hiba.h"
#include "platform/Kerdes.h"
#include "store/Datumok.h"
#include "store/DolgozoIndex.h"

namespace
{
// Gives the items of a job to another one, too. What a broken-off copy has left there is replaced.
void tetelekMasolasa(const Allomany<JRtype> &allomany, const JVMtype &honnan, const JVMtype &hova)
{
    allomany.munka().atir([&](std::vector<JRtype> &tetelek) {
        std::erase_if(tetelek, [&](const JRtype &t) { return Osszetartoznak(t, hova); });
        std::vector<JRtype> masolatok;
        std::ranges::copy_if(tetelek, std::back_inserter(masolatok),
                             [&](const JRtype &t) { return Osszetartoznak(t, honnan); });
        for (JRtype &masolat : masolatok)
            masolat.JVMssz = hova.JVMssz;
        tetelek.insert(tetelek.end(), masolatok.begin(), masolatok.end());
    });
}
} // namespace

JVMtype UjMunkakor(const JVtype &jogviszony)
{
    JVMtype uj;
    uj.ssz = jogviszony.ssz;
    uj.jvssz = jogviszony.jvssz;
    uj.JVMssz = 1;
    uj.ervkezd = jogviszony.JVkezd;
    uj.ervvege = jogviszony.JVvege;
    return uj;
}

void MunkakorSorszamozas(JVMtype &uj, std::span<const JVMtype> vannak)
{
    uj.sorszamoz(vannak, JVMfile.toroltek().rekordok());
}

int FeorBeosztasa(const QString &feor)
{
    return feor.trimmed() < "5" ? 1 : 0;
}

bool HetioraKerdeses(int jelleg, const JVMtype &munkakor)
{
    constexpr int TELJES = 1, RESZ = 2; // of Munkaidok
    return JellegSzabalyai(jelleg).kotottHetiora && munkakor.mido == (munkakor.hetiora < 36 ? TELJES : RESZ);
}

bool LezarasMasolas(qsizetype hol, const JVMtype &regi, const QString &kezdet)
{
    if (!DatumLetezik(kezdet))
        throw Elutasitas("Nincs ilyen nap: " + kezdet);
    if (kezdet <= regi.ervkezd.szoveg())
        throw Elutasitas("Az új kezdetnek a lezárandó adat kezdete (" + regi.ervkezd + ") utáni napnak kell lennie!");
    const QString vege = DatumCsokkentes(kezdet, 1);
    if (const HaviAdat adat = IdoszakonKivuliAdat(regi.ervkezd, vege, regi))
        throw Elutasitas(IdoszakUzenet("Az érvényesség időszak eleje/vége", adat));
    if (!kerdes("A listában kiválasztott jogviszony kiegészítő adat lezárására készül " + vege +
                " határnappal és új felvételére. Az új kiegészítő adathoz a jelenlegi bértábla is másolásra kerül. Ezt "
                "szeretné?"))
        return false;
    JVMfile.munka().atir([&](std::vector<JVMtype> &munkakorok) {
        const auto n = RekordFile<JVMtype>::megkeres(munkakorok, hol, regi);
        if (!n)
            throw Elutasitas("Ezt a tételt közben egy másik munkaállomáson törölték.");
        JVMtype &lezart = munkakorok[std::size_t(*n)];
        JVMtype uj = lezart;
        MunkakorSorszamozas(uj, munkakorok);
        uj.ervkezd = kezdet;
        uj.ervvege = UresDatum;
        // The job counts from the moment that it is in its file: its items must be there before.
        tetelekMasolasa(BERTABLAfile, lezart, uj);
        tetelekMasolasa(BERTILTOfile, lezart, uj);
        lezart.ervvege = vege;
        munkakorok.push_back(uj);
    });
    return true;
}

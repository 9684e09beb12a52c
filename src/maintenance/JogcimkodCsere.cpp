#include "maintenance/JogcimkodCsere.h"

#include "maintenance/TomegesModositas.h"
#include "payroll/SzamfejtesSor.h"
#include "platform/EgyuttIras.h"
#include "platform/Felsorolas.h"
#include "rules/Keresesek.h"
#include "rules/UjRekordok.h"
#include "store/HasznalatiNaplo.h"
#include "store/HonapAdatok.h"

#include <set>

namespace
{
struct Csere {
    const ShortString<8> regi;
    const JRtype uj;
    qsizetype lezart = 0;        // items of closed payrolls, which keep the old code
    std::set<Integer> ketszer{}; // employees of whom a job or a payroll has both codes

    // Within the caller's EgyuttIras. Returns how many items got the new code.
    qsizetype csere(
        const Allomany<JRtype> &allomany, const FajlResz &resz = {},
        const std::function<bool(const JRtype &)> &lezartE = [](auto &) { return false; })
    {
        return MasolattalModosit(allomany, resz, [&](std::vector<JRtype> &tetelek) {
            const auto helye = [](const JRtype &t) { return std::tuple(t.ssz, t.jvssz, t.JVMssz, t.hanyadik); };
            std::set<decltype(helye(uj))> foglalt;
            for (const JRtype &t : tetelek)
                if (t.kod == uj.kod)
                    foglalt.insert(helye(t));
            qsizetype cserelt = 0;
            for (JRtype &t : tetelek) {
                if (t.kod != regi && t.ajogc != regi)
                    continue;
                if (lezartE(t)) {
                    ++lezart;
                    continue;
                }
                if (t.ajogc == regi)
                    t.ajogc = uj.kod;
                if (t.kod == regi) {
                    if (t.alapjc) // its next calculation would bring the old code back
                        throw Elutasitas("A csere elmarad, mert ezt a jogcímet a program maga számolja!");
                    if (foglalt.contains(helye(t)))
                        ketszer.insert(t.ssz);
                    t.kod = uj.kod;
                    t.nev = uj.nev;
                    t.idegennev = uj.idegennev;
                }
                Belyegez(t);
                ++cserelt;
            }
            return cserelt;
        });
    }

    void ellenoriz() const
    {
        const Tabla<DOLGtype> dolgozok(DOLGfile);
        QStringList nevek;
        for (const Integer ssz : ketszer) {
            const DOLGtype *dolgozo = dolgozok.elso(ssz);
            nevek += QString("%1 (%2)").arg(dolgozo ? DolgozoNeve(*dolgozo) : QString()).arg(ssz);
        }
        if (!nevek.isEmpty())
            throw Elutasitas("A csere elmarad, mert náluk az új jogcímkód is szerepel már: " + felsorolas(nevek, ", "));
    }
};
} // namespace

QString JogcimkodCsere(const ShortString<8> &regi, const JRtype &uj)
{
    Csere csere{regi, uj};
    qsizetype bertablaban = 0, tiltott = 0, szamfejtett = 0;
    egyuttIr(HelyMappa(Hely::Ceg), [&] { // no payroll is stored and no month closed meanwhile
        bertablaban = csere.csere(BERTABLAfile);
        tiltott = csere.csere(BERTILTOfile);
        for (int honap = 1; honap <= 12; ++honap)
            if (QFile::exists(JRfile.ut(honap))) {
                const DolgozoIndex<BJtype> fejek(BJfile.munka(honap).rekordok());
                szamfejtett += csere.csere(JRfile, honap, [&](const JRtype &t) {
                    const BJtype *fej = fejek.elso(t);
                    return fej && LezartE(*fej);
                });
            }
        csere.ellenoriz();
        if (bertablaban + tiltott + szamfejtett > 0)
            HNiras("Jogcímkód csere: " + SzokozTorles(regi) + " - " + SzokozTorles(uj.kod));
    });

    const QString lezartak =
        csere.lezart == 0 ? QString() : QString("\nLezárt hónapban maradt a régi kóddal: %1 tétel.").arg(csere.lezart);
    if (bertablaban + tiltott + szamfejtett == 0)
        return "Nem találtam cserélhető tételt ezzel a jogcímkóddal." + lezartak;
    return QString("A csere megtörtént. Bértáblákban %1, tiltó listákon %2, számfejtésekben %3 tétel kapta meg az új "
                   "kódot. Az összegek nem változtak.")
               .arg(bertablaban)
               .arg(tiltott)
               .arg(szamfejtett) +
           lezartak;
}

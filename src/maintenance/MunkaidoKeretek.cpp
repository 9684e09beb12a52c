#include "maintenance/MunkaidoKeretek.h"

#include "maintenance/TomegesModositas.h"
#include "platform/EgyuttIras.h"
#include "store/HasznalatiNaplo.h"

std::vector<JogviszonySor> Munkaidokeretesek()
{
    std::vector<JogviszonySor> sorok = BerszamfejtesLista(MaiHonap());
    const Idoszak most(MaiHonap());
    for (JogviszonySor &s : BerszamfejtesLista(ElozoHonap()))
        if (!most.erinti(s.munkakor.ervkezd, s.munkakor.ervvege) ||
            !most.erinti(s.jogviszony.JVkezd, s.jogviszony.JVvege))
            sorok.push_back(std::move(s));
    std::erase_if(sorok, [](const JogviszonySor &s) { return s.munkakor.bermod != Bermod::MunkaidoKeret; });
    return sorok;
}

bool KeretekBeallitasa(const std::vector<JogviszonySor> &kik, const MunkaidoKeret &keret)
{
    const auto beallit = [&](JVMtype &munkakor, const JogviszonySor &) {
        if (munkakor.bermod != Bermod::MunkaidoKeret)
            return false;
        munkakor.mkeret = keret.orak;
        munkakor.mkido = keret.honapok;
        munkakor.mkkezd = keret.kezdete;
        return true;
    };
    return egyuttIr(HelyMappa(Hely::Ceg), [&] {
        const bool mind = TomegesModositas(JVMfile, kik, &JogviszonySor::munkakor, beallit);
        if (mind)
            HNiras(QString("Munkaidő keretek beállítása: %1 db, %2 óra / %3 hó, %4. hónaptól")
                       .arg(kik.size())
                       .arg(keret.orak)
                       .arg(keret.honapok)
                       .arg(keret.kezdete));
        return mind;
    });
}

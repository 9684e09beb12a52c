#include "masterdata/FeorTabla.h"

#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "store/Katalogus.h"

int FeorTablaOlvasas()
{
    const QString ut = utvonal({ProgramKonyvtar, "FEORKONV.TXT"});
    if (!QFileInfo(ut).isReadable())
        throw IOHiba(IOKod::NincsFajl, ut);
    int uj = 0;
    FEORfile.munka().atir([&](std::vector<FEORtype> &kodok) {
        QSet<QString> vannak;
        for (const FEORtype &r : kodok)
            vannak.insert(JobbraToltes(r.ujkod, 8));
        for (const QString &sor : szovegSorok(ut)) {
            FEORtype r;
            r.regikod = KarakterSor(' ', 8);
            r.reginev = KarakterSor(' ', 60);
            r.ujkod = TabMezo(1, 3, 8, sor);
            r.ujnev = TabMezo(1, 4, 60, sor);
            if (r.ujkod.szoveg().trimmed().isEmpty() || vannak.contains(r.ujkod))
                continue;
            vannak.insert(r.ujkod);
            kodok.push_back(r);
            ++uj;
        }
    });
    return uj;
}

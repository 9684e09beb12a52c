#include "store/CegBeallitasok.h"
#include "store/Katalogus.h"

namespace
{
// A file that cannot be found just now must not turn the settings into the defaults.
template <class T> void beolvas(const BeallitasAllomany<T> &allomany, T &hova)
{
    if (QFile::exists(allomany.ut()))
        hova = allomany.munka().olvas();
}
} // namespace

void CegBeallitasokBeolvasasa()
{
    beolvas(CONFIGfile, CONFIGrek);
    beolvas(NYCONFfile, NYCONFrek);
    beolvas(ABEVCONFfile, ABEVCONFrek);
    if (!QFile::exists(CEGfile.ut()))
        return;
    const auto cegek = CEGfile.munka().rekordok();
    if (const auto ceg = RekordFile<VORTYtype>::megkeres(cegek, -1, CEGrek))
        CEGrek = cegek[std::size_t(*ceg)];
}

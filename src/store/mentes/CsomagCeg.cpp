#include "store/mentes/CsomagCeg.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "store/Katalogus.h"

namespace
{
QString torzsszam(const QString &adoszam)
{
    return CsakSzamjegyek(adoszam).left(8);
}

// The company's folder where the package was made, from the system information in it.
QString mappaNeve(const QDir &kibontva)
{
    static const QRegularExpression SOR("^Cég adatkönyvtár : .*[\\\\/]([^\\\\/]+)$");
    for (const char *nev : {"rendinfo.txt", "rendinfo.DTA"}) // the older format gives all files this ending
        for (const QString &sor : szovegSorok(utvonal({kibontva.path(), nev})))
            if (const auto talalt = SOR.match(sor); talalt.hasMatch())
                return talalt.captured(1);
    return {};
}

// Backups are named after the tax number of their company. Nobody can tell what a file was renamed to, so that the name
// only speaks for the open company, never for another.
bool sajatNevu(const QString &csomag, const QString &sajatSzam)
{
    static const QRegularExpression NEV("CSOMAG\\d{4}_(\\d{8})", QRegularExpression::CaseInsensitiveOption);
    const auto talalt = NEV.match(QFileInfo(csomag).fileName());
    return talalt.hasMatch() && talalt.captured(1) == sajatSzam;
}
} // namespace

std::optional<VORTYtype> MasikCegAdatai(const QDir &kibontva, const QString &csomag)
{
    const ABEVCONFtype adozo =
        RekordFile<ABEVCONFtype>(utvonal({kibontva.path(), ABEVCONFfile.nev()})).ertek().value_or(ABEVCONFtype());
    const QString szam = torzsszam(adozo.adoszam), mappa = mappaNeve(kibontva);
    // The tax number decides, unless one of the two is not known; the folder tells companies of the same number apart.
    const auto egyezes = [&](const VORTYtype &ceg, const QString &cegSzama) {
        const bool mappaja = !mappa.isEmpty() && mappa.compare(ceg.konyvt, Qt::CaseInsensitive) == 0;
        if (szam.isEmpty() || cegSzama.isEmpty())
            return int(mappaja);
        return szam == cegSzama ? 2 + mappaja : 0;
    };
    const int sajat =
        std::max(egyezes(CEGrek, torzsszam(CEGrek.adosz)), egyezes(CEGrek, torzsszam(ABEVCONFrek.adoszam)));
    const auto cegek = CEGfile.munka().rekordok();
    for (int jobb = 3; jobb > sajat; --jobb)
        for (const VORTYtype &ceg : cegek)
            if (egyezes(ceg, torzsszam(ceg.adosz)) == jobb)
                return ceg;
    if (sajat > 0 || (szam.isEmpty() && mappa.isEmpty()))
        return {};
    // Whoever had no access to a company has none after it was deleted from the list.
    for (const VORTYtype &ceg : CEGfile.toroltek().rekordok() | std::views::reverse)
        if (egyezes(ceg, torzsszam(ceg.adosz)) > 0)
            return ceg;
    if (szam.isEmpty() && sajatNevu(csomag, torzsszam(CEGrek.adosz)))
        return {};
    VORTYtype ismeretlen;
    ismeretlen.nev = !adozo.cegnev.szoveg().trimmed().isEmpty() ? adozo.cegnev.szoveg().trimmed()
                     : !szam.isEmpty()                          ? adozo.adoszam.szoveg()
                                                                : mappa;
    return ismeretlen;
}

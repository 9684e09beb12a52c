#include "taxexport/ImportFajlok.h"

#include "platform/CsereFajl.h"
#include "platform/Utvonal.h"

namespace
{
// Nothing waits in memory, where a full disk would keep the file from being closed and removed.
void megnyit(QFile &fajl, const QString &mappa, const QString &nev)
{
    fajl.setFileName(utvonal(mappa) + '/' + nev); // looking for each name in other letters takes long in a full folder
    fajl.remove();                                // a file that is emptied waits until the disk has what it held
    if (!fajl.open(QIODevice::WriteOnly | QIODevice::Unbuffered))
        throw IOHiba(fajl);
}

// All of it or nothing.
void beleir(QFile &fajl, const QByteArray &szoveg)
{
    const qint64 eddig = fajl.size();
    if (fajl.write(szoveg) == szoveg.size())
        return;
    fajl.resize(eddig);
    throw IOHiba(IOKod::Megtelt, fajl.fileName());
}

QByteArray sor(const QString &szoveg)
{
    return VezerlokNelkul(kodlapra(szoveg)) + "\r\n";
}
} // namespace

bool ImportFajlKiiras(ExportMenet &menet, const ExportMappa &hova, const QString &munkafajl, const QString &nev,
                      const QStringList &fejlec, const MezoSorok &mezok)
{
    QByteArray szoveg;
    for (const QString &s : fejlec)
        szoveg += sor(s);
    szoveg += mezok.szoveg();
    QFile osszeallitott;
    megnyit(osszeallitott, ProgramKonyvtar, munkafajl);
    beleir(osszeallitott, szoveg);

    QFile fajl; // gets its name when it is whole: half a file would be imported as a whole one
    const QString kesz = utvonal(hova.mappa) + '/' + nev;
    try {
        megnyit(fajl, hova.mappa, nev + ".uj");
        if (!QFile::remove(kesz) && QFileInfo::exists(kesz)) // nor does an earlier one pass for it
            throw IOHiba(IOKod::Foglalt, kesz);
        beleir(fajl, szoveg);
        fajl.close();
        helyereTesz(fajl.fileName(), kesz);
    } catch (const IOHiba &) {
        fajl.remove();
        menet.hiba("Nem tudtam létrehozni az " + MappaVegjellel(hova.mappa) + nev + " file-t.");
        return false;
    }
    menet.allapot("Exportálva: " + nev);
    return true;
}

bool MasCegExportjaVan(const QString &mappa, const ABEVCONFtype &ceg)
{
    QByteArray sajat = AdoszamJegyek(ceg.adoszam).left(8).trimmed(); // these digits stay when a company moves
    if (sajat.isEmpty())
        sajat = ceg.adoazon.bajtok().toByteArray().trimmed();
    return std::ranges::any_of(QDir(utvonal(mappa)).entryInfoList({"I*.IMP"}, QDir::Files), [&](const QFileInfo &hol) {
        QFile fajl(hol.filePath());
        return fajl.open(QIODevice::ReadOnly) && (sajat.isEmpty() || !fajl.read(4096).contains('=' + sajat));
    });
}

DolgozoFajlok::DolgozoFajlok(ExportMenet &menet, const ExportMappa &hova, const QString &munkafajl,
                             const QString &eleje, const QString &lista)
    : m_menet(menet), m_hova(hova), m_munkafajl(munkafajl), m_eleje(eleje)
{
    megnyit(m_lista, hova.mappa, lista);
    megnyit(m_hozzaadas, hova.mappa, "hozzaadas_lista.txt");
}

bool DolgozoFajlok::kovetkezo(const QStringList &fejlec, const MezoSorok &mezok)
{
    const QString nev = m_eleje + NullaToltes(++m_szamlalo, 4) + ".IMP";
    if (!ImportFajlKiiras(m_menet, m_hova, m_munkafajl, nev, fejlec, mezok))
        return false;
    beleir(m_lista, sor(nev));
    beleir(m_hozzaadas, sor(MappaVegjellel(m_hova.olvaso) + nev));
    return true;
}

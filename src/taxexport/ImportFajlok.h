#pragma once
#include "taxexport/Export.h"
#include "taxexport/MezoSorok.h"

// The files that the form-filling program imports, and the lists from which it imports many of them at once.

// Puts a file into the export folder. It is assembled in the program folder first, where it stays until the next one:
// what could not be copied can be fetched there. False when it could not be copied, which is then told.
bool ImportFajlKiiras(ExportMenet &menet, const ExportMappa &hova, const QString &munkafajl, const QString &nev,
                      const QStringList &fejlec, const MezoSorok &mezok);

// Whether a folder holds files of another company, which this one's would replace: all have the same names.
bool MasCegExportjaVan(const QString &mappa, const ABEVCONFtype &ceg);

// The files of a run that writes one for each employee. They are numbered; a number whose file failed is not used
// again.
class DolgozoFajlok
{
public:
    // `eleje` begins the names of the files; `lista` names the list of them. Both lists of an earlier run are emptied.
    DolgozoFajlok(ExportMenet &menet, const ExportMappa &hova, const QString &munkafajl, const QString &eleje,
                  const QString &lista);
    bool kovetkezo(const QStringList &fejlec, const MezoSorok &mezok);

private:
    ExportMenet &m_menet;
    ExportMappa m_hova;
    QString m_munkafajl, m_eleje;
    int m_szamlalo = 0;
    QFile m_lista, m_hozzaadas;
};

#pragma once
#include "platform/Utvonal.h"
#include "store/Allapot.h"

#include <QTemporaryDir>

// A folder of its own for a test, as work and program folder in one, with an open company year. Whatever the test
// does to the shared state is undone at the end.
class ProbaMappa
{
public:
    ProbaMappa()
    {
        MunkaKonyvtar = ProgramKonyvtar = m_mappa.path();
        CegKonyvtar = "PROBA";
        QDir(m_mappa.path()).mkpath(CegKonyvtar + "/" + AktualisEv);
    }
    ~ProbaMappa()
    {
        std::tie(ProgramKonyvtar, MunkaKonyvtar, CegKonyvtar, AktualisEv, MaiDatum, KezeloAzonosito, KezeloNev) =
            m_allapot;
    }
    QString ut(const QString &nev) const { return m_mappa.filePath(nev); }

private:
    QTemporaryDir m_mappa;
    std::tuple<QString, QString, QString, QString, QString, int, QString> m_allapot{
        ProgramKonyvtar, MunkaKonyvtar, CegKonyvtar, AktualisEv, MaiDatum, KezeloAzonosito, KezeloNev};
};

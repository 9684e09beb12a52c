#pragma once
#include "store/Allapot.h"

#include <QDir>
#include <QTemporaryDir>

// A work folder with the folders of one company year, for the time of a test.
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
        MunkaKonyvtar = m_munka;
        ProgramKonyvtar = m_program;
        CegKonyvtar = m_ceg;
    }

private:
    QTemporaryDir m_mappa;
    const QString m_munka = MunkaKonyvtar, m_program = ProgramKonyvtar, m_ceg = CegKonyvtar;
};

#pragma once
#include "platform/Utvonal.h"
#include "rules/EvTabla.h"
#include "rules/Naptar.h"
#include "store/Katalogus.h"

#include <QTemporaryDir>
#include <functional>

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
    ~ProbaMappa() { m_vissza(); }
    QString ut(const QString &nev) const { return m_mappa.filePath(nev); }

private:
    template <class... T> static std::function<void()> visszaallito(T &...mind)
    {
        return [&, regi = std::tuple<T...>(mind...)] { std::tie(mind...) = regi; };
    }

    QTemporaryDir m_mappa;
    std::function<void()> m_vissza =
        visszaallito(ProgramKonyvtar, MunkaKonyvtar, CegKonyvtar, AktualisEv, MaiDatum, HetiBerDatum, ProgramDatum,
                     KezeloAzonosito, KezeloNev, CEGrek, CONFIGrek, NYCONFrek, ABEVCONFrek, EvTablakMappa);
};

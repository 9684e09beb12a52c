#pragma once
#include "payroll/JogviszonyLista.h"
#include "payroll/SzamfejtesProba.h"

#include <random>

// The same numbers for the same seed, whatever library the compiler brings.
class Veletlen
{
public:
    explicit Veletlen(unsigned mag) : m_gep(mag) {}
    int operator()(int legalabb, int legfeljebb)
    {
        return legalabb + int(m_gep() % unsigned(legfeljebb - legalabb + 1));
    }
    bool esely(int szazalek) { return (*this)(1, 100) <= szazalek; }
    template <class T> const T &egyik(const std::vector<T> &kozul)
    {
        return kozul[std::size_t((*this)(0, int(kozul.size()) - 1))];
    }

private:
    std::mt19937 m_gep;
};

// Deals each card once before one comes again, so that a small company has all of them too.
class Pakli
{
public:
    using Lap = std::function<void()>;
    explicit Pakli(std::vector<Lap> lapok) : m_lapok(std::move(lapok)) {}
    void huz(Veletlen &veletlen)
    {
        if (m_maradt == 0)
            m_maradt = m_lapok.size();
        std::swap(m_lapok[std::size_t(veletlen(0, int(m_maradt) - 1))], m_lapok[m_maradt - 1]);
        m_lapok[--m_maradt]();
    }

private:
    std::vector<Lap> m_lapok;
    std::size_t m_maradt = 0;
};

// A company with all payrolls of a year. Its employees differ in kind of relationship, wage, allowances, deductions,
// absences and so on, by the seed.
class CegEve : public SzamfejtesProba
{
protected:
    enum Fajta {
        Egy,     // each employee has one relationship, and that one payroll in a month
        Tobb,    // several of both, special payments, weekly advances, pay taken back
        Kiva,    // as the first one, in a company that pays the small business tax
        Jogcimek // an employee for each pay item code
    };
    void letrehoz(Fajta fajta, unsigned mag);
    QStringList naplo; // what the payrolls told and asked

private:
    struct Foglalkoztatas {
        Integer jelleg;
        const char *kod = nullptr; // of the wage; simplified employment has none
        int ber = 0;
        Integer nyugdijas = 0;
    };
    struct Tavollet {
        Integer ssz, jvssz;
        int honap, tol, ig;
        Integer kod;
    };
    static const std::vector<Foglalkoztatas> FOGLALKOZTATASOK;

    void ceg();
    void vegyesen();
    void jogcimenkent(bool reszidosok);
    void belep(const Foglalkoztatas &mi);
    void ujJogviszony(const Foglalkoztatas &mi);
    void jogviszonyTarolas();
    void tavollet(int honap, int tol, int ig, Integer kod);
    void gyerekek(int hany, Byte mire);
    void szamla(double szaz, double fixft);
    void letiltas(double szaz, double havi, double ossz, bool bontva = false);
    void penztar(const Allomany<NYPtype> &hova, Integer jelleg, const std::function<void(NYPtype &)> &adatok);
    void munkaszamok(std::initializer_list<std::pair<const char *, double>> aranyok);
    void hozottJovedelem();
    void munkakorValtas(const QString &utolsoNap, const QString &ujNap);
    std::vector<Pakli::Lap> altalanosLapok(), munkaviszonyLapok();

    void honapSzamfejtese(int honap);
    HMItype munkaidoRogzites(int honap, const JogviszonySor &kie);
    void szamfejtes(int honap, const JogviszonySor &kie, Integer modszer);
    void egyszerusitett(int honap, const JogviszonySor &kie);
    void tovabbiSzamfejtesek(int honap, const JogviszonySor &kie);
    void hetiElolegek(int honap, const JogviszonySor &kie);
    void jegyez(const QString &mirol, const std::function<void()> &muvelet);

    Fajta m_fajta = Egy;
    Veletlen m_veletlen{0};
    const std::tuple<DOLGtype, JVtype, JVMtype> m_alap{dolgozo, jogviszony, munkakor};
    CSALSZABtype m_csalad;
    std::vector<std::pair<QString, double>> m_ber; // codes and values of the wage
    std::vector<Tavollet> m_tavolletek;
    Integer m_ssz = 0;
};

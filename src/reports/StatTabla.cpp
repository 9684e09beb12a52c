#include "reports/StatTabla.h"
#include "store/Szamok.h"

void StatTabla::napok(std::initializer_list<int> hova, double napok)
{
    for (int sor : hova)
        sorok[std::size_t(sor)][0] += napok;
}

void StatTabla::osszegek(std::initializer_list<int> hova, const Keresetek &k)
{
    for (int sor : hova)
        sorok[std::size_t(sor)] += {0, k.kereset, k.egyeb, k.jutalom};
    tulora += k.tulora;
}

void StatTabla::lezar(int napok, bool ezerFt, double (*ketTizedesre)(double))
{
    sorok[NincsKategoria] = {};
    for (Sor &sor : sorok)
        sor[0] = ketTizedesre(sor[0] / napok);
    for (int kategoria = 0; kategoria < NincsKategoria; ++kategoria)
        sorok[StatMindenki] += sorok[std::size_t(kategoria)];
    if (ezerFt)
        for (Sor &sor : sorok)
            for (double &osszeg : std::span(sor).subspan(1))
                osszeg = EgeszreKerekites(osszeg / 1000);
}

double StatTabla::mindenOra() const
{
    return std::accumulate(orak.begin(), orak.begin() + NincsOraCsoport, tulora);
}

double StatAtlag(double x)
{
    return EgeszreKerekites(x * 100) / 100;
}

QString StatLetszamCella(const StatTabla::Sor &sor)
{
    return SzamFormazas(8, 1, sor[0]) + ' ';
}

QString StatOsszegCellak(const StatTabla::Sor &sor, const QString &vonal)
{
    return SzamFormazas(16, 0, sor[1]) + ' ' + vonal + ' ' + SzamFormazas(12, 0, sor[2]) + ' ' + vonal + ' ' +
           SzamFormazas(16, 0, sor[3]) + vonal;
}

QString StatCellak(const StatTabla::Sor &sor, const QString &vonal)
{
    return StatLetszamCella(sor) + vonal + StatOsszegCellak(sor, vonal);
}

void StatRajz(Nyomtatas &ny, QString rajz, const QStringList &szovegek)
{
    for (const QString &szoveg : szovegek)
        rajz = rajz.arg(szoveg);
    ny.ir(rajz.replace('\n', "\r\n"));
}

void StatAlcim(Nyomtatas &ny, const QString &szoveg)
{
    ny.sor(KozepMeret + "      " + NormalMeret + szoveg);
}

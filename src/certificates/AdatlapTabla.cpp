#include "certificates/AdatlapTabla.h"

#include "store/Datumok.h"

QStringList NyomtatvanySorok(const std::vector<NyomtatvanySor> &mik, const Racs &fent, const Racs &racs,
                             QString (*sorszam)(int), const std::function<QStringList(int)> &osszegek)
{
    QStringList sorok;
    for (const auto &[szam, felirat] : mik) {
        sorok += Racs::vonal(sorok.isEmpty() ? fent : racs, racs);
        sorok += racs.sor(QStringList{sorszam(szam), felirat[0]} + osszegek(szam));
        for (const QString &tovabbi : felirat.mid(1))
            sorok += racs.sor({{}, tovabbi});
    }
    return sorok;
}

QStringList JarulekkedvezmenyTabla(const Racs &fent, int honapok, QString (*sorszam)(int),
                                   const std::function<QStringList(int)> &osszegek)
{
    constexpr int OSSZESEN = 13;
    const Racs racs({honapok, 22, 22, 22, 22});
    QStringList sorok = {
        Racs::vonal(fent, racs),
        racs.sor({"Hónapok", "Járulékalapot képező", "Megállapított egész-", "Évközben érvényesített",
                  "Levont egészségbizto-"}),
        racs.sor({"", "jövedelem", "ségbiztosítási és", "családi járulékkedvez-", "sítási és nyugdíj-"}),
        racs.sor({"", "", "nyugdíjjárulék összege", "mény összege", "járulék összege"})};
    for (int honap = 1; honap <= OSSZESEN; ++honap) {
        sorok += Racs::vonal(racs, racs);
        sorok += racs.sor(QStringList(sorszam(honap) + (honap == OSSZESEN ? "Összesen" : HonapNevNagy(honap))) +
                          osszegek(honap));
    }
    return sorok << Racs::vonal(racs, {});
}

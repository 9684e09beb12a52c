#pragma once
#include "CegEve.h"
#include "Nyomtatott.h"
#include "exchange/BankExport.h"
#include "taxexport/Export.h"

struct IgazolasAdatok;

// Writes the papers of a company year, a text file each.
class Papirok : public CegEve
{
public:
    static inline QString hova; // the folder
    static inline unsigned mag = 1;

protected:
    void keszit(Fajta fajta, const QString &mappa);

private:
    void fajl(const QString &nev, const QStringList &sorok) const;
    // With what the program has told and asked meanwhile.
    void papir(const QString &nev, const std::function<QString()> &keszites);
    template <class F> void lap(const QString &nev, F jelentes, Tajolas tajolas = Tajolas::Allo)
    {
        papir(nev, [&] {
            Nyomtatas ny(tajolas);
            jelentes(ny);
            ny.NyomtatasVege();
            return nyomtatott();
        });
    }
    template <class F> void fekvo(const QString &nev, F jelentes) { lap(nev, jelentes, Tajolas::Fekvo); }

    void taroltRekordok();

    void havi(int honap);
    void berlapok(int honap);
    void kifizetesek(int honap);
    void hetiKifizetesek(int honap);
    void bank(const QString &nev, BankExportValasztas valasztas);
    void haviTablak(int honap);
    void eves();
    void torzsadatok();
    void bevallas(const QString &nev, int honap, const std::vector<JogviszonySor> &sorok,
                  void (*exportal)(const ExportValasztas &, ExportMenet &));
    void bevallasok();

    void igazolasok();
    void kilepoIgazolasok(const JogviszonySor &kie, const std::shared_ptr<const IgazolasAdatok> &adatok);
    void jovedelemIgazolasok(const JogviszonySor &kie);
    void egyszerusitettIratok();
    void belepoIratok();

    QString m_mappa;
};

// Months have two digits, so that the files stand in order.
inline QString haviNev(const QString &papir, int honap)
{
    return papir + "/" + NullaToltes(honap, 2);
}

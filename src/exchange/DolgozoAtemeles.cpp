#include "exchange/DolgozoAtemeles.h"
#include "masterdata/Szabadsag.h"
#include "platform/EgyuttIras.h"
#include "platform/Utvonal.h"
#include "reports/SzabadsagAllitas.h"
#include "store/HasznalatiNaplo.h"
#include "store/Jogok.h"

namespace
{
template <class T> using Rekordok = std::vector<T>;

// What the other company has of these employees. It is read before anything is locked here.
class Ovek
{
public:
    Ovek(const QString &konyvtar, const QSet<Integer> &kik) : m_honnan{.ceg = konyvtar}, m_kik(kik) {}

private:
    template <class T> Rekordok<T> olvas(const Allomany<T> &allomany) const
    {
        Rekordok<T> ovek;
        if (const QString ut = allomany.ut({}, m_honnan); QFileInfo::exists(ut))
            std::ranges::copy_if(RekordFile<T>(ut).rekordok(), std::back_inserter(ovek),
                                 [this](const T &r) { return m_kik.contains(r.ssz); });
        return ovek;
    }

    const CegEv m_honnan;
    const QSet<Integer> &m_kik;

public:
    Rekordok<DOLGtype> dolgozok = olvas(DOLGfile);
    Rekordok<JVtype> jogviszonyok = olvas(JVfile);
    Rekordok<JVMtype> munkakorok = olvas(JVMfile);
    Rekordok<JRtype> bertabla = olvas(BERTABLAfile), bertilto = olvas(BERTILTOfile);
    Rekordok<CSALSZABtype> csaladok = HasznaltRekordok(olvas(CSALSZABfile));
    Rekordok<DBtype> bankok = olvas(DBfile);
    Rekordok<NYPtype> nyugdijpenztarak = olvas(NYPfile);
    Rekordok<EGPtype> egeszsegpenztarak = olvas(EGPfile);
    Rekordok<DKtype> kepzettsegek = olvas(DKfile);
};
} // namespace

std::vector<VORTYtype> AtemelhetoCegek()
{
    std::vector<VORTYtype> cegek;
    for (const VORTYtype &ceg : CEGfile.munka().rekordok())
        if (const QString konyvtar = ceg.konyvt.szoveg().trimmed();
            jofajlnev(konyvtar) && konyvtar.compare(CegKonyvtar, Qt::CaseInsensitive) != 0 &&
            KezeloJogosult(KezeloAzonosito, ceg.cegkod, CegHozzaferes) &&
            QFileInfo(DOLGfile.ut({}, {.ceg = konyvtar})).size() > 0)
            cegek.push_back(ceg);
    return cegek;
}

FelvettDolgozok DolgozokAtemelese(Nyomtatas &ny, const QString &konyvtar, const QSet<Integer> &kik)
{
    Ovek ovek(konyvtar, kik);
    const Rekordok<DOLGtype> ott = ovek.dolgozok;

    const FelvettDolgozok felvettek = egyuttIr(HelyMappa(Hely::Ceg), [&] {
        FelvettDolgozok felvettek = DolgozokFelvetele(ovek.dolgozok);
        if (felvettek.sorszamok.empty())
            return felvettek;
        QHash<Integer, Integer> ujSzamok;
        for (std::size_t i = 0; i < ott.size(); ++i)
            if (ovek.dolgozok[i].ssz != 0)
                ujSzamok[ott[i].ssz] = ovek.dolgozok[i].ssz;

        const auto atszamoz = [&](auto &rekordok) {
            std::erase_if(rekordok, [&](const auto &r) { return !ujSzamok.contains(r.ssz); });
            for (auto &r : rekordok)
                r.ssz = ujSzamok[r.ssz];
        };
        const auto felvesz = [&](const auto &allomany, auto &rekordok) {
            atszamoz(rekordok);
            allomany.munka().hozzafuz(rekordok);
        };
        Integer azonosito =
            KovetkezoSorszam<JVMtype>(JVMfile.munka().rekordok(), &JVMtype::JVMazon, [](auto &) { return true; });
        for (JVMtype &munkakor : ovek.munkakorok)
            munkakor.JVMazon = azonosito++;
        AutoMentes(BERTABLAfile);
        felvesz(JVfile, ovek.jogviszonyok);
        felvesz(JVMfile, ovek.munkakorok);
        felvesz(BERTABLAfile, ovek.bertabla);
        felvesz(BERTILTOfile, ovek.bertilto);
        felvesz(DBfile, ovek.bankok);
        felvesz(NYPfile, ovek.nyugdijpenztarak);
        felvesz(EGPfile, ovek.egeszsegpenztarak);
        felvesz(DKfile, ovek.kepzettsegek);

        atszamoz(ovek.csaladok);
        TorzsAdatok ujak;
        ujak.dolgozok = Tabla(ovek.dolgozok);
        ujak.jogviszonyok = Tabla(ovek.jogviszonyok);
        ujak.munkakorok = Tabla(ovek.munkakorok);
        ujak.szabadsagok = Tabla(ovek.csaladok);
        SzabadsagAllitas(ny, ujak, ovek.csaladok);
        CSALSZABfile.munka().hozzafuz(ovek.csaladok);
        return felvettek;
    });
    if (!felvettek.sorszamok.empty())
        HNiras(QString("Dolgozók átemelése (%1): %2 dolgozó").arg(konyvtar).arg(felvettek.sorszamok.size()));
    return felvettek;
}

#include "exchange/DolgozoAtemeles.h"
#include "masterdata/DolgozoFajljai.h"
#include "masterdata/Szabadsag.h"
#include "platform/EgyuttIras.h"
#include "platform/Utvonal.h"
#include "reports/SzabadsagAllitas.h"
#include "rules/Jogcimcsoportok.h"
#include "store/HasznalatiNaplo.h"
#include "store/Jogok.h"
#include "store/RegiRekordok.h"

namespace
{
// Whose workplace was the company itself works in this one now; names of sites stay.
void munkahelyCsere(std::vector<JVMtype> &munkakorok, const VORTYtype &regi)
{
    const auto munkahely = [](const auto &nev) { return SzokozTorles(decltype(JVMtype::mhnev)(nev)); };
    for (JVMtype &munkakor : munkakorok)
        if (munkahely(munkakor.mhnev) == munkahely(regi.nev)) {
            munkakor.mhnev = CEGrek.nev;
            munkakor.mhirsz = CEGrek.irsz;
        }
}

// The old company gets back what it has paid in advance.
bool regiElolegE(const JRtype &tetel)
{
    return tetel.kod.kezdodik("9001") || (MarKifizetettE(tetel.kod) && tetel.erteke != 0);
}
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

FelvettDolgozok DolgozokAtemelese(Nyomtatas &ny, const VORTYtype &honnan, const QSet<Integer> &kik)
{
    const QString konyvtar = honnan.konyvt.szoveg().trimmed();
    // What the other company has of these employees is read before anything is locked here.
    const auto olvas = [&]<class T>(const Allomany<T> &allomany) {
        std::vector<T> ovek;
        if (const QString ut = allomany.ut({}, {.ceg = konyvtar}); QFileInfo::exists(ut))
            ovek = EvRekordjai<T>(ut, AktualisEv.toInt());
        std::erase_if(ovek, [&](const T &r) { return !kik.contains(DolgozoSzama(r)); });
        return ovek;
    };
    const std::vector<DOLGtype> ott = olvas(DOLGfile);
    std::vector<DOLGtype> dolgozok = ott;
    std::vector<JVtype> jogviszonyok = olvas(JVfile);
    std::vector<JVMtype> munkakorok = olvas(JVMfile);
    munkahelyCsere(munkakorok, honnan);
    std::vector<CSALSZABtype> csaladok = HasznaltRekordok(olvas(CSALSZABfile));

    QHash<Integer, Integer> ujSzamok;
    const auto atszamoz = [&](auto &rekordok) {
        std::erase_if(rekordok, [&](const auto &r) { return !ujSzamok.contains(DolgozoSzama(r)); });
        for (auto &r : rekordok)
            DolgozoSzama(r) = ujSzamok[DolgozoSzama(r)];
    };
    const auto felvesz = [&](const auto &allomany, auto &rekordok) {
        atszamoz(rekordok);
        allomany.munka().hozzafuz(rekordok);
    };
    std::vector<std::function<void()>> tovabbiak;
    DolgozoFajljai([&](const auto &allomany, const FajlResz &, const FajlSorsa &sorsa) {
        if (!sorsa.atemelheto)
            return;
        auto rekordok = olvas(allomany);
        if constexpr (std::is_same_v<decltype(rekordok), std::vector<JRtype>>)
            if (&allomany == &BERTABLAfile)
                std::erase_if(rekordok, regiElolegE);
        tovabbiak.push_back([&felvesz, &allomany = allomany, rekordok]() mutable { felvesz(allomany, rekordok); });
    });

    return egyuttIr(HelyMappa(Hely::Ceg), [&] {
        FelvettDolgozok felvettek = DolgozokFelvetele(dolgozok);
        if (felvettek.sorszamok.empty())
            return felvettek;
        for (std::size_t i = 0; i < ott.size(); ++i)
            if (dolgozok[i].ssz != 0)
                ujSzamok[ott[i].ssz] = dolgozok[i].ssz;

        Integer azonosito =
            KovetkezoSorszam<JVMtype>(JVMfile.munka().rekordok(), &JVMtype::JVMazon, [](auto &) { return true; });
        for (JVMtype &munkakor : munkakorok)
            munkakor.JVMazon = azonosito++;
        AutoMentes(BERTABLAfile);
        felvesz(JVfile, jogviszonyok);
        felvesz(JVMfile, munkakorok);
        for (const auto &felveszi : tovabbiak)
            felveszi();

        atszamoz(csaladok);
        TorzsAdatok ujak;
        ujak.dolgozok = Tabla(dolgozok);
        ujak.jogviszonyok = Tabla(jogviszonyok);
        ujak.munkakorok = Tabla(munkakorok);
        ujak.szabadsagok = Tabla(csaladok);
        SzabadsagAllitas(ny, ujak, csaladok);
        CSALSZABfile.munka().hozzafuz(csaladok);
        HNiras(QString("Dolgozók átemelése (%1): %2 dolgozó").arg(konyvtar).arg(felvettek.sorszamok.size()));
        return felvettek;
    });
}

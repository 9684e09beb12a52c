#include "store/mentes/Csomag.h"
#include "platform/Beallitasok.h"
#include "platform/EgyuttIras.h"
#include "platform/Kerdes.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "platform/Zip.h"
#include "store/Datumok.h"
#include "store/Katalogus.h"
#include "store/mentes/QpcCsomag.h"

#include <QDir>
#include <QTemporaryDir>

namespace
{
QString csomagNev()
{
    QString adoszam = CEGrek.adosz.szoveg().left(8);
    if (!jofajlnev("x" + adoszam)) // typed freely, and damaged records hold anything
        adoszam.clear();
    return "CSOMAG" + AktualisEv + "_" + adoszam;
}

QString cegMappaban(const QString &nev)
{
    return utvonal({HelyMappa(Hely::Ceg), nev});
}

QString rendszerInfoUt()
{
    return utvonal({ProgramKonyvtar, "rendinfo.txt"});
}

// The copies made before mass changes, as far as their numbers go on without a gap.
QStringList automentFajlok(const QString &nev)
{
    QStringList fajlok;
    for (int n = 1; n <= 998; ++n) {
        const QString ut = AutoMentesUt(nev, n);
        if (!QFileInfo::exists(ut))
            break;
        fajlok += ut;
    }
    return fajlok;
}

// The definitions and the company's rows.
QStringList felhasznaloiTablak()
{
    QStringList fajlok;
    for (const QString &tabla : AdattablakNevei())
        fajlok << TDEFfile.ut(tabla) << ADATfile.ut(tabla);
    return fajlok;
}

const QString MASOLATOK = ".mentes-";

// Killed backups leave half packages and copies, with wages in them. Another one may be at work just now.
void felbehagyottakTorlese()
{
    const auto regi = [](const QFileInfo &mi) { return mi.lastModified().secsTo(QDateTime::currentDateTime()) > 3600; };
    for (const QFileInfo &fajl : QDir(HelyMappa(Hely::Ceg)).entryInfoList({".CSOMAG*.uj"}, QDir::Files | QDir::Hidden))
        if (regi(fajl))
            QFile::remove(fajl.filePath());
    for (const QFileInfo &mappa : QDir(ProgramKonyvtar).entryInfoList({MASOLATOK + "*"}, QDir::Dirs | QDir::Hidden))
        if (regi(mappa))
            QDir(mappa.filePath()).removeRecursively();
}

// Copies of the company's files as all of them are at one moment, though others go on working.
class Pillanatkep
{
public:
    explicit Pillanatkep(CsomagFajta fajta)
    {
        if (!m_mappa.isValid())
            throw IOHiba(IOKod::NincsJog, ProgramKonyvtar);
        // Twice: the others wait only while what they have changed since the first time is copied again.
        masolas(fajta);
        const EgyuttIrasSzunet szunet(HelyMappa(Hely::Ceg));
        masolas(fajta);
    }
    const QStringList &fajlok() const { return m_fajlok; }
    // Throws when this file could not be copied.
    QString masolat(const QString &fajl) const
    {
        const Masolat &m = m_masolatok.at(fajl);
        if (m.hiba)
            throw Hiba(*m.hiba);
        return m.ut;
    }

private:
    using Allapot = std::tuple<quint64, quint64, qint64, QDateTime>; // any change makes it another one
    static Allapot allapot(const QString &ut)
    {
        const QFileInfo fajl(ut);
        const Zarolas::Fej zar = Zarolas::fej(Zarolas::fajl(ut));
        return {zar.irasok, zar.atirasok, fajl.size(), fajl.lastModified()};
    }
    struct Masolat {
        QString ut;
        std::optional<Allapot> eredetije = {}; // when it was copied
        std::optional<Hiba> hiba = {};
    };

    void masolas(CsomagFajta fajta)
    {
        m_fajlok = CsomagFajlok(fajta);
        m_fajlok.removeIf([](const QString &ut) { return !QFileInfo::exists(ut); });
        for (const QString &ut : m_fajlok) {
            Masolat &m =
                m_masolatok.try_emplace(ut, m_mappa.filePath(QString::number(m_masolatok.size()))).first->second;
            const auto most = allapot(ut);
            if (m.eredetije == most)
                continue;
            try {
                PillanatMasolat(ut, m.ut);
                m.eredetije = most;
                m.hiba.reset();
            } catch (const Hiba &hiba) {
                m.hiba = hiba;
            }
        }
    }

    const QTemporaryDir m_mappa{utvonal({ProgramKonyvtar, MASOLATOK + "XXXXXX"})};
    QStringList m_fajlok;
    std::map<QString, Masolat> m_masolatok;
};

template <class Iro> bool becsomagol(const QString &csomag, CsomagFajta fajta, const Naplo &naplo, const char *vege)
{
    naplo("Csomagolás megkezdése...");
    naplo("");
    bool hibas = false;
    felbehagyottakTorlese();
    try {
        szovegSorokIrasa(rendszerInfoUt(), rendszerInformacio());
        const Pillanatkep pillanatkep(fajta);
        Iro iro(csomag);
        for (const QString &ut : pillanatkep.fajlok()) {
            haladas(ut, 0);
            try {
                iro.hozzaad(pillanatkep.masolat(ut), fajta == CsomagFajta::ZIP ? QFileInfo(ut).fileName() : ut);
                naplo(QDir::toNativeSeparators(ut));
            } catch (const Hiba &hiba) {
                naplo("NEM CSOMAGOLHATÓ: " + hiba.uzenet());
                hibas = true;
            }
        }
        if (!hibas)
            iro.kesz();
    } catch (const Hiba &hiba) {
        naplo(hiba.uzenet());
        hibas = true;
    }
    naplo("");
    naplo(hibas ? "HIBA! NEM VOLT CSOMAGOLHATÓ!" : vege);
    return !hibas;
}
} // namespace

QString CsomagUt(CsomagFajta fajta)
{
    return cegMappaban(fajta == CsomagFajta::ZIP ? csomagNev() + ".QPK" : "CSOMAG.QPC");
}

QString BiztonsagiCsomagUt()
{
    return cegMappaban(csomagNev() + "_" + QString(MaiDatum).remove('.') + "_" + IdoSzoveg().remove(':') + ".QPK");
}

QStringList MindigCsomagoltFajlok(CsomagFajta fajta)
{
    const auto evben = [](const QString &nev) { return utvonal({HelyMappa(Hely::CegEv), nev}); };
    QStringList fajlok;
    if (!beallitasBe("rendszerinfo_kihagyasa"))
        fajlok += rendszerInfoUt();
    for (int honap = 1; honap <= 12; ++honap)
        fajlok += automentFajlok(JRfile.nev(honap).chopped(4));

    // The order is known to other installations; what was added later stands at the end.
    fajlok << CSSZfile.ut() << CONFIGfile.ut() << JLSTfile.ut() << utvonal({HelyMappa(Hely::HelyiCeg), "PVNFILE.DTA"})
           << NYCONFfile.ut() << ABEVCONFfile.ut() << SSZCONFfile.ut() << DOLGfile.ut() << evben("dolgkonv1.dta")
           << HBfile.ut() << DOLGfile.toroltUt() << ADATfile.ut("ADATLAP" + AktualisEv) << DBfile.ut() << TKfile.ut()
           << TKMfile.ut() << TKBfile.ut() << TKfile.toroltUt() << TKBfile.toroltUt() << TKBAfile.ut() << NYPfile.ut()
           << EGPfile.ut() << JVfile.ut() << JVfile.toroltUt() << JVMfile.ut() << evben("M29figyelm.dta")
           << evben("ekhofigyelm.dta") << JVMfile.toroltUt() << evben("JCIDEGEN.DTA") << CSALSZABfile.ut()
           << BERTABLAfile.ut() << BERTILTOfile.ut() << JOGCfile.ut() << KONTfile.ut() << MSZfile.ut() << TFfile.ut()
           << TFfile.toroltUt() << cegMappaban("zaradek.txt") << cegMappaban("csopmod" + AktualisEv + ".txt");
    for (int honap = 1; honap <= 12; ++honap) {
        fajlok << HMIfile.ut(honap) << HMTRfile.ut(honap) << JRfile.ut(honap) << JRfile.toroltUt(honap)
               << BJfile.ut(honap) << BJfile.toroltUt(honap) << MSZHfile.ut(honap) << ALAPHMfile.ut(honap);
    }
    if (fajta == CsomagFajta::QPC)
        return fajlok;

    fajlok << cegMappaban("berlap_email.txt") << EMCfile.ut();
    fajlok << UTALfile.ut() << TFDOLGfile.ut() << DKfile.ut() << cegMappaban("tevdatum.txt") << felhasznaloiTablak();
    for (int honap = 1; honap <= 12; ++honap)
        fajlok << HMIfile.toroltUt(honap);
    fajlok << DBfile.toroltUt() << NYPfile.toroltUt() << EGPfile.toroltUt() << TFDOLGfile.toroltUt();
    return fajlok;
}

QStringList CsomagFajlok(CsomagFajta fajta)
{
    QStringList fajlok = MindigCsomagoltFajlok(fajta);
    if (fajta == CsomagFajta::QPC)
        return fajlok;
    // What the catalogue has got since.
    for (const AllomanyLeiras *allomany : AllomanyLeiras::osszes())
        if (allomany->hely == Hely::Ceg || allomany->hely == Hely::CegEv)
            for (const FajlResz &resz : CegEvReszei(*allomany))
                fajlok << allomany->ut(resz) << allomany->toroltUt(resz);
    fajlok << BankiFajlokUt();
    fajlok.removeAll({});
    fajlok.removeDuplicates();
    return fajlok;
}

QString BankiFajlokUt()
{
    return utvonal({HelyMappa(Hely::CegEv), "b_export_eddig.txt"});
}

bool BecsomagoljaZIP(const QString &csomag, const Naplo &naplo)
{
    return becsomagol<ZipIro>(csomag, CsomagFajta::ZIP, naplo, "Csomagolás kész...");
}

bool BecsomagoljaQPC(const Naplo &naplo)
{
    return becsomagol<QpcIro>(CsomagUt(CsomagFajta::QPC), CsomagFajta::QPC, naplo, "Csomagolás vége...");
}

/*
 * Hands a letter with its attachment to the user's mail program, through MAPI on Windows and
 * through xdg-email elsewhere. Both ways return 0 when the letter was taken over, and
 * mapiLevelKuldes tells the user about any other code.
 */
#include "platform/Level.h"
#include "platform/Kerdes.h"

#ifdef _WIN32
#include <QDir>
#include <windows.h>

#include <mapi.h> // needs the one above
#else
#include <QEventLoop>
#include <QProcess>
#include <QTimer>
#endif

namespace
{
constexpr int NINCS_LEVELEZO = -1;

#ifdef _WIN32
int atadas(const Level &level)
{
    const HMODULE konyvtar = LoadLibraryW(L"MAPI32.DLL");
    if (!konyvtar)
        return NINCS_LEVELEZO;
    const auto kuldo =
        reinterpret_cast<LPMAPISENDMAIL>(reinterpret_cast<void *>(GetProcAddress(konyvtar, "MAPISendMail")));
    // Stays 1 when the library has no MAPISendMail, so that this too is told as a failure.
    int eredmeny = 1;
    if (kuldo) {
        // The MAPI structures hold bare pointers into these byte arrays, which therefore have to
        // live until the call has returned.
        QByteArray targy = level.targy.toLocal8Bit(), szoveg = level.szoveg.toLocal8Bit(),
                   melleklet = QDir::toNativeSeparators(level.melleklet).toLocal8Bit();
        // leiras points into the object's own cim and nev, so a copy would point into the
        // original. cim is declared before nev because nev falls back on it when there is no name.
        struct Fel {
            QByteArray cim, nev;
            MapiRecipDesc leiras{};
            Fel(const LevelCim &c, ULONG szerep)
                : cim(c.cim.toLocal8Bit()), nev(c.nev.isEmpty() ? cim : c.nev.toLocal8Bit())
            {
                leiras.ulRecipClass = szerep;
                leiras.lpszName = nev.data();
                leiras.lpszAddress = cim.data();
            }
        } felado(level.felado, MAPI_ORIG), cimzett(level.cimzett, MAPI_TO);
        MapiFileDesc fajl{};
        // -1 means that the attachment has no place of its own within the text.
        fajl.nPosition = ULONG(-1);
        fajl.lpszPathName = melleklet.data();
        MapiMessage uzenet{};
        uzenet.lpszSubject = targy.data();
        uzenet.lpszNoteText = szoveg.isEmpty() ? nullptr : szoveg.data();
        uzenet.lpOriginator = &felado.leiras;
        uzenet.nRecipCount = 1;
        uzenet.lpRecips = &cimzett.leiras;
        uzenet.nFileCount = 1;
        uzenet.lpFiles = &fajl;
        eredmeny = int(kuldo(0, ULONG_PTR(GetActiveWindow()), &uzenet, MAPI_LOGON_UI | MAPI_DIALOG, 0));
    }
    FreeLibrary(konyvtar);
    return eredmeny;
}
#else
// The sender is the account that the mail program is set up with.
int atadas(const Level &level)
{
    QStringList adatok{"--utf8", "--subject", level.targy, "--attach", level.melleklet};
    if (!level.szoveg.isEmpty())
        adatok << "--body" << level.szoveg;
    if (!level.cimzett.cim.isEmpty())
        adatok << level.cimzett.cim;

    // A mail program that was not running yet stays open after the letter: it outlives the waiting, and this program.
    auto *levelezo = new QProcess;
    // Nobody waits for the process after this function has returned, so it deletes itself when it
    // ends.
    QObject::connect(levelezo, &QProcess::finished, levelezo, &QObject::deleteLater);
    levelezo->setStandardInputFile(QProcess::nullDevice());
    levelezo->setStandardOutputFile(QProcess::nullDevice());
    levelezo->setStandardErrorFile(QProcess::nullDevice());
    levelezo->start("xdg-email", adatok);
    // A process that did not start never emits finished, so it has to be deleted here.
    if (!levelezo->waitForStarted()) {
        delete levelezo;
        return NINCS_LEVELEZO;
    }
    int eredmeny = 0;
    QEventLoop varakozas;
    // varakozas is also the context of the connection: when the function returns, the connection
    // goes with it, and a later end of the process does not touch the locals that are gone.
    QObject::connect(levelezo, &QProcess::finished, &varakozas, [&](int kod, QProcess::ExitStatus vege) {
        eredmeny = vege == QProcess::NormalExit ? kod : NINCS_LEVELEZO;
        varakozas.quit();
    });
    // A process still running after ten seconds leaves eredmeny at 0, which counts as taken over.
    QTimer::singleShot(10'000, &varakozas, &QEventLoop::quit);
    varakozas.exec(QEventLoop::ExcludeUserInputEvents);
    return eredmeny;
}
#endif
} // namespace

int mapiLevelKuldes(const Level &level)
{
    const int kod = atadas(level);
    if (kod != 0)
        uzenet(QString("Hiba a levél küldésekor (%1).").arg(kod));
    return kod;
}

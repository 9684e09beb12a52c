#include "platform/Beallitasok.h"
#include "platform/Munkafuzet.h"
#include "platform/ablak/Gepeles.h"
#include "shell/ablak/Indulas.h"
#include "shell/ablak/MentesAblakok.h"
#include "shell/ablak/TFoform.h"

#include <clocale>

namespace
{
// The net below the guards of the handlers: no exception may leave an event.
class Program : public QApplication
{
public:
    using QApplication::QApplication;
    bool notify(QObject *kinek, QEvent *mi) override
    {
        bool eredmeny = false;
        vedett([&] { eredmeny = QApplication::notify(kinek, mi); });
        return eredmeny;
    }
};
} // namespace

int main(int argc, char **argv)
{
    if (const auto kilepesiKod = munkafuzetOlvasoFolyamat(argc, argv))
        return *kilepesiKod;
    Program program(argc, argv);
    std::setlocale(LC_NUMERIC, "C"); // QApplication has taken the user's
    program.setApplicationName("Palvena");
    QTranslator qtSzovegek; // of the file and printer dialogs
    if (qtSzovegek.load("qtbase_hu", QLibraryInfo::path(QLibraryInfo::TranslationsPath)))
        program.installTranslator(&qtSzovegek);
    megjelenesBeallitas();
    gepelesBeallitas();
    DobozValaszado dobozok;
    valaszadoCsere(&dobozok);
    MentesAblakok();

    bool indulhat = false;
    vedett([&] {
        beallitasokBetoltes(QDir::currentPath());
        indulhat = ablak<TFoform>().elokeszites();
    });
    if (!indulhat)
        return 1;
    ablak<TFoform>().showMaximized();
    QTimer::singleShot(0, qApp, Indulas);
    return program.exec();
}

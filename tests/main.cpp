#include "AblakMeretek.h"
#include "platform/Munkafuzet.h"
#include "platform/ablak/Ablak.h"

#include <clocale>
#include <gtest/gtest.h>

namespace
{
QtMessageHandler kiiro;

// The screen of the tests has no window manager, and Qt says so for each window.
void ablakkezeloNelkul(QtMsgType fajta, const QMessageLogContext &hol, const QString &szoveg)
{
    if (!szoveg.startsWith("This plugin does not support "))
        kiiro(fajta, hol, szoveg);
}
} // namespace

int main(int argc, char **argv)
{
    if (const auto kilepesiKod = munkafuzetOlvasoFolyamat(argc, argv))
        return *kilepesiKod;
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    kiiro = qInstallMessageHandler(ablakkezeloNelkul);
    ::testing::InitGoogleTest(&argc, argv);
    QApplication program(argc, argv);
    std::setlocale(LC_NUMERIC, "C");
    megjelenesBeallitas();
    const AblakMeretek meretek(program);
    return RUN_ALL_TESTS();
}

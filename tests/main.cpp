#include "AblakMeretek.h"
#include "platform/Munkafuzet.h"
#include "platform/ablak/Ablak.h"

#include <clocale>
#include <gtest/gtest.h>

int main(int argc, char **argv)
{
    if (const auto kilepesiKod = munkafuzetOlvasoFolyamat(argc, argv))
        return *kilepesiKod;
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    ::testing::InitGoogleTest(&argc, argv);
    QApplication program(argc, argv);
    std::setlocale(LC_NUMERIC, "C");
    megjelenesBeallitas();
    const AblakMeretek meretek(program);
    return RUN_ALL_TESTS();
}

#include "platform/Beallitasok.h"
#include <QApplication>
#include <QDir>

int main(int argc, char **argv)
{
    QApplication program(argc, argv);
    beallitasokBetoltes(QDir::currentPath());
    return 0;
}

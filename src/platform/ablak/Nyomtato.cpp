#include "platform/ablak/Nyomtato.h"

#include <QApplication>
#include <QPrintDialog>

QPrinter &nyomtato()
{
    static auto *egyetlen = new QPrinter(QPrinter::HighResolution);
    return *egyetlen;
}

bool nyomtatoValasztas()
{
    QPrintDialog ablak(&nyomtato(), QApplication::activeWindow());
    ablak.setOptions(QAbstractPrintDialog::PrintToFile | QAbstractPrintDialog::PrintCollateCopies |
                     QAbstractPrintDialog::PrintShowPageSize);
    return ablak.exec() == QDialog::Accepted;
}

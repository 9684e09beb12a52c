#include "platform/ablak/Nyomtato.h"

#include <QApplication>
#include <QPrintDialog>
#include <QPrintEngine>

QPrinter &nyomtato()
{
    static auto *egyetlen = new QPrinter(QPrinter::HighResolution);
    return *egyetlen;
}

bool nyomtatoValasztas()
{
    // Neither the copies of the last print are meant, nor its PDF file, which would be written over.
    nyomtato().setCopyCount(1);
    nyomtato().printEngine()->setProperty(QPrintEngine::PPK_OutputFileName, QString());
    QPrintDialog ablak(&nyomtato(), QApplication::activeWindow());
    ablak.setOptions(QAbstractPrintDialog::PrintToFile | QAbstractPrintDialog::PrintCollateCopies |
                     QAbstractPrintDialog::PrintShowPageSize);
    return ablak.exec() == QDialog::Accepted;
}

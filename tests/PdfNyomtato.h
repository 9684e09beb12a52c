#pragma once
#include "AblakTeszt.h"
#include "Papiron.h"

#include <QPrintDialog>
#include <QPrinter>

// Confirms the desktop's next print dialog with a PDF file of the work folder as its printer.
inline void pdfre(const QString &nev)
{
    megnyilaskor<QPrintDialog>([nev](QPrintDialog &ablak) {
        ablak.printer()->setOutputFileName(MunkaKonyvtar + "/" + nev);
        ablak.done(QDialog::Accepted);
    });
}

#pragma once
#include "AblakTeszt.h"
#include "Papiron.h"

#include <QPrintDialog>
#include <QPrinter>

// Confirms the desktop's next print dialog with a PDF file of the work folder as its printer, for some of the pages.
inline void pdfre(const QString &nev, int elso = 0, int utolso = 0)
{
    megnyilaskor<QPrintDialog>([=](QPrintDialog &ablak) {
        ablak.findChild<QLineEdit *>("filename")->setText(MunkaKonyvtar + "/" + nev);
        if (elso > 0) {
            ablak.findChild<QRadioButton *>("printRange")->setChecked(true);
            ablak.findChild<QSpinBox *>("from")->setValue(elso);
            ablak.findChild<QSpinBox *>("to")->setValue(utolso);
        }
        ablak.accept();
    });
}

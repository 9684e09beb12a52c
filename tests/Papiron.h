#pragma once
#include "store/Allapot.h"
#include "store/nyomtatas/NyomtatottSzoveg.h"

#include <QFile>
#include <gtest/gtest.h>

// The sheets of a PDF file of the work folder.
inline qsizetype pdfOldalak(const QString &nev)
{
    QFile fajl(MunkaKonyvtar + "/" + nev);
    return fajl.open(QIODevice::ReadOnly) ? fajl.readAll().count("/Type /Page\n") : 0;
}

// Each page that was printed last must fit its sheet.
inline void expectPapiron()
{
    KikuldesPDFbe(MunkaKonyvtar, "papiron.pdf");
    EXPECT_EQ(pdfOldalak("papiron.pdf"), NyomtatottSzoveg().oldalak());
}

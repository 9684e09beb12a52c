#pragma once
#include "store/mentes/Naplo.h"

#include <QStringList>

// The backup package of the open company year, in the company's folder of the work folder.

enum class CsomagFajta { ZIP, QPC }; // .QPK, or the older format

QString CsomagUt(CsomagFajta fajta = CsomagFajta::ZIP);
// A package of its own name, with date and time: made before the data are replaced.
QString BiztonsagiCsomagUt();

// The files that a package holds, in its order; those that are missing are left out.
QStringList CsomagFajlok(CsomagFajta fajta);
// Those that each package of this kind holds, also one of an earlier program, as far as the year had them.
QStringList MindigCsomagoltFajlok(CsomagFajta fajta);

// All files of the year that went to the bank, one behind the other, as the export of transfers keeps them.
QString BankiFajlokUt();

// Write the package, and true when every existing file is in it; else an earlier package stays as it was.
bool BecsomagoljaZIP(const QString &csomag, const Naplo &naplo);
bool BecsomagoljaQPC(const Naplo &naplo);

// The lines of the system information window, which every package takes along; set by the shell.
inline std::function<QStringList()> rendszerInformacio = [] { return QStringList(); };

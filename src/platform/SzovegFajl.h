#pragma once
#include <QStringList>

// Small text files of the program and work folder: lines of the Windows-1250 code page.

// No line when the file is missing or cannot be read.
QStringList szovegSorok(const QString &ut);
// The whole new content, put in place in one step.
void szovegSorokIrasa(const QString &ut, const QStringList &sorok);

#pragma once
#include <QString>
#include <initializer_list>

// The one place where paths are put together. Parts may hold "\" or "/"; every existing folder and file
// is reached whatever its letter case, since old installations, packages and lists spell one file differently.
QString utvonal(std::initializer_list<QString> reszek);
QString utvonal(const QString &teljes);

// A name that comes from a record, a package or a server and is to become one file or folder name:
// no separator, no "." or "..", nothing that a desktop refuses.
bool jofajlnev(const QString &nev);

// Whether two spellings (links and mounts included) lead to the same existing file or folder.
bool ugyanazAFajl(const QString &egyik, const QString &masik);

// Makes a folder, and those above it that are missing. Whoever may use the folder around it may use it too:
// many people share the work folder.
void mappaLetrehozas(const QString &ut);

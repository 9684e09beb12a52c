#pragma once
#include <QString>
#include <vector>

// Puts many new files in their places, all of them or none. What is needed to go back is kept in the folder `munka`,
// best on the same disk; a program that dies meanwhile leaves it behind, and csereVisszavonasa() goes back.
struct FajlCsere {
    QString uj, hova;
};
void csoportosCsere(const QString &munka, const std::vector<FajlCsere> &cserek);

// Undoes an exchange that was broken off; does nothing when there is none. Waits for one that is going on. Throws when
// something could not be undone: the rest of the exchange stays for the next time, and so must the new files.
void csereVisszavonasa(const QString &munka);

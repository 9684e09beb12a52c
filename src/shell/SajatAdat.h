#pragma once
#include <QString>

// The sender's own data as last typed in a mail window, kept in the program folder.
struct SajatAdat {
    QString mailcim = {}, nev = {}, tel = {};
};
SajatAdat SajatAdatBeolvasas();
void SajatAdatTarolas(const SajatAdat &adat);

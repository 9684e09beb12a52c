#pragma once
#include "store/rekordok/DBtype.h"

#include <QStringList>
#include <vector>

// A transfer to an employee's bank account.
struct DUtype {
    Integer ssz = 0;
    Integer jvssz = 0;
    ShortString<40> nev;
    ShortString<20> munkakor;
    Boolean egyedi; // from a special payroll
    Byte hezag1 = 0;
    Double osszeg = 0;
    ShortString<31> szamlaszam; // or IBAN
};
static_assert(sizeof(DUtype) == 112 && offsetof(DUtype, osszeg) == 72 && offsetof(DUtype, szamlaszam) == 80);

// What the list of transfers leaves for the exports to banks and spreadsheets: all of it, or nothing when the list
// fails.
struct UtalasFajlok {
    QStringList bank; // headings in brackets and below them name, account and amount, between tabs
    QStringList excel;
    std::vector<DUtype> dolgozok; // of the last work number, when there are several

    void utalas(const QString &nev, const QString &szamla, double osszeg);
    void ment() const;
};

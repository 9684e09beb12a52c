#pragma once
#include "store/rekordok/BJtype.h"
#include "store/rekordok/TKBtype.h"
#include "store/rekordok/TKMtype.h"
#include "store/rekordok/TKtype.h"

// What the garnishment orders have taken from the employee's other payrolls of the month: an amount a month is taken
// once.
struct HaviLetiltasok {
    std::vector<BJtype> fejek; // of those payrolls
    std::vector<TKMtype> levonasok;
    std::vector<TKBtype> reszek;
};

// What the garnishment orders of an employee take from a payroll. The clerk confirms each amount.
struct Letiltas {
    double jovedelem = 0; // net income, from which the shares are taken
    double hatar = 0;     // all orders together take at most this much
    QString jovedelemNev = "A dolgozó nettó bére: ";
    HaviLetiltasok tobbi{};

    // One movement for each order that takes something, with the amounts of its parts. The keys of the payroll are
    // taken from its header.
    void vonas(std::span<const TKtype> letiltasok, std::span<const TKBtype> reszek, const BJtype &fej, int honap,
               std::vector<TKMtype> &levonasok, std::vector<TKBtype> &bontasok) const;
};

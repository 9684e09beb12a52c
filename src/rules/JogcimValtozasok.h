#pragma once
#include "store/rekordok/JRtype.h"

#include <QHash>
#include <span>

// Wage tables keep pay items as they were delivered once: what the law or the trade has changed in them since.
class JogcimValtozasok
{
public:
    JogcimValtozasok(std::span<const JRtype> regiek, std::span<const JRtype> ujak);
    // What the item still has as it was delivered then becomes what is delivered now; what somebody has changed stays.
    void kovet(JRtype &tetel) const;

private:
    struct Valtozas {
        JRtype regi, uj;
    };
    QHash<QByteArray, Valtozas> m_valtozasok; // by the padded code
};

// From January, with whose values the processed year's items are delivered, to a month.
const JogcimValtozasok &EvkozbeniValtozasok(int honap);

#pragma once
#include <QtWidgets>

// The letter that a caption marks as its access key.
inline QString gyorsbillentyu(const QString &felirat)
{
    return felirat.contains('&') ? felirat.mid(felirat.indexOf('&') + 1, 1) : QString();
}

// Menu items or buttons whose captions mark none get one: the first letter that is still free, of a word if possible.
// `foglalt` are the letters that others beside them have.
template <class Tetel> void gyorsbillentyuk(const QList<Tetel *> &tetelek, QString foglalt = {})
{
    for (const Tetel *tetel : tetelek)
        foglalt += gyorsbillentyu(tetel->text());
    for (Tetel *tetel : tetelek) {
        const QString felirat = tetel->text();
        if (felirat.contains('&'))
            continue;
        const auto szoElso = [&](qsizetype i) { return i == 0 || !felirat[i - 1].isLetterOrNumber(); };
        qsizetype hol = -1;
        for (qsizetype i = felirat.size(); i-- > 0;)
            if (felirat[i].isLetterOrNumber() && !foglalt.contains(felirat[i], Qt::CaseInsensitive) &&
                (hol < 0 || szoElso(i) || !szoElso(hol)))
                hol = i;
        if (hol >= 0) {
            foglalt += felirat[hol];
            tetel->setText(QString(felirat).insert(hol, '&'));
        }
    }
}

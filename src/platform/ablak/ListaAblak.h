#pragma once
#include "platform/ablak/TExtListBox.h"
#include "platform/ablak/Urlap.h"

// The base of every list window: a column head over the list, the search line below it, the buttons at the bottom.
class ListaAblak : public Urlap
{
public:
    ListaAblak(const QString &cim, const QString &oszlopok);
    int listapoz = -1; // the line selected at the next loading

    QLabel *Fejsor;
    TExtListBox *Lista;
    QLabel *TetelLabel = new QLabel; // how many lines there are

protected:
    virtual void sorok() = 0; // fills the empty list
    void betolt() override;
    QWidget *elsoMezo() override { return Lista; }
};

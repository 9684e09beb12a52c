#pragma once
#include "platform/ablak/Mezok.h"
#include "store/Datumok.h"

// A list of the months to choose from, as HonapLista has them. Each names its year at every opening: around the turn of
// the year two of them are worked on in turn.
class HonapValaszto : public ValasztoBox
{
public:
    explicit HonapValaszto(const QString &nincs, const QStringList &tovabbiak = {})
        : ValasztoBox(HonapLista(nincs) + tovabbiak)
    {
        evKiiras(); // a window finds its size before it is shown
    }

protected:
    void showEvent(QShowEvent *esemeny) override
    {
        evKiiras();
        ValasztoBox::showEvent(esemeny);
    }

private:
    void evKiiras()
    {
        for (int honap = 1; honap <= 12; ++honap)
            setItemText(honap, QString("%1 (%2)").arg(HonapNevNagy(honap), AktualisEv));
    }
};

#pragma once
#include "store/rekordok/HNtype.h"

#include <optional>

class Nyomtatas;

// The usage log: who did what, in which company and when. One file for each working month, shared by all
// workstations; it only grows.

// Adds an entry about the current operator and company. Every part of the program calls it.
void HNiras(const QString &szoveg);

// Which entries the viewer lists: those of the open company, and those made before one was open.
struct HNszuro {
    QString kezd, vege; // yyyy.mm.dd hh:mm, compared as texts
    std::optional<int> kezelo;
    QString szoveg; // in capitals

    bool megfelel(const HNtype &bejegyzes) const;
    QString leiras() const;
};

inline const QString HNFEJ = "Kezelő kódja és neve    Kiválasztott cég neve Dátum   és  időpont Leírás";
QString HNsor(const HNtype &bejegyzes, int szoveghossz);
void HNnyomtatas(Nyomtatas &ny, const HNszuro &szuro);

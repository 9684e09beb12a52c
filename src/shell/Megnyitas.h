#pragma once
#include <QStringList>
#include <functional>

// The windows to which opening a company year may lead. One that is empty does not exist yet: nothing is asked or
// looked for that would lead to it.
struct MegnyitasAblakok {
    std::function<void()> elozoEviImport;                  // an empty year starts from the data of the year before
    std::function<bool(const QString &cim)> adatFrissites; // false: it was broken off
    std::function<void(const QString &cim)> telepitesUtaniMasolas; // fills a work folder that has just been set up
    std::function<void()> ekhoFigyelmeztetes;                      // there are employees under the EKHO scheme
    std::function<void()> alapBeallitasok;
    std::function<void()> csalszabKarbantartas; // of the leave and family file
};

// Opens the year of the company whose folder CegKonyvtar names: afterwards its folders and files exist, its settings
// are in their buffers and its lists are up to date. Throws when that is not possible; then no company is open.
void Megnyitas(const MegnyitasAblakok &ablakok);

// The year that the next opening of the company takes.
void KonyveltEvValasztas(const QString &ev);

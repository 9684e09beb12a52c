#pragma once
#include <QString>
#include <functional>

struct LevelCim {
    QString cim, nev = {};
};

struct Level {
    LevelCim felado, cimzett;
    QString targy, szoveg;
    QString melleklet; // the path of the attached file
};

// Hands a letter to the user's own mail program, from which the user sends it. 0, or the code of a failure,
// which the user has then been told.
int mapiLevelKuldes(const Level &level);

// Mailing a file. The windows that ask for the recipient, the subject and the text belong to the shell,
// which puts their openers here at start-up.
struct LevelKuldes {
    // Hands a letter with the file to the user's own mail program. True when that has taken it.
    std::function<bool(const QString &melleklet)> sajatLevelezovel;
    // Sends the file to support with a request for help.
    std::function<void(const QString &melleklet)> ugyfelszolgalatnak;
};
inline LevelKuldes levelKuldes;

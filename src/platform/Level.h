#pragma once
#include <QString>
#include <functional>

// Mailing a file. The windows that ask for the recipient, the subject and the text belong to the shell,
// which puts their openers here at start-up.
struct LevelKuldes {
    // Hands a letter with the file to the user's own mail program. True when that has taken it.
    std::function<bool(const QString &melleklet)> sajatLevelezovel;
    // Sends the file to support with a request for help.
    std::function<void(const QString &melleklet)> ugyfelszolgalatnak;
};
inline LevelKuldes levelKuldes;

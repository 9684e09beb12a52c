#pragma once
#include <QtWidgets>
#include <span>

// The main menu is a table of such rows in display order.
struct Menupont {
    int szint; // 0 a top menu; a row belongs to the last row of the level above
    const char *felirat;
    const char *nev;                         // of the component
    int jog = NINCS_JOG;                     // RENDSZER_OPERATOR: only for that one
    std::function<void()> muvelet = nullptr; // none while its window is not built: the item is disabled

    static constexpr int NINCS_JOG = -1;
};

// Builds the menu bar; each item runs its action under the guard of the handlers.
void menuEpites(QMenuBar *menu, std::span<const Menupont> pontok);

// Enables each item that has an action, or items below it, and whose right is granted.
void menuJogositas(QMenuBar *menu, std::span<const Menupont> pontok, const std::function<bool(int jog)> &jogosult);

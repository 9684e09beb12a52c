#pragma once
#include "Valaszok.h"

// Somebody who presses Enter where a question has "no" preselected. Any other question fails the test.
struct Enter : Valaszok {
    bool kockazatosKerdes(const QString &) override { return false; }
};

#pragma once
#include "shell/ablak/Menu.h"

// The whole main menu. A row without an action waits for its window: give it the action when the window is built.
std::span<const Menupont> Fomenu();

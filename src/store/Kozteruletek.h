#pragma once
#include <QStringList>

// Kinds of public places, whose index an address stores; 0: none chosen.
extern const QStringList KozteruletJellegek;
QString KozteruletNev(int kod); // empty when none was chosen

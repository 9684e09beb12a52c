#pragma once
#include <QString>
#include <functional>

// Takes the lines in which a backup or restore tells what it does.
using Naplo = std::function<void(const QString &sor)>;

#pragma once
#include <QString>
#include <QStringList>
#include <functional>
#include <optional>

// Throws the refusal of an answer that will not do.
using ValaszEllenorzes = std::function<void(const QString &valasz)>;

// The one door for everything that the program tells or asks in a box. Calculations use it as windows do:
// who answers (boxes on the screen, a test) is set from outside.
class Valaszado
{
public:
    virtual ~Valaszado() = default;
    virtual void uzenet(const QString &szoveg) = 0;
    virtual bool kerdes(const QString &szoveg) = 0;
    virtual bool kockazatosKerdes(const QString &szoveg) { return kerdes(szoveg); }
    // No value: the user has cancelled. A refused answer is told, and can be mended in the same box.
    virtual std::optional<QString> bekeres(const QString &cim, const QString &felirat, const QString &alap,
                                           const ValaszEllenorzes &ellenorzes) = 0;
    virtual QString fajlNyitas(const QString &cim, const QString &hol, const QString &szuro) = 0;
    // A running operation tells how far it is, and on what when that is a part of it, such as the copying of a file.
    virtual void haladas(const QString &feladat, int szazalek) = 0;
};

// Sets who answers from now on and returns who did before.
Valaszado *valaszadoCsere(Valaszado *uj);

void uzenet(const QString &szoveg);
bool kerdes(const QString &szoveg); // yes/no
// The same for what cannot be undone: "no" is preselected.
bool kockazatosKerdes(const QString &szoveg);
std::optional<QString> bekeres(
    const QString &cim, const QString &felirat, const QString &alap = {},
    const ValaszEllenorzes &ellenorzes = [](auto &) {});

// Empty when the user has cancelled. The filter is written as "Munkafüzet (*.xlsx *.xls)".
QString fajlNyitas(const QString &cim, const QString &hol = {}, const QString &szuro = {});

void haladas(const QString &feladat, int szazalek);

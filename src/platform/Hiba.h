#pragma once
#include <QFileDevice>
#include <QString>
#include <cstdint>
#include <stdexcept>

// An error that the program reports itself; it remembers where it was raised,
// because the message box shows the place.
class Hiba : public std::runtime_error
{
public:
    explicit Hiba(const QString &uzenet);
    QString uzenet() const { return QString::fromUtf8(what()); }
    std::uint32_t cim() const { return m_cim; }

private:
    std::uint32_t m_cim;
};

// What users can mend themselves: they read it as it stands, without the request to report it.
class Elutasitas : public Hiba
{
public:
    using Hiba::Hiba;
};

// The codes that users and support know from the message "I/O error n".
enum class IOKod {
    Rendben = 0,
    NincsFajl = 2,
    NincsJog = 5,
    NincsUtvonal = 21,
    Foglalt = 32,
    FajlVege = 100,
    Megtelt = 101,
    Egyeb = 103
};

class IOHiba : public Hiba
{
public:
    IOHiba(IOKod kod, const QString &ut);
    IOKod kod() const { return m_kod; }

    // After a failed call on this file.
    explicit IOHiba(const QFileDevice &fajl);

private:
    IOKod m_kod;
};

// What the user reads when an exception has ended a handler; empty when there is nothing to show.
QString hibaSzoveg(const std::exception &hiba);

#pragma once
#include <QString>
#include <functional>

// Keeps every other workstation and every other holder in this program out of a file for the short time of
// an append, a numbering or a rewrite. The lock lies on a file of its own beside the data file, because a rewrite
// replaces the data file. Waits a bounded time, then throws "I/O error 32".
class FajlZar
{
public:
    explicit FajlZar(const QString &adatfajl);
    ~FajlZar();
    FajlZar(const FajlZar &) = delete;
    FajlZar &operator=(const FajlZar &) = delete;

private:
#ifdef _WIN32
    void *m_fajl;
#else
    int m_fajl;
#endif
};

// What fails while another workstation or a virus scanner holds a file is tried again, for a second at most.
bool ujraprobal(const std::function<bool()> &probal);

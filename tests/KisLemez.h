#pragma once
#ifdef __linux__
#include <csignal>
#include <sys/resource.h>

// A disk that is full after so many bytes of a file, for the time of a test.
class KisLemez
{
public:
    explicit KisLemez(rlim_t bajt) : m_jelzes(::signal(SIGXFSZ, SIG_IGN))
    {
        ::getrlimit(RLIMIT_FSIZE, &m_eredeti);
        const rlimit kicsi{bajt, m_eredeti.rlim_max};
        ::setrlimit(RLIMIT_FSIZE, &kicsi);
    }
    ~KisLemez()
    {
        ::setrlimit(RLIMIT_FSIZE, &m_eredeti);
        ::signal(SIGXFSZ, m_jelzes);
    }

private:
    void (*m_jelzes)(int);
    rlimit m_eredeti;
};
#endif

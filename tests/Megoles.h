#pragma once
#ifdef __linux__
#include <QRandomGenerator>
#include <algorithm>
#include <csignal>
#include <functional>
#include <sys/ptrace.h>
#include <sys/syscall.h>
#include <sys/wait.h>
#include <unistd.h>

enum class Vege { Befejezte, Megoltuk, NemKovetheto, Hibazott };

// Calls that leave the disk as it is: a kill before one of them shows nothing that the kill before the next does not.
inline bool csakOlvas(unsigned long hivas)
{
    static constexpr unsigned long OLVASOK[] = {
        SYS_read,   SYS_lseek,    SYS_fcntl,      SYS_close,      SYS_statx,     SYS_newfstatat,
        SYS_mmap,   SYS_brk,      SYS_getdents64, SYS_readlinkat, SYS_faccessat,
#ifdef SYS_readlink
        SYS_access, SYS_readlink,
#endif
    };
    return std::ranges::find(OLVASOK, hivas) != std::end(OLVASOK);
}

// Runs the operation in a process of its own and kills it at its n-th stop. It stops before and after each system
// call that may change the disk; after one call is as good as before the next, so that every second stop is enough.
inline Vege futtat(int n, const std::function<void()> &muvelet)
{
#ifdef __SANITIZE_ADDRESS__
    return Vege::NemKovetheto; // a hundred times slower, and nothing new to find
#endif
    QRandomGenerator::global()->discard(100); // or each process names its files like the one before
    const pid_t gyerek = ::fork();
    if (gyerek == 0) {
        if (::ptrace(PTRACE_TRACEME, 0, nullptr, nullptr) != 0)
            ::_exit(99);
        ::raise(SIGSTOP);
        try {
            muvelet();
        } catch (const std::exception &) {
            ::_exit(1);
        }
        ::_exit(0);
    }
    int allapot = 0;
    bool szamit = true;
    for (int i = 0; ::waitpid(gyerek, &allapot, 0) == gyerek && WIFSTOPPED(allapot); i += szamit) {
        if (i == 0)
            ::ptrace(PTRACE_SETOPTIONS, gyerek, nullptr, PTRACE_O_TRACESYSGOOD);
        __ptrace_syscall_info hol{};
        ::ptrace(PTRACE_GET_SYSCALL_INFO, gyerek, sizeof hol, &hol);
        if (hol.op == PTRACE_SYSCALL_INFO_ENTRY)
            szamit = !csakOlvas(hol.entry.nr);
        if (szamit && i == n) {
            ::kill(gyerek, SIGKILL);
            ::waitpid(gyerek, &allapot, 0);
            return Vege::Megoltuk;
        }
        ::ptrace(PTRACE_SYSCALL, gyerek, nullptr, nullptr);
    }
    if (!WIFEXITED(allapot) || WEXITSTATUS(allapot) == 1)
        return Vege::Hibazott;
    return WEXITSTATUS(allapot) == 99 ? Vege::NemKovetheto : Vege::Befejezte;
}
#endif

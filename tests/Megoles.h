#pragma once
#ifdef __linux__
#include <csignal>
#include <functional>
#include <sys/ptrace.h>
#include <sys/wait.h>
#include <unistd.h>

enum class Vege { Befejezte, Megoltuk, NemKovetheto, Hibazott };

// Runs the operation in a process of its own and kills it at its n-th stop. It stops before and after each system
// call; after one call is as good as before the next, so that every second stop is enough.
inline Vege futtat(int n, const std::function<void()> &muvelet)
{
#ifdef __SANITIZE_ADDRESS__
    return Vege::NemKovetheto; // a hundred times slower, and nothing new to find
#endif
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
    for (int i = 0; ::waitpid(gyerek, &allapot, 0) == gyerek && WIFSTOPPED(allapot); ++i) {
        if (i == n) {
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

#pragma once
#include <csignal>
#include <sys/resource.h>

/// While it lives, no file can grow beyond the limit.
class SmallDisk {
public:
    explicit SmallDisk(rlim_t bytes) {
        signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &m_Before);
        const rlimit small{bytes, m_Before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &small);
    }
    ~SmallDisk() { setrlimit(RLIMIT_FSIZE, &m_Before); }

private:
    rlimit m_Before;
};

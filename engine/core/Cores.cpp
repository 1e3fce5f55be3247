#include "engine/core/Cores.h"
#include <algorithm>
#include <sched.h>
#include <thread>

namespace engine {

int Cores() {
    cpu_set_t own;                                            // a program may be held to some of them
    return sched_getaffinity(0, sizeof own, &own) == 0 ? CPU_COUNT(&own) : std::max(1, int(std::thread::hardware_concurrency()));
}

} // namespace engine

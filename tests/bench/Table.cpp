#include "tests/bench/Table.h"
#include "engine/core/Engine.h"
#include <algorithm>
#include <array>
#include <atomic>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <new>
#include <vector>

static std::atomic<size_t> s_Allocations = 0;
static int s_Missed = 0;

void* operator new(size_t size) {
    ++s_Allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, size_t) noexcept { std::free(memory); }

size_t AllocationCount() { return s_Allocations; }

void Row(const std::string& what, double bound, double measured, const std::string& unit) {
    const bool holds = measured <= bound;
    s_Missed += !holds;
    // Japanese letters take several bytes; there are none here, so the columns stay straight.
    std::printf("%-72s %9.4g %9.4g %-4s %s\n", what.c_str(), bound, measured, unit.c_str(), holds ? "" : "MISSED");
    std::fflush(stdout);
}
int MissedBounds() { return s_Missed; }

static double Now() { return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count(); }

double TimeOf(const std::function<void()>& call, double seconds) {
    std::array<double, 5> runs{};
    for (double& run : runs) {
        int calls = 0;
        const double begin = Now();
        do {
            call();
            ++calls;
        } while (Now() - begin < seconds);
        run = (Now() - begin) / calls;
    }
    std::sort(runs.begin(), runs.end());
    return runs[2];
}

double RatioOf(const std::function<void()>& call, const std::function<void()>& to, int count) {
    std::vector<double> ratios;
    for (int i = 0; i < count; ++i) ratios.push_back(TimeOf(call) / TimeOf(to));
    std::sort(ratios.begin(), ratios.end());
    return ratios[ratios.size() / 2];
}

double SecondsOf(const std::function<void()>& call) {
    const double begin = Now();
    call();
    return Now() - begin;
}

double SecondsUntil(const std::function<bool()>& condition) {
    constexpr double shortest = 1 / 60.0;
    double waited = 0;
    for (double frame = shortest; !condition(); waited += frame)
        frame = std::max(shortest, SecondsOf([&] { engine::Engine::Running().Frame(frame); }));
    return waited;
}

FrameTimes TimesOfFrames(int count, double seconds) {
    std::vector<double> frames;
    for (int i = 0; i < count; ++i) frames.push_back(1000 * SecondsOf([&] { engine::Engine::Running().Frame(seconds); }));
    std::sort(frames.begin(), frames.end());
    return {frames[frames.size() / 2], frames[frames.size() * 99 / 100]};
}

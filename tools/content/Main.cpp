/*
 * The command line of the content builder. It reads pairs of option and value, runs the build
 * while a second thread reports progress, and then prints the mistakes to stderr and a summary to
 * stdout. The exit code is 0 for success, 1 when there were mistakes and 2 when the arguments
 * weren't understood. The reporting thread is stopped and joined before anything else is printed,
 * so that the lines don't mix.
 */
#include "engine/core/Cores.h"
#include "tools/content/Builder.h"
#include "tools/content/Steps.h"
#include <algorithm>
#include <chrono>
#include <condition_variable>
#include <cstdio>
#include <cstdlib>
#include <mutex>
#include <string_view>
#include <thread>
#include <unistd.h>

using namespace std::chrono_literals;

/// Below the user's cache folder, if there is one.
static std::filesystem::path StoreFolder() {
    // A variable that is set but empty counts as unset; otherwise the path would be relative to
    // the current folder.
    if (const char* cache = std::getenv("XDG_CACHE_HOME"); cache && *cache) return std::filesystem::path(cache) / "yoitoge";
    if (const char* home = std::getenv("HOME"); home && *home) return std::filesystem::path(home) / ".cache/yoitoge";
    return {};
}

/// On a terminal one line tells how far the build is, elsewhere one every ten seconds.
static void Tell(const std::stop_token& stop, const content::Progress& progress) {
    const bool isTerminal = isatty(STDOUT_FILENO);
    // Nobody else locks this mutex; it is there because waiting on a condition needs one.
    std::mutex mutex;
    std::unique_lock lock(mutex);
    std::condition_variable_any ended;
    // False after a full interval without a stop, which prints a line; true as soon as a stop is
    // requested, so the end of the build doesn't wait for the interval to pass.
    while (!ended.wait_for(lock, stop, isTerminal ? 1s : 10s, [&] { return stop.stop_requested(); })) {
        std::printf(isTerminal ? "\rcontent: %zu of %zu pieces" : "content: %zu of %zu pieces\n", progress.done.load(),
                    progress.pieces.load());
        std::fflush(stdout);
    }
    // Returns to the start of the line and clears it, so the summary doesn't follow remains of the
    // progress.
    if (isTerminal) std::printf("\r\x1b[K");
}

int main(int count, char** arguments) {
    content::Folders folders;
    folders.store = StoreFolder();
    // The program's name counts too, so complete pairs make an odd number: "--from a --to b" gives
    // 5. An even count means that an option lacks its value.
    bool isUnderstood = count % 2 == 1;
    for (int i = 1; isUnderstood && i + 1 < count; i += 2) {
        const std::string_view option = arguments[i];
        if (option == "--from") folders.sources.emplace_back(arguments[i + 1]);
        else if (option == "--to") folders.made = arguments[i + 1];
        else if (option == "--code") folders.code = arguments[i + 1];
        else isUnderstood = false;
    }
    if (!isUnderstood || folders.sources.empty() || folders.made.empty()) {
        std::fputs(
            "content_builder --from FOLDER [--from FOLDER ...] --to FOLDER [--code tools]\n"
            "Turns the game's content into the packaged files that the game reads.\n",
            stderr);
        return 2;
    }
    const auto start = std::chrono::steady_clock::now();
    content::Progress progress;
    // The thread passes its own stop token as the first argument. `progress` is shared by
    // reference and declared earlier, so it outlives the thread.
    std::jthread teller(Tell, std::cref(progress));
    const content::Outcome outcome = content::Build(content::AllSteps(), folders, unsigned(engine::Cores()), progress);
    teller.request_stop();
    teller.join();
    for (const content::Mistake& mistake : outcome.mistakes) std::fprintf(stderr, "%s\n", mistake.text().c_str());
    // A run that had nothing to build stays silent.
    if (!outcome.built.empty()) {
        const double seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
        std::printf("content: %zu pieces built in %.1f s\n", outcome.built.size(), seconds);
    }
    return outcome.mistakes.empty() ? 0 : 1;
}

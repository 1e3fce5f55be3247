/*
 * Prints entries to standard error and gathers them in one list until it is taken; a single mutex
 * covers the list, the mute switch and the printing.
 */
#include "engine/core/Log.h"
#include <cstdio>
#include <mutex>

namespace engine {

static std::mutex s_Mutex;                                    // transfers and decoders log from their own threads
static std::vector<LogEntry> s_Entries;
static bool s_Muted = false;

void Log(LogKind kind, std::string text, std::string trace) {
    // Indexed by the kind, so the order must match LogKind.
    static constexpr const char* names[] = {"error", "assertion", "warning", "message", "exception"};
    const std::lock_guard lock(s_Mutex);
    if (!s_Muted) std::fprintf(stderr, "%s: %s%s%s\n", names[int(kind)], text.c_str(), trace.empty() ? "" : "\n  in ", trace.c_str());
    // Muting stops only the printing; the entry is still kept for TakeLog.
    s_Entries.push_back({kind, std::move(text), std::move(trace)});
}

void LogException(const std::exception_ptr& error, std::string trace) {
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& e) {
        Log(LogKind::Exception, e.what(), std::move(trace));
    } catch (...) {
        Log(LogKind::Exception, "an exception of unknown kind", std::move(trace));
    }
}

std::vector<LogEntry> TakeLog() {
    const std::lock_guard lock(s_Mutex);
    // Leaves an empty list behind, so each entry is handed out once.
    return std::exchange(s_Entries, {});
}

void MuteLog(bool on) {
    const std::lock_guard lock(s_Mutex);
    s_Muted = on;
}

} // namespace engine

#pragma once
#include <exception>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class LogKind { Error, Assertion, Warning, Message, Exception };

struct LogEntry {
    LogKind kind;
    std::string text;
    std::string trace;                                        // where it happened, as far as known
};

/// Also to standard error.
void Log(LogKind kind, std::string text, std::string trace = {});
void LogException(const std::exception_ptr& error, std::string trace);

/// Runs one call of the game: an exception ends that call, becomes a log entry, and the frame goes on.
template <class F> void Guard(F&& call, std::string_view trace = {}) {
    try {
        call();
    } catch (...) {
        LogException(std::current_exception(), std::string(trace));
    }
}

/// Entries since the last call; the engine hands them to `Engine::onLog` once a frame.
std::vector<LogEntry> TakeLog();
/// Keeps expected entries of a test off standard error.
void MuteLog(bool on);

} // namespace engine

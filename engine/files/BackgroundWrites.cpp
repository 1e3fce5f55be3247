/*
 * Writes files on other threads and remembers each write until the arrivals phase finds it done.
 * `IsComplete` looks at that list before it looks at the disk, so a half-written file does not
 * count as there.
 */
#include "engine/files/BackgroundWrites.h"
#include "engine/files/Files.h"
#include "engine/files/FileServices.h"
#include <mutex>

namespace engine {

static std::mutex s_OneWrite;                                 // two writes of the same file would mix

void WriteInBackground(const std::filesystem::path& path, std::function<std::string()> makeBytes) {
    auto write = std::async(std::launch::async, [path, makeBytes = std::move(makeBytes)] {
        try {
            const std::string bytes = makeBytes();
            // Taken only after the bytes are made, so slow makers run side by side and just the
            // writing waits its turn.
            const std::lock_guard lock(s_OneWrite);
            Files::Write(path, bytes);
        } catch (const std::exception& error) {               // a full disk, say, which the game goes on with
            Log(LogKind::Warning, path.string() + ": " + error.what());
        }
    });
    // The future has to be kept: one from `std::async` waits in its destructor and would hold up
    // the caller. The multimap has room for a second write to the same path.
    Engine::Get<BackgroundWrites>().m_Writes.emplace(path, std::move(write));
}

bool IsComplete(const std::filesystem::path& path) {
    return !Engine::Get<BackgroundWrites>().m_Writes.contains(path) && Files::Exists(path);
}

void BackgroundWrites::OnPhase(Phase phase) {
    if (phase != Phase::Arrivals) return;
    const std::chrono::duration<double> patience(PatienceForArrivals());
    std::erase_if(m_Writes, [&](auto& write) { return write.second.wait_for(patience) == std::future_status::ready; });
}

} // namespace engine

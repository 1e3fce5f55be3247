#pragma once
#include "engine/core/Engine.h"
#include <functional>
#include <future>
#include <map>

namespace engine {

/// Makes the bytes of a file and writes it without holding up the frame. `makeBytes` runs on another thread; what it needs
/// belongs to it alone. A failure is logged.
void WriteInBackground(const std::filesystem::path& path, std::function<std::string()> makeBytes);
/// The file is there, and nothing is still being written to it. Changes only between two frames.
bool IsComplete(const std::filesystem::path& path);

/// Finishes what was begun before the engine ends.
class BackgroundWrites : public Service {
public:
    void OnPhase(Phase phase) override;

private:
    friend void WriteInBackground(const std::filesystem::path& path, std::function<std::string()> makeBytes);
    friend bool IsComplete(const std::filesystem::path& path);
    std::multimap<std::filesystem::path, std::future<void>> m_Writes;
};

} // namespace engine

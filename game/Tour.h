#pragma once
#include <filesystem>

namespace engine {
class Engine;
}

namespace game {

/// Plays the game by itself as a new player would: from the first scene home, through a whole race and back, then through the
/// menu's screens. Leaves a picture of each station in the folder, and says how long a player waits and how much memory the game
/// holds. Throws `PilotLost` where it gets no further.
void PlayTour(engine::Engine& engine, const std::filesystem::path& pictures);

/// Megabytes that the process holds; 0 where the system does not tell.
int MemoryInUse();

} // namespace game

#pragma once
#include <filesystem>

namespace engine {
class Engine;
}

namespace game {

/// Plays the game by itself as a new player would, from the first scene into the menu, and leaves a picture of each screen in the
/// folder. Throws `PilotLost` where it gets no further.
void PlayTour(engine::Engine& engine, const std::filesystem::path& pictures);

} // namespace game

#pragma once

namespace engine {
class Engine;
}

namespace game {

/// Puts the game into a new engine. The first frame loads its first scene; `Engine::Restart` begins it anew.
void StartGame(engine::Engine& engine);

} // namespace game

#pragma once

namespace engine {

class Engine;

/// Puts folders, preferences and transfers into an engine.
void AddFileServices(Engine& engine);

} // namespace engine

#pragma once

namespace engine {

class Engine;

/// Puts folders, preferences, background writes and transfers into an engine.
void AddFileServices(Engine& engine);

/// Seconds that a frame gives to each piece of background work under way, counted from its beginning. 0 with a window; without
/// one, a busy machine shall give the same run.
double PatienceForArrivals();

} // namespace engine

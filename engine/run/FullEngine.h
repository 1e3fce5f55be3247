#pragma once
#include "engine/core/Engine.h"

namespace engine {

/// The engine with all its services, as the game and its tests start it:
///
///     FullEngine engine({.display = DisplayMode::Offscreen, .data = folder});
class FullEngine : public Engine {
public:
    explicit FullEngine(EngineSetup setup);
};

} // namespace engine

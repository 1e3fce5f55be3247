#pragma once
#include "tools/sounds/Effect.h"
#include "tools/sounds/Score.h"
#include <functional>

namespace sounds {

/// Gives the described sound of that name from `content/sounds/scenery`.
using FindScenery = std::function<Effect(const std::string& name)>;

/// The whole piece, which ends where it begins. Throws `std::runtime_error` for an instrument that there isn't.
Wave Play(const Score& score, const FindScenery& findScenery);

} // namespace sounds

#pragma once

#include <functional>

#include "tools/sounds/Effect.h"
#include "tools/sounds/Score.h"

namespace sounds {

/// Gives the described sound of that name from `content/sounds/scenery`.
using FindScenery = std::function<Effect(const std::string& name)>;

/// What one player plays, not mixed yet, with `tail` seconds after the end of the piece. Throws `std::runtime_error` for a sound that
/// there isn't.
Wave Play(const Part& part, double pieceSeconds, double tail, const FindScenery& findScenery);

/// The whole piece, which ends where it begins.
Wave Play(const Score& score, const FindScenery& findScenery);

}

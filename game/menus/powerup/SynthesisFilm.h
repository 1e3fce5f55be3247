#pragma once
#include "game/menus/powerup/Synthesis.h"

namespace game {

/// Shows how what was used up becomes part of the base. Ends when it has been seen or skipped.
FrameTask PlaySynthesisFilm(Synthesis<AgentState> done);
FrameTask PlaySynthesisFilm(Synthesis<PerformancePartsState> done);

} // namespace game

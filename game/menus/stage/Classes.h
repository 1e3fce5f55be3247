#pragma once

namespace game {

/// The way to a race: modes, areas, courses, the helper and the start.
void AddStageClasses();

} // namespace game

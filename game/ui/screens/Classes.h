#pragma once

namespace game {

/// Makes the classes of this folder known to templates, and gives labels the game's words.
void AddScreenClasses();

} // namespace game

#pragma once

namespace game {

/// Makes the classes of this folder known to templates.
void AddHomeClasses();

} // namespace game

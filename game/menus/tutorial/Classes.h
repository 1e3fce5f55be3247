#pragma once

namespace game {

/// Makes the classes of this folder known to data that names them.
void AddTutorialClasses();

} // namespace game

#pragma once

namespace game {

/// Makes the classes of `driver`, `cars` and `tools` known to data that names them.
void AddRaceDriverClasses();

} // namespace game

#pragma once

namespace game {

/// Makes every class of the game known to templates, scenes, records and stored data. A folder with a `Classes.h` of its own
/// is added here.
void AddAllClasses();

} // namespace game

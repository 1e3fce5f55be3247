#pragma once

namespace game {

/// Makes the classes of this folder known to templates and records.
void AddPresentationClasses();

} // namespace game

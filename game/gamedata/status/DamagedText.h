#pragma once
#include <string>

namespace game {

/// The beginning of a damaged JSON text up to the last whole value before the damage, closed so that it can be read. `{}` if
/// nothing is left.
std::string IntactPart(std::string_view text);

} // namespace game

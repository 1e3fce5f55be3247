#pragma once
#include <string>
#include <vector>

namespace game::StringEx {

/// The text cut at each match, with the matches between the pieces: `a,b` at `,` gives `a` `,` `b`. Pieces may be empty.
std::vector<std::string> SplitRegex(const std::string& text, const std::string& pattern);

} // namespace game::StringEx

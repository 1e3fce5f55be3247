#pragma once
#include <string_view>

namespace engine {

/// Japanese order, in which hiragana equals katakana: below 0, 0, above 0. Callers add a last key to make the order total.
int CompareJapanese(std::string_view a, std::string_view b);

} // namespace engine

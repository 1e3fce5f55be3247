#pragma once
#include <string_view>
#include <vector>

namespace engine {

/// For each character whether a line may begin with it, by strict Japanese rules: no line begins with a closing mark or small
/// kana, none ends with an opening mark. `phrases`: only where a phrase begins, for short texts that are read at a glance.
std::vector<char> FindLineBreaks(std::u32string_view text, bool phrases = false);

} // namespace engine

#include "game/foundation/StringEx.h"
#include <regex>

namespace game::StringEx {

std::vector<std::string> SplitRegex(const std::string& text, const std::string& pattern) {
    const std::regex regex(pattern);
    std::vector<std::string> pieces;
    auto rest = text.begin();
    for (std::sregex_iterator match(text.begin(), text.end(), regex), end; match != end; ++match) {
        pieces.emplace_back(rest, (*match)[0].first);
        pieces.push_back(match->str());
        rest = (*match)[0].second;
    }
    pieces.emplace_back(rest, text.end());
    return pieces;
}

} // namespace game::StringEx

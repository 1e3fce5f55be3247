#include "game/gamedata/status/DamagedText.h"
#include <nlohmann/json.hpp>

namespace game {

/// Where the damage begins.
static size_t IntactLength(std::string_view text) {
    try {
        (void)nlohmann::json::parse(text);
        return text.size();
    } catch (const nlohmann::json::parse_error& error) {
        return std::min(text.size(), size_t(std::max<size_t>(error.byte, 1) - 1));
    }
}

std::string IntactPart(std::string_view text) {
    if (!text.starts_with('{')) return "{}";
    text = text.substr(0, IntactLength(text));
    size_t end = 1;                                           // behind the last whole value
    std::string open, openAtEnd = "}";                        // brackets that wait to be closed
    bool inText = false;
    for (size_t i = 0; i < text.size(); ++i) {
        const char c = text[i];
        if (inText) {
            if (c == '\\') ++i;
            inText = c != '"';
            continue;
        }
        if (c == '"') inText = true;
        if (c == '{') open += '}';
        if (c == '[') open += ']';
        if (c == '}' || c == ']') open.pop_back();
        if (c != '}' && c != ']' && c != ',') continue;
        end = c == ',' ? i : i + 1;
        openAtEnd = open;
    }
    return std::string(text.substr(0, end)) + std::string(openAtEnd.rbegin(), openAtEnd.rend());
}

} // namespace game

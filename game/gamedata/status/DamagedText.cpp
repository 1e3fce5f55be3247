#include "game/gamedata/status/DamagedText.h"
#include <nlohmann/json.hpp>

namespace game {

namespace {

/// Where the damage begins; a number that no computer can hold is damage, too.
class DamageFinder final : public nlohmann::json_sax<nlohmann::json> {
public:
    size_t place = std::string_view::npos;

    bool null() override { return true; }
    bool boolean(bool) override { return true; }
    bool number_integer(number_integer_t) override { return true; }
    bool number_unsigned(number_unsigned_t) override { return true; }
    bool number_float(number_float_t, const string_t&) override { return true; }
    bool string(string_t&) override { return true; }
    bool binary(binary_t&) override { return true; }
    bool start_object(size_t) override { return true; }
    bool key(string_t&) override { return true; }
    bool end_object() override { return true; }
    bool start_array(size_t) override { return true; }
    bool end_array() override { return true; }
    bool parse_error(size_t position, const std::string&, const nlohmann::json::exception&) override {
        place = std::max<size_t>(position, 1) - 1;
        return false;
    }
};

} // namespace

static size_t IntactLength(std::string_view text) {
    DamageFinder finder;
    nlohmann::json::sax_parse(text, &finder);
    return std::min(text.size(), finder.place);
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

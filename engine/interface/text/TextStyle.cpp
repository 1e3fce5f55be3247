/*
 * Splits a text into characters and gives them the size, colour, weight and slant of the tags
 * around them. Tags wait on a stack until their closing partner is found and are applied only
 * then, from the inside outwards. Nothing is removed: characters of applied tags are merely
 * marked, and whatever does not work as a tag remains ordinary text.
 */
#include "engine/interface/text/TextStyle.h"
#include "engine/values/Text.h"
#include <span>

namespace engine {

namespace {

/// What stands between `<` and `>`: the name, and the value behind `=`.
struct TagText {
    std::string name, value;
    bool closes = false;
};

std::optional<TagText> ReadTag(const std::vector<StyledCharacter>& text, size_t start, size_t end) {
    static constexpr size_t longest = 24;
    if (end - start > longest) return {};
    TagText tag;
    std::string* part = &tag.name;
    for (size_t i = start; i < end; ++i) {
        const char32_t c = text[i].character;
        // In "a < b <b>" the first < reaches as far as the only >. The second < rules it out, and
        // the search goes on to find the real tag.
        if (c >= 0x80 || c == '<') return {};
        if (c == '/' && i == start) tag.closes = true;
        else if (c == '=' && part == &tag.name) part = &tag.value;
        else part->push_back(char(c));
    }
    return tag;
}

/// Applies a tag to the characters inside it. False: it is none that is known.
bool ApplyTag(const TagText& tag, std::span<StyledCharacter> inside) {
    float size = 0;
    const auto colour = tag.name == "color" ? ParseColour(tag.value) : std::nullopt;
    const bool isSize = tag.name == "size" && ParseNumber(tag.value, size) && size > 0;
    const bool isPlain = (tag.name == "b" || tag.name == "i") && tag.value.empty();
    if (!colour && !isSize && !isPlain) return false;
    for (StyledCharacter& character : inside) {               // tags further in have been applied already and win
        // A colour or size that is already set comes from a tag further in. Bold and italic have
        // nothing to override and simply add up.
        if (colour && !character.colour) character.colour = Colour8(*colour);
        if (isSize && character.size == 0) character.size = size;
        character.bold |= tag.name == "b";
        character.italic |= tag.name == "i";
    }
    return true;
}

} // namespace

std::vector<StyledCharacter> ReadTags(std::string_view text) {
    std::vector<StyledCharacter> characters;
    for (const char32_t c : ToCodePoints(text)) characters.emplace_back().character = c;

    struct Open {
        TagText tag;
        size_t start, end;
    };
    std::vector<Open> open;
    for (size_t start = 0; start < characters.size(); ++start) {
        if (characters[start].character != '<') continue;
        size_t end = start + 1;
        while (end < characters.size() && characters[end].character != '>') ++end;
        // Without a > ahead no further tag can be complete.
        if (end == characters.size()) break;
        const auto tag = ReadTag(characters, start + 1, end);
        if (!tag) continue;
        if (!tag->closes) {
            open.push_back({*tag, start, end + 1});
            continue;
        }
        // Tags opened in between and not closed stay as text.
        const auto opening = std::find_if(open.rbegin(), open.rend(), [&](const Open& other) { return other.tag.name == tag->name; });
        // A closing tag without an opening one stays visible.
        if (opening == open.rend()) continue;
        // With an unusable value, as in <size=x>, both tags stay visible, yet the opening one is
        // still taken off the stack.
        if (ApplyTag(opening->tag, std::span(characters).subspan(opening->end, start - opening->end))) {
            for (size_t i = opening->start; i < opening->end; ++i) characters[i].isTag = true;
            for (size_t i = start; i <= end; ++i) characters[i].isTag = true;
        }
        // base() lies one behind the element found, so prev gives the opening tag itself. In
        // <b><i>x</b> this drops both, and <i> is shown as text.
        open.erase(std::prev(opening.base()), open.end());
    }
    return characters;
}

} // namespace engine

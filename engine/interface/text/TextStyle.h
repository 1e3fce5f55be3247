#pragma once
#include "engine/values/Colour.h"
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

struct TextStyle {
    std::string font = "M PLUS 1";                            // a family of the packaged ones
    int weight = 500;                                         // medium; 700 bold, 900 black
    float size = 32;                                          // of a full-width letter, in units
    bool sheared = false;                                     // letters lean by 12 degrees, and lines with them
    float lineSpacing = 1;                                    // multiplies the height of lines
    bool evenDigits = false;                                  // all digits are equally wide: running numbers stand still
    bool phrases = false;                                     // lines break between phrases, as in 通信環境の|よい場所で
};

/// One character with what the tags around it say.
struct StyledCharacter {
    char32_t character = 0;
    bool isTag = false;                                       // part of a tag: not seen
    bool bold = false, italic = false;
    float size = 0;                                           // 0: that of the label
    std::optional<Colour8> colour;
};

/// Reads `<color=#rrggbb>`, `<size=40>`, `<b>` and `<i>`. What is unknown, not closed or wrongly nested stays as text.
std::vector<StyledCharacter> ReadTags(std::string_view text);

} // namespace engine

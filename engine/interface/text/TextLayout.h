#pragma once
#include "engine/interface/text/TextStyle.h"
#include "engine/values/Vectors.h"

namespace engine {

class FontFace;

/// A text with the glyph of each of its characters, ready to be broken into lines. Lengths are in units.
class ShapedText {
public:
    ShapedText(std::string_view text, const TextStyle& style);

    struct Glyph {
        FontFace* face = nullptr;                             // null: nothing to see
        uint32_t index = 0;
        float advance = 0;
        Vector2 offset{0};
        float size = 0;
        bool sheared = false;
        std::optional<Colour8> colour;
        char32_t character = 0;
        bool isTag = false;
        bool canBreakBefore = false;

        bool isBreak() const { return character == U'\n' && !isTag; }
        bool isBlank() const { return isTag || character == U' ' || character == U'\u3000'; }
    };
    std::vector<Glyph> glyphs;                                // one for each character
    float lineHeight = 0;
    float footBelowMiddle = 0;
    const TextStyle style;

private:
    void Shape(size_t first, size_t end);
    void ShapeBreaks();
    void LevelDigits();
    void RaiseDots();
};

/// The lines of a text.
class TextLayout {
public:
    /// Breaks at `width` if it is above 0. `scale` shrinks the letters.
    TextLayout(const ShapedText& text, float width, float scale = 1);

    struct Line {
        size_t first, end;                                    // characters
        float width;                                          // without blanks at its end
    };
    std::vector<Line> lines;
    float width = 0;                                          // of the longest line
    float lineHeight = 0;
    float scale = 1;
    float height() const { return lineHeight * float(lines.size()); }
};

} // namespace engine

/*
 * Shapes a text with HarfBuzz and breaks it into lines. Characters, tags included, keep one glyph
 * each, so an index means the same in the text, the glyphs and the lines. Shaping goes by runs of
 * one face and size; afterwards breaks are marked and digits and dots adjusted. A layout only
 * reads the finished glyphs, so one shaped text can be laid out at many widths and scales.
 */
#include "engine/interface/text/TextLayout.h"
#include "engine/interface/text/Fonts.h"
#include "engine/interface/text/LineBreaks.h"
#include <hb.h>

namespace engine {

ShapedText::ShapedText(std::string_view text, const TextStyle& given) : style(given) {
    Fonts& fonts = TheFonts();
    FontFace& main = fonts.Find(style.font, style.weight);
    lineHeight = main.lineHeight() * style.size * style.lineSpacing;
    footBelowMiddle = main.footBelowMiddle() * style.size;
    for (const StyledCharacter& character : ReadTags(text)) {
        Glyph& glyph = glyphs.emplace_back();
        glyph.character = character.character;
        glyph.isTag = character.isTag;
        // Tags and control characters, line breaks among them, keep a null face and no advance:
        // they show nothing and take no room.
        if (character.isTag || character.character < U' ') continue;
        // At least 200 heavier and never below 700: 400 becomes 700, and 600 becomes 800.
        FontFace& wanted = character.bold ? fonts.Find(style.font, std::max(style.weight + 200, 700)) : main;
        glyph.face = &fonts.FaceFor(character.character, wanted);
        glyph.size = character.size > 0 ? character.size : style.size;
        glyph.sheared = style.sheared || character.italic;
        glyph.colour = character.colour;
    }
    // HarfBuzz shapes with one font at a time, so a run ends where face or size changes. Tags have
    // no face and therefore end a run too, while a mere change of colour or shear does not.
    for (size_t first = 0; first < glyphs.size();) {
        size_t end = first + 1;
        while (end < glyphs.size() && glyphs[end].face == glyphs[first].face && glyphs[end].size == glyphs[first].size) ++end;
        if (glyphs[first].face) Shape(first, end);
        first = end;
    }
    ShapeBreaks();
    // Needs the advances that shaping has set.
    if (style.evenDigits) LevelDigits();
    RaiseDots();
}

/// One face and size. A character that melts into the one before it gets no glyph of its own.
void ShapedText::Shape(size_t first, size_t end) {
    hb_font_t* shaper = glyphs[first].face->shaper();
    if (!shaper) return;
    hb_buffer_t* buffer = hb_buffer_create();
    // The index is handed over as the cluster, by which the results find their way back to their
    // characters.
    for (size_t i = first; i < end; ++i) hb_buffer_add(buffer, glyphs[i].character, unsigned(i));
    hb_buffer_set_content_type(buffer, HB_BUFFER_CONTENT_TYPE_UNICODE);
    hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
    hb_buffer_set_language(buffer, hb_language_from_string("ja", -1));
    hb_buffer_guess_segment_properties(buffer);
    // A ligature would merge several characters into one glyph, while each should keep its own.
    const hb_feature_t noLigatures = {HB_TAG('l', 'i', 'g', 'a'), 0, HB_FEATURE_GLOBAL_START, HB_FEATURE_GLOBAL_END};
    hb_shape(shaper, buffer, &noLigatures, 1);

    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
    const float unit = glyphs[first].size / float(FontFace::ShaperUnits);
    for (size_t i = first; i < end; ++i) glyphs[i].index = 0;
    std::vector<char> isSet(end - first);
    for (unsigned i = 0; i < count; ++i) {
        Glyph& glyph = glyphs[infos[i].cluster];
        // Where one character yields several glyphs, only the first is kept.
        if (std::exchange(isSet[infos[i].cluster - first], true)) continue;
        glyph.index = infos[i].codepoint;
        glyph.advance = float(places[i].x_advance) * unit;
        glyph.offset = Vector2(places[i].x_offset, places[i].y_offset) * unit;
    }
    // Characters merged into another one and blanks lose their face, but a blank keeps its advance
    // and still moves the pen.
    for (size_t i = first; i < end; ++i)
        if (!isSet[i - first] || glyphs[i].isBlank()) glyphs[i].face = nullptr;
    hb_buffer_destroy(buffer);
}

void ShapedText::ShapeBreaks() {
    // Tags are left out so that the rules see the text as it is read; a tag within a word neither
    // makes nor hides a break. The second loop skips the same glyphs, which keeps next in step.
    std::u32string seen;
    for (const Glyph& glyph : glyphs)
        if (!glyph.isTag) seen.push_back(glyph.character);
    const std::vector<char> canBreak = FindLineBreaks(seen, style.phrases);
    size_t next = 0;
    for (Glyph& glyph : glyphs)
        if (!glyph.isTag) glyph.canBreakBefore = canBreak[next++];
}

/// As a fraction of the letter size.
static float WidthOf(FontFace& face, char32_t character) {
    uint32_t index = 0;
    if (!face.shaper() || !hb_font_get_nominal_glyph(face.shaper(), character, &index)) return 0;
    return float(hb_font_get_glyph_h_advance(face.shaper(), index)) / float(FontFace::ShaperUnits);
}

/// Centres every digit in a room between a zero and the widest one, which may come close to its neighbours.
void ShapedText::LevelDigits() {
    FontFace& face = TheFonts().Find(style.font, style.weight);
    float widest = 0;
    for (const char32_t digit : std::u32string_view(U"0123456789")) widest = std::max(widest, WidthOf(face, digit));
    // With a zero of 0.5 and a widest digit of 0.6 the room is 0.55. At size 20 that is 11, so a
    // digit 6 wide moves right by 2.5 and one 12 wide moves left by 0.5. Widths come from the
    // label's own weight, so bold digits get the same room.
    const float room = (WidthOf(face, U'0') + widest) / 2;
    for (Glyph& glyph : glyphs) {
        if (!glyph.face || glyph.character < U'0' || glyph.character > U'9') continue;
        glyph.offset.x += (room * glyph.size - glyph.advance) / 2;
        glyph.advance = room * glyph.size;
    }
}

/// Dots of silence stand at half height in Japanese, on the foot of the line behind Latin letters.
void ShapedText::RaiseDots() {
    static constexpr float middleAboveFoot = 0.315f;          // of the dots, as a fraction of the letter size
    // Dots at the very beginning count as following Japanese. Dots do not replace the remembered
    // character, so a row of them stands at one height.
    char32_t before = U'。';
    for (Glyph& glyph : glyphs) {
        if (glyph.isTag) continue;
        if (glyph.character != U'…') before = glyph.character;
        else if (before >= 0x80) glyph.offset.y += middleAboveFoot * glyph.size;
    }
}

// ------------------------------------------------------------------------------------------------------------- lines

using Glyphs = decltype(ShapedText::glyphs);
using Line = TextLayout::Line;

static Line LineOf(const Glyphs& glyphs, size_t first, size_t end, float scale) {
    float length = 0, seen = 0;
    for (size_t i = first; i < end; ++i) {
        length += glyphs[i].advance * scale;
        // Blanks within a line count as soon as something visible follows them; those at the end
        // do not.
        if (!glyphs[i].isBlank() && !glyphs[i].isBreak()) seen = length;
    }
    return {first, end, seen};
}

/// `endsSentences`: a line that is mostly full ends with a sentence rather than with the beginning of the next one.
static std::vector<Line> BreakLines(const Glyphs& glyphs, float room, float scale, bool endsSentences) {
    static constexpr float tolerance = 0.01f, mostlyFull = 0.66f;
    static constexpr std::u32string_view marks = U"。、！？";
    // A place where the line could end, with the length of the line up to there.
    struct Chance {
        size_t place = 0;
        float length = 0;
    };
    std::vector<Line> lines;
    size_t first = 0;                                         // of the present line
    Chance last, sentence;                                    // to break it
    float length = 0;
    for (size_t i = 0; i < glyphs.size(); ++i) {
        const auto& glyph = glyphs[i];
        if (glyph.canBreakBefore && i > first) {
            last = {i, length};
            // In a room of 100, a sentence that ends at 70 is remembered and one that ends at 50
            // is not, as it would leave the line too empty.
            if (endsSentences && length > room * mostlyFull && marks.find(glyphs[i - 1].character) != marks.npos) sentence = last;
        }
        const float advance = glyph.advance * scale;
        // Repeats because what is left after an early break may still be too long. Blanks may hang
        // over the edge, and a line must have some length before it is broken, so a letter wider
        // than the room still gets a place.
        while (room > 0 && length + advance > room + tolerance && !glyph.isBlank() && i > first && length > 0) {
            // Chances at or before the start of the line are used up, which is why they need no
            // reset.
            const Chance chance = sentence.place > first ? sentence : last.place > first ? last : Chance{i, length};
            lines.push_back(LineOf(glyphs, first, chance.place, scale));         // a word longer than a line breaks anywhere
            // Lengths now count from the new start: with 95 so far and a break at 80, 15 remain.
            // The last chance can lie behind a chosen sentence end and is moved likewise.
            length -= chance.length;
            last.length -= chance.length;
            first = chance.place;
        }
        length += advance;
        // The line break belongs to the line that it ends. A text that ends with one gets an empty
        // last line, and an empty text has one line.
        if (glyph.isBreak()) {
            lines.push_back(LineOf(glyphs, first, i + 1, scale));
            first = i + 1;
            length = 0;
        }
    }
    lines.push_back(LineOf(glyphs, first, glyphs.size(), scale));
    return lines;
}

/// One or two letters are no line: a phrase more comes down to them.
static void FillLastLine(const Glyphs& glyphs, std::vector<Line>& lines, float room, float scale) {
    // Needs at least two lines, which the caller has checked.
    Line &before = lines[lines.size() - 2], &last = lines.back();
    const auto isSeen = [](const auto& glyph) { return glyph.face != nullptr; };
    // A break written in the text is respected, and three visible letters are enough for a line.
    if (glyphs[before.end - 1].isBreak() || std::count_if(glyphs.begin() + ptrdiff_t(last.first), glyphs.end(), isSeen) > 2) return;
    size_t place = before.end - 1;
    while (place > before.first && !glyphs[place].canBreakBefore) --place;
    const Line filled = LineOf(glyphs, place, last.end, scale);
    if (place == before.first || filled.width > room) return;
    before = LineOf(glyphs, before.first, place, scale);
    last = filled;
}

TextLayout::TextLayout(const ShapedText& text, float room, float scale) : lineHeight(text.lineHeight * scale), scale(scale) {
    lines = BreakLines(text.glyphs, room, scale, false);
    if (text.style.phrases && lines.size() > 1) {
        auto calmer = BreakLines(text.glyphs, room, scale, true);
        // Ending lines with sentences must not cost another line; otherwise the plain breaks stay.
        if (calmer.size() == lines.size()) lines = std::move(calmer);
        FillLastLine(text.glyphs, lines, room, scale);
    }
    // Taken last, since the steps for phrases change the widths.
    for (const Line& line : lines) width = std::max(width, line.width);
}

} // namespace engine

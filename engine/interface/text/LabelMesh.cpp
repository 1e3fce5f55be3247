/*
 * Turns the lines of a label into quads of six vertices, one quad for each character. A pen is set
 * at the start of a line and moves on by the advances, while the letters come from the shared
 * atlas at their size in pixels. The helpers read m_Shaped and m_Lines directly, so both must have
 * been worked out before, which BuildMesh does first. A changed pixel scale or atlas age calls for
 * a new mesh.
 */
#include "engine/interface/text/Fonts.h"
#include "engine/interface/text/Label.h"

namespace engine {

Ref<Texture> Label::texture() const { return TheFonts().glyphs().page(); }

bool Label::NeedsMeshFor(float pixels) const {
    return std::abs(pixels - pixelsPerUnit()) > 0.001f * pixels || m_AtlasAge != TheFonts().glyphs().age();
}

void Label::BuildMesh(std::vector<CanvasVertex>& vertices) {
    m_AtlasAge = TheFonts().glyphs().age();                   // a letter of this text may empty the page: then it is built again
    const ShapedText& text = Shaped();
    const TextLayout& lines = Lines();
    const Rect room = area().rect();
    const Vector2 fraction = FractionOf(m_Align);
    // A fraction of 1 puts the block at the top and 0 at the bottom: with 100 of room, 60 of lines
    // and 0.5, it starts 20 below the top.
    const float top = room.top() - (room.height - lines.height()) * (1 - fraction.y);
    const float foot = text.footBelowMiddle * lines.scale, blockMiddle = top - lines.height() / 2;
    vertices.reserve(text.glyphs.size() * 6);
    for (size_t i = 0; i < lines.lines.size(); ++i) {
        const TextLayout::Line& line = lines.lines[i];
        const float middle = top - (float(i) + 0.5f) * lines.lineHeight;
        // A cut line fills the whole room, so alignment does not shift it.
        const bool isCut = m_Fit > 0 && !m_Wrap && line.width > room.width + 0.01f;
        Vector2 pen(room.x + (room.width - (isCut ? room.width : line.width)) * fraction.x, middle - foot);
        // Sheared letters lean about their own foot. This shift puts all lines on one slant
        // through the middle of the block: a foot 20 above it moves right by about 4.25.
        if (m_Style.sheared) pen.x += leanOfLetters * (middle - blockMiddle - foot);
        if (isCut) AddCutLine(line, pen, room.width, vertices);
        else AddLine(line, pen, vertices);
    }
}

void Label::AddLine(const TextLayout::Line& line, Vector2 pen, std::vector<CanvasVertex>& vertices) const {
    for (size_t i = line.first; i < line.end; ++i) {
        const ShapedText::Glyph& glyph = m_Shaped->glyphs[i];
        AddGlyph(glyph, pen, vertices);
        pen.x += glyph.advance * m_Lines->scale;
    }
}

/// Ends in … where the room ends.
void Label::AddCutLine(const TextLayout::Line& line, Vector2 pen, float room, std::vector<CanvasVertex>& vertices) const {
    const ShapedText ellipsis("…", m_Style);
    const ShapedText::Glyph& dots = ellipsis.glyphs.front();
    // The last pen position from which the dots still fit. With 100 of room and dots 10 wide it is
    // 90: a letter from 85 to 97 gives way to dots that end at 95.
    const float end = pen.x + room - dots.advance * m_Lines->scale;
    bool isOver = false;
    for (size_t i = line.first; i < line.end; ++i) {
        const ShapedText::Glyph& glyph = m_Shaped->glyphs[i];
        const float advance = glyph.advance * m_Lines->scale;
        const bool endsHere = !isOver && pen.x + advance > end;
        // Characters behind the dots still get empty quads, so that quad k remains character k.
        AddGlyph(isOver ? ShapedText::Glyph() : endsHere ? dots : glyph, pen, vertices);
        isOver |= endsHere;
        pen.x += advance;
    }
}

/// Letters are drawn for the pixels on which they lie, so their corners are whole pixels.
void Label::AddGlyph(const ShapedText::Glyph& glyph, Vector2 pen, std::vector<CanvasVertex>& vertices) const {
    const float pixels = pixelsPerUnit();
    GlyphAtlas::Glyph drawn;
    if (glyph.face) {
        const int size = std::max(1, int(std::lround(glyph.size * m_Lines->scale * pixels)));
        drawn = TheFonts().glyphs().Get(*glyph.face, glyph.index, size, glyph.sheared);
    }
    if (drawn.size.x <= 0) {
        vertices.insert(vertices.end(), 6, CanvasVertex{Vector3(pen, 0), colour(), {}, {}});
        return;
    }
    // The pen is rounded to a whole pixel and the corner is whole already. At 2 pixels per unit,
    // 10.3 becomes pixel 21, which is 10.5 units.
    const Vector2 corner = (glm::floor((pen + glyph.offset * m_Lines->scale) * pixels + 0.5f) + drawn.corner) / pixels;
    const Vector2 size = drawn.size / pixels;
    Colour8 tint = colour();
    // A tag replaces the colour, but its alpha is multiplied by the label's, so coloured words
    // fade with the rest: 128 and 128 give 64.
    if (glyph.colour) tint = {glyph.colour->r, glyph.colour->g, glyph.colour->b, uint8_t(int(glyph.colour->a) * tint.a / 255)};
    AddQuad(vertices, {corner.x, corner.y, size.x, size.y}, drawn.uv, tint);
}

} // namespace engine

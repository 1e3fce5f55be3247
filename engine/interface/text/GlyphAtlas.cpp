/*
 * Draws letters with FreeType and packs them row by row on one shared coverage texture. A lookup
 * that misses renders the glyph, reserves a place, copies the pixels there and remembers the
 * result. When the page has no room left, a new one takes its place, the remembered glyphs are
 * dropped and the age goes up, which tells holders of old coordinates that these no longer hold.
 */
#include "engine/interface/text/GlyphAtlas.h"
#include "engine/interface/text/FontFace.h"
#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

namespace engine {

static constexpr int PageSize = 2048;

size_t GlyphAtlas::KeyHash::operator()(const Key& key) const {
    size_t hash = std::hash<const void*>()(key.face);
    for (const size_t part : {size_t(key.glyph), size_t(key.pixels), size_t(key.sheared)}) hash = hash * 1000003 + part;
    return hash;
}

const GlyphAtlas::Glyph& GlyphAtlas::Get(FontFace& face, uint32_t glyph, int pixels, bool sheared) {
    const Key key{&face, glyph, pixels, sheared};
    const auto found = m_Glyphs.find(key);
    if (found != m_Glyphs.end()) return found->second;
    const Glyph drawn = Draw(key, face);                      // may empty the page first
    // Blanks and failures are stored too, as empty glyphs, so they are not tried again until the
    // page is replaced.
    return m_Glyphs[key] = drawn;
}

GlyphAtlas::Glyph GlyphAtlas::Draw(const Key& key, FontFace& face) {
    FT_Face outlines = face.outlines();
    if (!outlines || FT_Set_Pixel_Sizes(outlines, 0, FT_UInt(key.pixels)) != 0) return {};
    if (FT_Load_Glyph(outlines, key.glyph, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) != 0) return {};
    FT_GlyphSlot slot = outlines->glyph;
    if (key.sheared) {
        // In 16.16 numbers 0x10000 is 1 and the lean is 13930. Points move right in proportion to
        // their height, so the base line stays. Leaning widens the outline and so comes before
        // measuring.
        FT_Matrix lean = {0x10000, FT_Fixed(leanOfLetters * 0x10000), 0, 0x10000};
        FT_Outline_Transform(&slot->outline, &lean);
    }
    FT_BBox box;                                              // a letter larger than the page is not drawn: that would take seconds
    FT_Outline_Get_CBox(&slot->outline, &box);
    if ((box.xMax - box.xMin) / 64 > PageSize - 2 || (box.yMax - box.yMin) / 64 > PageSize - 2) return {};
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL) != 0) return {};
    const FT_Bitmap& bitmap = slot->bitmap;
    const int width = int(bitmap.width), height = int(bitmap.rows);
    if (width == 0 || height == 0 || width > PageSize - 2 || height > PageSize - 2) return {};

    const Vector2 place = Reserve(width, height);
    std::vector<uint8_t> rows;
    for (int row = height; row-- > 0;) {                      // the page has its lowest row first
        const uint8_t* start = bitmap.buffer + row * bitmap.pitch;
        rows.insert(rows.end(), start, start + width);
    }
    m_Page->Update(int(place.x), int(place.y), width, height, rows);
    const Vector2 size(width, height), uv = place / m_Page->size(), uvSize = size / m_Page->size();
    // bitmap_top counts upwards from the pen: 10 with a height of 13 puts the lower edge 3 pixels
    // below it.
    return {{float(slot->bitmap_left), float(slot->bitmap_top - height)}, size, {uv.x, uv.y, uvSize.x, uvSize.y}};
}

Vector2 GlyphAtlas::Reserve(int width, int height) {
    // From 2000, a letter 47 pixels wide still fits with its border; one of 48 opens the next row.
    if (m_RowX + width + 1 > PageSize) {
        m_RowX = 0;
        m_RowY += m_RowHeight;
        m_RowHeight = 0;
    }
    if (!m_Page || m_RowY + height + 1 > m_Page->height()) {
        const int rows = !m_Page && height + 2 <= PageSize / 2 ? PageSize / 2 : PageSize;      // half a page is often enough
        if (m_Page) Destroy(m_Page);
        m_Page = NewAsset<Texture>(PageSize, rows, Texture::Format::Coverage);
        m_Page->name = "letters";
        m_Page->mips = false;
        m_Glyphs.clear();
        m_RowX = m_RowY = m_RowHeight = 0;
        // The first page counts as well, so the age is 1 once a letter has a place.
        ++m_Age;
    }
    const Vector2 place(m_RowX + 1, m_RowY + 1);
    m_RowX += width + 1;
    m_RowHeight = std::max(m_RowHeight, height + 1);
    return place;
}

} // namespace engine

#pragma once
#include "engine/picture/device/Texture.h"
#include "engine/values/Rect.h"
#include <unordered_map>

namespace engine {

class FontFace;

inline constexpr float leanOfLetters = 0.2125566f;            // of sheared ones: the tangent of 12 degrees

/// All letters on the screen, of every font and size, drawn once at the size in which they are seen and kept on one page, so
/// that labels are drawn together.
class GlyphAtlas {
public:
    GlyphAtlas() = default;
    ~GlyphAtlas() { Destroy(m_Page); }
    GlyphAtlas(const GlyphAtlas&) = delete;

    struct Glyph {
        Vector2 corner{0}, size{0};                           // in pixels: lower left corner seen from the pen; empty for blanks
        Rect uv;
    };
    /// `pixels` is the letter size. The result is valid until the next call.
    const Glyph& Get(FontFace& face, uint32_t glyph, int pixels, bool sheared);

    /// The page is made with its first letter.
    const Ref<Texture>& page() const { return m_Page; }
    /// Counts how often a full page was emptied: meshes made before must be built again.
    uint32_t age() const { return m_Age; }

private:
    struct Key {
        const FontFace* face;
        uint32_t glyph;
        int pixels;
        bool sheared;
        bool operator==(const Key&) const = default;
    };
    struct KeyHash {
        size_t operator()(const Key& key) const;
    };
    Glyph Draw(const Key& key, FontFace& face);
    /// A free place with a border of one pixel; empties the page when there is none.
    Vector2 Reserve(int width, int height);

    Ref<Texture> m_Page;
    std::unordered_map<Key, Glyph, KeyHash> m_Glyphs;
    int m_RowX = 0, m_RowY = 0, m_RowHeight = 0;
    uint32_t m_Age = 0;
};

} // namespace engine

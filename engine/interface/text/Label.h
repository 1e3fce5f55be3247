#pragma once
#include "engine/interface/canvas/Alignment.h"
#include "engine/interface/canvas/Graphic.h"
#include "engine/interface/layout/LayoutElement.h"
#include "engine/interface/text/TextLayout.h"

namespace engine {

/// Shows text. Character k of it is quad k of the mesh; blanks, line breaks and tags have empty quads.
///
/// Tags: `<color=#rrggbb>`, `<size=40>`, `<b>`, `<i>`, each closed by `</…>`. What is no such tag, or not closed, is shown.
class Label : public Graphic, public LayoutElement {
public:
    const std::string& text() const;
    void text(std::string value);
    /// "Class.slot" in the game's table of words; writing the text ends it.
    const std::string& word() const { return m_Word; }
    void word(std::string key);
    /// The game's words: gives the text for a key.
    static std::function<std::string(const std::string& key)>& words();

    float size() const { return m_Style.size; }               // of a full-width letter, in units
    void size(float value);
    /// Breaks lines at the rectangle's width.
    void wrap(bool value);
    void align(Alignment value);

    /// What the text needs, whether or not it is shown; all lines are as high as the font asks, also empty ones. 0 while disabled.
    float preferredWidth() const;                             // without wrapping
    float preferredHeight() const;                            // wrapped at the present width
    /// Below 1 where the text has shrunk to fit.
    float shownScale() const { return Lines().scale; }

    LayoutWish LayoutWishes(int axis) override;

    Ref<Texture> texture() const override;
    void BuildMesh(std::vector<CanvasVertex>& vertices) override;
    bool snapsToPixels() const override { return true; }
    void fields(Fields& f) override;
    void OnAnimationApplied() override;
    void OnResized(bool width, bool height) override;

protected:
    bool NeedsMeshFor(float pixels) const override;

private:
    void Changed();
    const ShapedText& Shaped() const;
    const TextLayout& Lines() const;
    bool Fits(const TextLayout& lines, Vector2 room) const;
    void AddLine(const TextLayout::Line& line, Vector2 pen, std::vector<CanvasVertex>& vertices) const;
    void AddCutLine(const TextLayout::Line& line, Vector2 pen, float room, std::vector<CanvasVertex>& vertices) const;
    void AddGlyph(const ShapedText::Glyph& glyph, Vector2 pen, std::vector<CanvasVertex>& vertices) const;

    mutable std::string m_Text, m_WordShown;                  // the word for which the text was looked up
    std::string m_Word;
    TextStyle m_Style;
    bool m_Wrap = false;
    Alignment m_Align = Alignment::Left;
    /// The smallest size to which the text may shrink so that it fits into its rectangle; 0: it never does. A single line that is
    /// still too long ends in ….
    float m_Fit = 0;
    // Worked out when asked for.
    mutable std::unique_ptr<ShapedText> m_Shaped;
    mutable std::optional<TextLayout> m_Lines;                // in the present rectangle
    mutable float m_PreferredWidth = -1;
    uint32_t m_AtlasAge = 0;                                  // of the letters in the mesh
};

} // namespace engine

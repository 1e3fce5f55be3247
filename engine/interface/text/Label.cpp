/*
 * Holds a label's text and style and works out its shape and lines only when they are asked for.
 * Changes to the text or its size drop all cached results and mark mesh and layout; a new
 * rectangle drops only the lines. Reading goes the other way: lines need the shaped text, which
 * needs the text, which may first have to be looked up by its word.
 */
#include "engine/interface/text/Label.h"
#include "engine/core/Fields.h"
#include "engine/interface/layout/LayoutQueue.h"
#include "engine/interface/text/Fonts.h"

namespace engine {

void Label::fields(Fields& f) {
    Graphic::fields(f);
    f("text", m_Text)("word", m_Word);
    f("font", m_Style.font)("weight", m_Style.weight)("size", m_Style.size)("sheared", m_Style.sheared);
    f("evenDigits", m_Style.evenDigits)("phrases", m_Style.phrases)("lineSpacing", m_Style.lineSpacing);
    f("wrap", m_Wrap)("align", m_Align)("fit", m_Fit);
}

// --------------------------------------------------------------------------------------------------------------- text

std::function<std::string(const std::string& key)>& Label::words() {
    static std::function<std::string(const std::string& key)> words;
    return words;
}

const std::string& Label::text() const {
    // The word is looked up once and the result kept in m_Text. Clearing m_WordShown forces a new
    // lookup. Without a table the key itself is shown.
    if (!m_Word.empty() && m_WordShown != m_Word) {
        m_WordShown = m_Word;
        m_Text = words() ? words()(m_Word) : m_Word;
    }
    return m_Text;
}

void Label::text(std::string value) {
    // While a word is set, even an equal text goes on, because writing a text has to end the word.
    if (m_Word.empty() && value == m_Text) return;
    m_Word.clear();
    m_WordShown.clear();
    m_Text = std::move(value);
    Changed();
}

void Label::word(std::string key) {
    if (key == m_Word) return;
    m_Word = std::move(key);
    m_WordShown.clear();
    Changed();
}

void Label::size(float value) {
    if (value == m_Style.size) return;
    m_Style.size = value;
    Changed();
}
void Label::wrap(bool value) {
    m_Wrap = value;
    Changed();
}
void Label::align(Alignment value) {
    // Alignment moves finished lines but changes neither their breaks nor the wished size, so the
    // caches stay.
    m_Align = value;
    MarkMesh();
}

void Label::Changed() {
    m_Shaped.reset();
    m_Lines.reset();
    // Negative means not yet known; 0 is a valid width, that of an empty text.
    m_PreferredWidth = -1;
    MarkMesh();
    MarkLayout();
}

void Label::OnAnimationApplied() {
    if (watch().HasChanged(*this)) Changed();
}

void Label::OnResized(bool width, bool height) {
    Graphic::OnResized(width, height);
    m_Lines.reset();
    // A new width can change the number of wrapped lines and with it the preferred height.
    if (m_Wrap && width) LayoutQueue::Mark(area(), LayoutQueue::Heights);
}

// -------------------------------------------------------------------------------------------------------------- sizes

const ShapedText& Label::Shaped() const {
    if (!m_Shaped) m_Shaped = std::make_unique<ShapedText>(text(), m_Style);
    return *m_Shaped;
}

float Label::preferredWidth() const {
    if (!enabled()) return 0;
    if (m_PreferredWidth < 0) m_PreferredWidth = TextLayout(Shaped(), 0).width;
    return m_PreferredWidth;
}

float Label::preferredHeight() const {
    if (!enabled()) return 0;
    // Measured at full scale, not with the shrunk lines, so the wish does not depend on m_Fit.
    return TextLayout(Shaped(), m_Wrap ? area().width() : 0).height();
}

LayoutWish Label::LayoutWishes(int axis) { return {-1, axis == 0 ? preferredWidth() : preferredHeight(), -1}; }

const TextLayout& Label::Lines() const {
    const Vector2 room = area().size();                       // first: a layout that is due may resize it, which drops the lines
    if (m_Lines) return *m_Lines;
    const float width = m_Wrap ? room.x : 0;
    m_Lines.emplace(Shaped(), width);
    if (m_Fit <= 0 || m_Fit >= m_Style.size || Fits(*m_Lines, room)) return *m_Lines;
    // Halves the range, taking it that whatever is smaller than a fitting size fits too. From 10
    // to 40, if 29 is the largest that fits, it tries 25, 32, 28, 30 and 29 and ends with a scale
    // of 0.725. The smallest size is taken untested, so the result may still be too large.
    int smallest = int(m_Fit), largest = int(m_Style.size);   // what is known to be chosen, what is known not to fit
    while (largest - smallest > 1) {
        const int middle = (smallest + largest) / 2;
        (Fits(TextLayout(Shaped(), width, float(middle) / m_Style.size), room) ? smallest : largest) = middle;
    }
    return m_Lines.emplace(Shaped(), width, float(smallest) / m_Style.size);
}

/// The space above the first and below the last line may reach beyond the rectangle.
bool Label::Fits(const TextLayout& lines, Vector2 room) const {
    // Two lines of height 30 with letters of size 20 need 60 - 30 + 20 = 50.
    const float height = lines.height() - lines.lineHeight + m_Style.size * lines.scale;
    return lines.width <= room.x + 0.01f && height <= room.y + 0.01f;
}

} // namespace engine

/*
 * Turns the driver's repeating value into a steadily growing way and shifts the label by it,
 * wrapped at one text with its separator. Text written by others is noticed by comparison and laid
 * out anew.
 */
#include "game/ui/widgets/scrolling/TextScrollAnimation.h"
#include "engine/interface/text/Label.h"
#include "game/words/CommonWords.h"
#include <cmath>

namespace game {

/// The label holds a long text twice, so that the second one comes in while the first goes.
void TextScrollAnimation::LayOut() {
    m_Plain = m_Text->text();
    contentWidth = 0;
    loopCount = 0;
    if (m_Text->preferredWidth() > (m_Viewport ? m_Viewport->width() : AreaOf(object()).width())) {
        const std::string& separator = CommonWord.ETC.autoScrollSeparator;
        const std::string once = m_Plain + (separator.empty() ? "    " : separator);
        const float single = m_Text->preferredWidth();
        m_Text->text(once + m_Plain);
        // One copy of 800 and a doubled text of 1640 give 840, the shift at which the second copy
        // stands where the first began.
        contentWidth = m_Text->preferredWidth() - single;
    }
    m_Shown = m_Text->text();
}

void TextScrollAnimation::Restore() {
    // A text that someone else has written since is left as it is.
    if (m_Text && contentWidth > 0 && m_Text->text() == m_Shown) m_Text->text(m_Plain);
    m_Shown.clear();
    contentWidth = 0;
}

void TextScrollAnimation::UpdateAnimation(float value) {
    if (!m_Text) return;
    if (m_Text->text() != m_Shown) LayOut();
    // A falling value means a new round: 0.98 to 0.02 goes on as 1.02.
    if (prePos > value) ++loopCount;
    prePos = value;
    Area& area = AreaOf(m_Text->object());
    const float way = (float(loopCount) + value) * BasedSpeed * m_OverrideSpeed;
    area.anchoredPosition({contentWidth > 0 ? -std::fmod(way, contentWidth) : 0, area.anchoredPosition().y});
}

void TextScrollAnimation::OnDisabled() {
    Restore();
    AnimationGUIReceiver::OnDisabled();
}

void TextScrollAnimation::fields(Fields& f) {
    AnimationGUIReceiver::fields(f);
    f("m_Text", m_Text)("m_Viewport", m_Viewport)("m_OverrideSpeed", m_OverrideSpeed);
}

} // namespace game

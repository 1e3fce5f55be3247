/*
 * Follows the toggle that is on in its group by easing its left and right ends from where they
 * were to the tab's ends, then rests until another is chosen.
 */
#include "game/ui/widgets/scrolling/SlidingMark.h"
#include "engine/core/Clock.h"
#include "engine/values/Easing.h"
#include "engine/values/Numbers.h"

namespace game {

Vector2 SlidingMark::EndsOn(const Area& tab) const {
    constexpr float beyond = 80;
    const float room = tab.parentArea()->width();
    const float left = tab.object().position().x + tab.rect().x - tab.parentArea()->rect().x, right = left + tab.width();
    // An end within 1 unit of the row's edge counts as touching it.
    return {left < 1 ? -beyond : left - overhang.x, right > room - 1 ? room + beyond : right + overhang.y};
}

void SlidingMark::OnLateUpdate() {
    const auto chosen = group ? group->on() : nullptr;
    if (!chosen || (chosen == m_Chosen && m_Rests)) return;
    Area& area = AreaOf(object());
    // Worked out anew each frame of the slide, so a tab that still moves is met.
    const Vector2 to = EndsOn(AreaOf(chosen->object()));
    if (chosen != m_Chosen) {
        // A change in mid-slide goes on from the present ends; the first choice starts at its goal
        // and does not slide.
        m_From = m_Chosen ? Vector2(area.offsetMin().x, area.offsetMin().x + area.width()) : to;
        m_Chosen = chosen;
        m_Passed = 0;
    }
    m_Passed += Time().realFrame();
    m_Rests = m_Passed >= seconds;
    const Vector2 ends = m_From + (to - m_From) * Ease(Easing::OutCubic, Clamp01(m_Passed / seconds));
    area.width(ends.y - ends.x);
    area.anchoredPosition({ends.x, area.anchoredPosition().y});
}

void SlidingMark::fields(Fields& f) {
    Component::fields(f);
    f("group", group)("overhang", overhang)("seconds", seconds);
}

} // namespace game

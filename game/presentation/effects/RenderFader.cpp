/*
 * Moves a time between 0 and the interval and writes the matching mix of both colours to the
 * material each frame. Enabling starts it over, delay included.
 */
#include "game/presentation/effects/RenderFader.h"
#include "engine/core/Clock.h"
#include "engine/picture/drawers/Drawer.h"

namespace game {

void RenderFader::OnEnabled() {
    const auto drawer = Get<Drawer>();
    if (!material && drawer) material = drawer->ownMaterial();
    // The last name found wins, so a material with both is faded by its tint colour.
    for (const NameId name : {NameId("_Color"), NameId("_TintColor")})
        if (material && material->Has(name)) m_PropetyName = name;
    m_Time = 0;
    m_Vector = 1;
    m_WaitDelay = delay;
}

void RenderFader::OnUpdate() {
    if (m_WaitDelay > 0) {
        m_WaitDelay -= Time().frame();
        return;
    }
    // A delay that ended at -0.01 puts the time 0.01 ahead.
    m_Time -= std::exchange(m_WaitDelay, 0.f);                // what the last frame waited too long
    if (m_Time >= interval) {
        if (style == Tweener::Style::Once) return;
        if (style == Tweener::Style::Loop) m_Time = 0;
        // Runs backwards until the time is down to 0, where the direction turns again.
        if (style == Tweener::Style::PingPong) m_Vector = -1;
    } else if (m_Time <= 0) {
        m_Vector = 1;
    }
    m_Time = std::clamp(m_Time + Time().frame() * m_Vector, 0.f, std::max(interval, 0.f));
    // An interval of 0 shows the end colour at once.
    if (material) material->Set(m_PropetyName, Lerp(from, to, interval > 0 ? m_Time / interval : 1));
}

void RenderFader::fields(Fields& f) {
    Component::fields(f);
    f("from", from)("to", to)("interval", interval)("delay", delay)("style", style)("material", material);
}

} // namespace game

#include "game/ui/widgets/motion/Scaler.h"
#include "engine/core/Clock.h"

namespace game {

void Scaler::fields(Fields& f) {
    Component::fields(f);
    f("from", from)("to", to)("interval", interval)("delay", delay)("style", style);
}

void Scaler::OnEnabled() {
    object().scale(from);
    m_Time = _value = 0;
    m_Vector = 1;
    m_WaitDelay = delay;
}

void Scaler::OnUpdate() {
    if (m_WaitDelay > 0) {
        m_WaitDelay -= Time().frame();
        return;
    }
    if (interval <= 0) {
        object().scale(to);
        return;
    }
    if (style == Tweener::Style::Loop) {
        if (m_Time >= interval) m_Time = 0;
    } else if (style == Tweener::Style::PingPong) {
        if (m_Time >= interval) m_Vector = -1;
        else if (m_Time <= 0) m_Vector = 1;
    } else if (m_Time >= interval) {
        return;
    }
    m_Time = std::clamp(m_Time + Time().frame() * m_Vector, 0.f, interval);
    _value = m_Time / interval;
    object().scale(Lerp(from, to, _value));
}

} // namespace game

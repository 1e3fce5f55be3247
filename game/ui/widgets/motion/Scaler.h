#pragma once
#include "game/foundation/Game.h"
#include "game/ui/widgets/motion/Tweener.h"

namespace game {

/// Grows its object from one scale to another, once, again and again, or to and fro.
class Scaler : public Component {
public:
    Vector3 from{0}, to{1};
    float interval = 1;                                       // seconds
    float delay = 0;                                          // before it begins
    Tweener::Style style = Tweener::Style::Once;

    float value() const { return _value; }                    // 0..1 of the way

    void OnEnabled() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    float _value = 0;
    float m_Time = 0, m_WaitDelay = 0;
    float m_Vector = 1;                                       // 1 forwards, -1 backwards
};

} // namespace game

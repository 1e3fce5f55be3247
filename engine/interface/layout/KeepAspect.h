/*
 * Enabling, applied animations and the setter all lead to one private step, which pushes ratio and
 * rule to the object's area.
 */
#pragma once
#include "engine/interface/canvas/Area.h"

namespace engine {

/// Keeps its rectangle's width ÷ height.
class KeepAspect final : public Component {
public:
    void ratio(float value);

    void fields(Fields& f) override;
    void OnEnabled() override { Apply(); }
    void OnDisabled() override;
    void OnAnimationApplied() override { Apply(); }

private:
    void Apply();
    float m_Ratio = 1;
    AspectRule m_Rule = AspectRule::HeightFromWidth;
};

} // namespace engine

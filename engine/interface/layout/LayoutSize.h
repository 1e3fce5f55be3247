#pragma once
#include "engine/interface/canvas/FieldWatch.h"
#include "engine/interface/layout/LayoutElement.h"
#include "engine/values/Vectors.h"

namespace engine {

/// Says how large its object is laid out, whatever its other components say. A number below 0 leaves it to them.
class LayoutSize final : public Component, public LayoutElement {
public:
    LayoutWish LayoutWishes(int axis) override { return {m_Least[axis], m_Preferred[axis], m_Flexible[axis]}; }
    int layoutPriority() const override { return 1; }
    bool ignoresLayout() const override { return m_IgnoreLayout; }

    void fields(Fields& f) override;
    void OnEnabled() override { Mark(); }
    void OnDisabled() override { Mark(); }
    void OnAnimationApplied() override;

private:
    void Mark();
    Vector2 m_Least{-1}, m_Preferred{-1}, m_Flexible{-1};
    bool m_IgnoreLayout = false;
    FieldWatch m_Watch;
};

} // namespace engine

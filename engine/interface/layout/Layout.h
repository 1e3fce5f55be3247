#pragma once
#include "engine/interface/canvas/Alignment.h"
#include "engine/interface/canvas/Area.h"
#include "engine/interface/canvas/FieldWatch.h"
#include "engine/interface/layout/LayoutElement.h"

namespace engine {

/// Places the active children of its object, except those that ignore it. Children that nobody lays out keep their anchors.
class Layout : public Component, public LayoutElement, public SizeWatcher {
public:
    void fields(Fields& f) override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnAnimationApplied() override;
    void OnChildrenChanged() override { Mark(); }
    void OnResized(bool width, bool height) override;
    LayoutWish LayoutWishes(int axis) override;

protected:
    /// What the children ask for along an axis, padding included.
    virtual LayoutWish Measure(int axis) = 0;
    virtual void Arrange(int axis) = 0;

    void Mark();
    const Area& area() const { return *Area::Of(object()); }
    /// The children it places, in order. Valid until the next call.
    const std::vector<Area*>& Children() const;
    float PaddingBefore(int axis) const { return m_Padding[axis]; }
    float PaddingOf(int axis) const { return m_Padding[axis] + m_Padding[axis + 2]; }
    /// 0 at the left or upper edge, 1 at the other.
    float AlignmentAlong(int axis) const;

private:
    friend class LayoutQueue;
    Vector4 m_Padding{0};                                     // left, top, right, bottom
    Alignment m_Align = Alignment::TopLeft;
    LayoutWish m_Wish[2];
    bool m_Stale[2] = {true, true};                           // the children's wishes may have changed
    bool m_Misplaced[2] = {true, true};                       // the children have to be placed again
    mutable std::vector<Area*> m_Children;
    FieldWatch m_Watch;
};

} // namespace engine

#pragma once
#include "engine/core/Component.h"

namespace engine {

class Area;

/// What an element asks of the layout around it, along one axis. Below 0: it doesn't say.
struct LayoutWish {
    float least = -1;
    float preferred = -1;
    float flexible = -1;                                      // its share of what is left over
};

/// A component with a say in how large its object is laid out. For each of the three numbers the highest priority wins, among
/// equals the larger number. What nobody says: the object's own size, which then neither shrinks nor grows.
class LayoutElement {
public:
    /// Axis 0 is asked first; when 1 is asked, the width is in place.
    virtual LayoutWish LayoutWishes(int axis) = 0;
    virtual int layoutPriority() const { return 0; }
    virtual bool ignoresLayout() const { return false; }

protected:
    ~LayoutElement() = default;
};

/// What all components of an object ask for together.
LayoutWish WishesOf(const Area& area, int axis);

/// The content of an area has changed its mind about its size: the layouts above run before the next read, at the latest in
/// this frame's layout phase.
void MarkLayout(const Area& area);

} // namespace engine

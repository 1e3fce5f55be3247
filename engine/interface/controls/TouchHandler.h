#pragma once
#include "engine/interface/canvas/Area.h"

namespace engine {

/// One finger on its way, in pixels of the window from the bottom left.
struct TouchEvent {
    int finger = 0;
    Vector2 position{0};
    Vector2 pressPosition{0};                                 // where it came down
    Vector2 moved{0};                                         // since the last event
    double time = 0, gameTime = 0;                            // as in `Touch`
    Ref<Camera> camera;                                       // of the canvas that was touched
};

/// A component that reacts to fingers. The next one upwards from what a finger hits gets the press, and then its release,
/// wherever that happens and whatever has opened above since.
class TouchHandler {
public:
    virtual void OnPress(const TouchEvent&) {}
    virtual void OnRelease(const TouchEvent&) {}
    /// Follows the release when the finger is still over the same handler, nothing took it over and it was no long tap.
    virtual void OnClick(const TouchEvent&) {}
    virtual void OnDragBegin(const TouchEvent&) {}
    virtual void OnDrag(const TouchEvent&) {}
    virtual void OnDragEnd(const TouchEvent&) {}

    virtual bool takesPresses() const { return true; }
    virtual bool takesDrags() const { return false; }
    /// A drag begins with the press instead of after some way.
    virtual bool dragsAtOnce() const { return false; }
    /// Also of a finger that came down while nothing could be touched, and is still there when it can.
    virtual bool takesLatePresses() const { return false; }
    /// False: it takes the finger, so that nothing beneath gets it, and does nothing.
    virtual bool reacts() const { return true; }

protected:
    ~TouchHandler() = default;
};

} // namespace engine

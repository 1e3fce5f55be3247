#pragma once
#include "engine/interface/controls/TouchHandler.h"
#include "game/foundation/Singleton.h"

namespace game {

/// Lies behind all buttons of a race and takes the finger that drives: a touch is the pedal, a drag is a swipe. Further fingers do
/// nothing. There is one in a scene; another one goes at once.
class UserActionReciever : public Component, public TouchHandler {
public:
    static Ref<UserActionReciever> instance() { return SingletonOf<UserActionReciever>(); }

    bool isTouching() const { return isPointerDown; }
    // Game time of the last touch and release.
    double userActionTime() const { return pressTime; }
    double userLastReleaseTime() const { return releaseTime; }
    /// Of the last step of a drag: 1 right or up, -1 left or down, 0 neither.
    int dragDirection() const { return dragDir; }
    int dragVirtical() const { return dragVir; }

    void OnPress(const TouchEvent& touch) override;
    void OnRelease(const TouchEvent& touch) override;
    void OnDrag(const TouchEvent& touch) override;
    bool takesDrags() const override { return true; }
    bool takesLatePresses() const override { return true; }   // a thumb is quicker than a message that closes

    void OnCreated() override;

private:
    static bool IsValidTouch(const TouchEvent& touch);
    void BeginStep(const TouchEvent& touch);

    bool isPointerDown = false;
    double pressTime = 0, releaseTime = 0;
    int dragDir = 0, dragVir = 0;
    Vector2 lastPosition{0};                                  // where the present step of the drag began
    double stepTime = 0;                                      // and when, as in `TouchEvent::time`
};

} // namespace game

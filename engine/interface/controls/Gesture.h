#pragma once
#include "engine/core/Signal.h"
#include "engine/input/Input.h"
#include "engine/interface/controls/Selectable.h"

namespace engine {

/// Watches fingers that come down on its object or below it, on real time. It takes nothing away from controls. Once begun, it
/// follows its finger to the release, whatever is switched off for touches meanwhile; only switching off its own object and
/// leaving the window end it earlier. Either way it reports its end.
class Gesture : public Component {
public:
    void OnDisabled() override;
    /// Who leaves for another window has tapped nothing.
    void OnPause(bool paused) override {
        if (paused) OnDisabled();
    }

    // --- for the touch service
    void Begin(const TouchEvent& event);
    /// Follows all fingers; those of gestures that have not begun yet are dropped while touches are off.
    static void AdvanceAll(bool touchesAreOn);

protected:
    struct Finger {
        int id = 0;
        Vector2 start{0}, position{0};
        double startTime = 0, time = 0;                       // real seconds; `time` is now, or when it lifted
        bool begun = false;                                   // the gesture has been recognised
        bool over = false;                                    // nothing more to come from this finger
    };
    virtual void OnFingerDown(Finger&) {}
    virtual void OnFingerMoved(Finger&) {}                    // every frame, also while it rests
    virtual void OnFingerUp(Finger&) {}
    /// A length on the reference picture in pixels.
    float ToPixels(float units) const;

private:
    void Advance(bool touchesAreOn);
    std::vector<Finger> m_Fingers;
};

/// So many taps in a row.
class TapGesture : public Gesture {
public:
    int count = 1;
    Signal<> onTapped;
    void fields(Fields& f) override;

protected:
    void OnFingerUp(Finger& finger) override;

private:
    int m_Taps = 0;
    double m_LastTap = -1e9;
};

/// A finger that stays. The press does not click any more.
class LongTapGesture : public Gesture {
public:
    Signal<> onBegan, onEnded;
    void fields(Fields& f) override;

protected:
    void OnFingerMoved(Finger& finger) override;
    void OnFingerUp(Finger& finger) override;
};

/// A quick way in one direction; one report a touch. The press does not click any more.
class SwipeGesture : public Gesture {
public:
    std::vector<Direction> directions{Direction::Left, Direction::Right, Direction::Up, Direction::Down};     // those allowed
    Signal<Direction> onSwiped;
    void fields(Fields& f) override;

protected:
    void OnFingerMoved(Finger& finger) override;
};

/// Tells whether a finger that came down on it is still over it.
class TouchArea : public Gesture {
public:
    Signal<bool> onChanged;
    bool isOver() const { return m_IsOver; }
    void fields(Fields& f) override;

protected:
    void OnFingerDown(Finger& finger) override;
    void OnFingerMoved(Finger& finger) override;
    void OnFingerUp(Finger& finger) override;

private:
    void Tell(bool over);
    bool m_IsOver = false;
};

} // namespace engine

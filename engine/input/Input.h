#pragma once
#include "engine/core/Engine.h"
#include "engine/values/Vectors.h"

namespace engine {

enum class TouchPhase : uint8_t { Began, Moved, Stationary, Ended };

struct Touch {
    int id = 0;                                               // 0, 1, … for fingers, -1 for the mouse
    Vector2 position{0};                                      // pixels from the bottom left
    TouchPhase phase = TouchPhase::Began;
    double time = 0;                                          // of the last change, on the clock of `sinceStart`, as the device gave it
    double gameTime = 0;                                      // the same moment on the clock of `now`; judges timed answers
};

/// `Escape` is the device's back key.
enum class Key : uint8_t {
    None,
    Escape,
    Enter,
    Backspace,
    Delete,
    Tab,
    Space,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    F1,
    F2,
    F3,
    F12,
    Digit1,
    Digit2,
    Digit3
};

/// What came from the device since the last frame. It is not stopped by anything that switches the interface off.
/// "Down" and "up" last one frame; what began and ended between two frames is told in two.
class InputService : public Service {
public:
    const std::vector<Touch>& touches() const { return m_Touches; }
    // Of the first finger or the mouse.
    bool pointerDown() const;
    bool pointerHeld() const;
    bool pointerUp() const;
    Vector2 pointer() const { return m_Pointer; }

    bool keyDown(Key key) const { return Has(m_KeysDown, key); }
    bool keyHeld(Key key) const { return Has(m_KeysHeld, key); }
    bool keyUp(Key key) const { return Has(m_KeysUp, key); }
    /// Letters typed since the last frame.
    const std::string& typed() const { return m_Typed; }
    /// What an input method is still putting together.
    const std::string& composing() const { return m_Composing; }

    struct Wheel {
        Vector2 position{0};                                  // of the mouse
        Vector2 steps{0};                                     // to the right and up, since the last frame
    };
    const Wheel& wheel() const { return m_Wheel; }

    bool multiTouch() const { return m_MultiTouch; }
    /// Off: only the first finger counts.
    void multiTouch(bool on) { m_MultiTouch = on; }

    // --- from the device: the window loop and the test pilot. `secondsAgo` before the coming frame.
    void Press(int finger, Vector2 position, double secondsAgo = 0);
    void Move(int finger, Vector2 position, double secondsAgo = 0);
    void Release(int finger, Vector2 position, double secondsAgo = 0);
    void PressKey(Key key);
    void ReleaseKey(Key key);
    void Type(std::string_view letters);
    void Compose(std::string_view letters);
    void Turn(Vector2 position, Vector2 steps);
    /// The window lost its focus: all touches and keys end.
    void ReleaseAll();

    void OnPhase(Phase phase) override;
    void OnRestart() override;

private:
    struct Event {
        enum Kind : uint8_t { Press, Move, Release, KeyPress, KeyRelease, Letters } kind;
        int finger = 0;
        Key key = Key::None;
        Vector2 position{0};
        double secondsAgo = 0;
        std::string letters;
        bool isTimed = false;
        double time = 0, gameTime = 0;                        // as in `Touch`
    };
    static bool Has(const std::vector<Key>& keys, Key key) { return std::find(keys.begin(), keys.end(), key) != keys.end(); }
    Touch* Find(int finger);
    /// False when it must wait for the next frame.
    bool Take(const Event& event);
    bool TakeKey(const Event& event);

    std::vector<Event> m_Events;
    std::vector<Touch> m_Touches;
    std::vector<Key> m_KeysDown, m_KeysHeld, m_KeysUp;
    std::string m_Typed, m_Composing;
    Wheel m_Wheel, m_Turning;
    Vector2 m_Pointer{0};
    bool m_MultiTouch = true;
};
InputService& Input();

void AddInputServices(Engine& engine);

} // namespace engine

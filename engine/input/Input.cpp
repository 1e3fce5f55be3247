#include "engine/input/Input.h"

namespace engine {

InputService& Input() { return Engine::Get<InputService>(); }
void AddInputServices(Engine& engine) { engine.Add<InputService>(); }

void InputService::Press(int finger, Vector2 position, double secondsAgo) {
    m_Events.push_back({Event::Press, finger, Key::None, position, secondsAgo});
}
void InputService::Move(int finger, Vector2 position, double secondsAgo) {
    m_Events.push_back({Event::Move, finger, Key::None, position, secondsAgo});
}
void InputService::Release(int finger, Vector2 position, double secondsAgo) {
    m_Events.push_back({Event::Release, finger, Key::None, position, secondsAgo});
}
void InputService::PressKey(Key key) { m_Events.push_back({Event::KeyPress, 0, key, {}, 0}); }
void InputService::ReleaseKey(Key key) { m_Events.push_back({Event::KeyRelease, 0, key, {}, 0}); }
void InputService::Type(std::string_view letters) {
    m_Events.push_back({.kind = Event::Letters, .letters = std::string(letters)});
    m_Composing.clear();
}
void InputService::Compose(std::string_view letters) { m_Composing = letters; }
void InputService::Turn(Vector2 position, Vector2 steps) { m_Turning = {position, m_Turning.steps + steps}; }

void InputService::ReleaseAll() {
    for (const Event& event : std::vector(m_Events)) {        // what no frame has seen yet
        if (event.kind == Event::Press) Release(event.finger, event.position);
        if (event.kind == Event::KeyPress) ReleaseKey(event.key);
    }
    for (const Touch& touch : m_Touches)
        if (touch.phase != TouchPhase::Ended) Release(touch.id, touch.position);
    for (const Key key : m_KeysHeld) ReleaseKey(key);
    m_Composing.clear();
}

void InputService::OnRestart() {
    m_Events.clear();
    m_Touches.clear();
    m_KeysDown.clear();
    m_KeysHeld.clear();
    m_KeysUp.clear();
    m_Composing.clear();
    m_MultiTouch = true;
}

static const Touch* FirstTouch(const std::vector<Touch>& touches) {
    const Touch* first = nullptr;
    for (const Touch& touch : touches)
        if (!first || touch.id < first->id) first = &touch;
    return first;
}
bool InputService::pointerDown() const {
    const Touch* touch = FirstTouch(m_Touches);
    return touch && touch->phase == TouchPhase::Began;
}
bool InputService::pointerHeld() const {
    const Touch* touch = FirstTouch(m_Touches);
    return touch && touch->phase != TouchPhase::Ended;
}
bool InputService::pointerUp() const {
    const Touch* touch = FirstTouch(m_Touches);
    return touch && touch->phase == TouchPhase::Ended;
}

Touch* InputService::Find(int finger) {
    const auto found = std::find_if(m_Touches.begin(), m_Touches.end(), [&](const Touch& touch) { return touch.id == finger; });
    return found == m_Touches.end() ? nullptr : &*found;
}

bool InputService::TakeKey(const Event& event) {
    if (event.kind == Event::Letters) {
        if (!m_KeysDown.empty()) return false;                // in one frame nobody could tell which came first
        m_Typed += event.letters;
        return true;
    }
    if (event.kind == Event::KeyPress) {
        if (Has(m_KeysHeld, event.key)) return true;
        if (!m_Typed.empty()) return false;
        m_KeysDown.push_back(event.key);
        m_KeysHeld.push_back(event.key);
        return true;
    }
    if (Has(m_KeysDown, event.key)) return false;
    if (std::erase(m_KeysHeld, event.key)) m_KeysUp.push_back(event.key);
    return true;
}

bool InputService::Take(const Event& event) {
    if (event.kind >= Event::KeyPress) return TakeKey(event);
    Touch* touch = Find(event.finger);
    if (event.kind == Event::Press) {
        if (touch) return touch->phase != TouchPhase::Ended;  // a new touch of a finger that has just left waits
        const auto rests = [](const Touch& other) { return other.phase != TouchPhase::Ended; };
        if (!m_MultiTouch && !m_Touches.empty()) return std::any_of(m_Touches.begin(), m_Touches.end(), rests);
        touch = &m_Touches.emplace_back();
        touch->id = event.finger;
    } else {
        if (!touch || touch->phase == TouchPhase::Ended) return true;
        if (touch->phase == TouchPhase::Began) return false;  // where it came down is told first, else a quick swipe has no way
        touch->phase = event.kind == Event::Release ? TouchPhase::Ended : TouchPhase::Moved;
    }
    touch->position = event.position;
    touch->time = event.time;
    touch->gameTime = event.gameTime;
    m_Pointer = FirstTouch(m_Touches)->position;
    return true;
}

void InputService::OnPhase(Phase phase) {
    if (phase != Phase::Clocks) return;                       // before anyone may ask
    m_KeysDown.clear();
    m_KeysUp.clear();
    m_Typed.clear();
    m_Wheel = std::exchange(m_Turning, {});
    std::erase_if(m_Touches, [](const Touch& touch) { return touch.phase == TouchPhase::Ended; });
    for (Touch& touch : m_Touches) touch.phase = TouchPhase::Stationary;

    std::vector<Event> waiting;
    constexpr int keyboard = 1000;
    std::vector<int> held;                                    // fingers, or the keyboard, with something that waits: the rest follows it
    for (Event& event : m_Events) {
        // What has waited keeps its time. Only a press counts from when it is told, else the second of two quick taps would be a long one.
        if (std::exchange(event.isTimed, true) && event.kind != Event::Press) continue;
        event.time = Time().sinceStart() - event.secondsAgo;
        event.gameTime = Time().now() - std::min(event.secondsAgo, double(Time().realFrame())) * Time().scale();
    }
    for (const Event& event : std::exchange(m_Events, {})) {
        const int who = event.kind >= Event::KeyPress ? keyboard : event.finger;
        if (std::find(held.begin(), held.end(), who) == held.end() && Take(event)) continue;
        held.push_back(who);
        waiting.push_back(event);
    }
    m_Events.insert(m_Events.begin(), waiting.begin(), waiting.end());
}

} // namespace engine

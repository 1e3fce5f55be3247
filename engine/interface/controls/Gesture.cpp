/*
 * Follows the fingers that came down on a gesture and hands them to its hooks frame by frame.
 * Begin stores a finger, AdvanceAll visits the gestures that hold some, and Advance looks each
 * finger up in the input's touches until it lifts or is gone. The subclasses recognise taps, long
 * taps, swipes and presence in those hooks. They share two marks on the finger: `begun` means that
 * its end has to be reported even if the gesture is cut short, `over` that no more moves are
 * wanted.
 */
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/controls/TouchService.h"

namespace engine {

static constexpr double LongestPause = 0.3;                   // between taps in a row, in seconds
static constexpr double LongTapSeconds = 0.5;
static constexpr float LongTapReach = 20;                     // units of the reference picture
static constexpr float SwipeWay = 60;
static constexpr double SwipeSeconds = 0.5;

// ------------------------------------------------------------------------------------------------------------ fingers

void Gesture::Begin(const TouchEvent& event) {
    Finger finger{event.finger, event.position, event.position, event.time, event.time};
    // Called before the finger is stored, so that marks set by the hook, such as `begun` in
    // TouchArea, go into the list with it.
    OnFingerDown(finger);
    m_Fingers.push_back(finger);
}

float Gesture::ToPixels(float units) const {
    const auto area = Get<Area>();
    const auto canvas = area ? area->canvas() : nullptr;
    return units * (canvas ? canvas->scale() : 1);
}

void Gesture::OnDisabled() {
    // A finger that has not begun is dropped without OnFingerUp, otherwise a cut-off press could
    // count as a tap.
    for (Finger& finger : std::exchange(m_Fingers, {}))
        if (finger.begun) OnFingerUp(finger);
}

void Gesture::Advance(bool touchesAreOn) {
    // The list is emptied first and fingers that go on are put back, so a hook that adds or clears
    // fingers does not disturb this loop.
    auto fingers = std::exchange(m_Fingers, {});
    for (Finger& finger : fingers) {
        const auto& touches = Input().touches();
        const auto touch = std::find_if(touches.begin(), touches.end(), [&](const Touch& t) { return t.id == finger.id; });
        if (!touchesAreOn && !finger.begun) continue;
        if (touch != touches.end()) {
            finger.position = touch->position;
            // A lifted finger carries the time of its touch, a resting one the present time, so
            // that a long tap ripens without any movement.
            finger.time = touch->phase == TouchPhase::Ended ? touch->time : Time().sinceStart();
            if (!finger.over) OnFingerMoved(finger);
        }
        if (touch == touches.end() || touch->phase == TouchPhase::Ended) OnFingerUp(finger);
        else m_Fingers.push_back(finger);
    }
}

void Gesture::AdvanceAll(bool touchesAreOn) {
    if (Input().touches().empty()) return;
    for (const auto& gesture : FindAll<Gesture>())
        if (gesture && !gesture->m_Fingers.empty()) Guard([&] { gesture->Advance(touchesAreOn); }, gesture->classInfo().name);
}

// ----------------------------------------------------------------------------------------------------------- gestures

void TapGesture::fields(Fields& f) {
    Gesture::fields(f);
    f("count", count)("onTapped", onTapped);
}

void TapGesture::OnFingerUp(Finger& finger) {
    const double now = Time().sinceStart();
    // A press that lasted too long or strayed too far also breaks the row of taps before it.
    if (now - finger.startTime > LongTapSeconds || glm::distance(finger.start, finger.position) > ToPixels(LongTapReach)) {
        m_Taps = 0;
        return;
    }
    // The pause runs from the last lift to this press. After a lift at 1.0, a press at 1.2 is the
    // second tap; one at 1.4 starts again at 1.
    m_Taps = finger.startTime - m_LastTap <= LongestPause ? m_Taps + 1 : 1;
    m_LastTap = now;
    if (m_Taps < count) return;
    m_Taps = 0;
    onTapped.Raise();
}

void LongTapGesture::fields(Fields& f) {
    Gesture::fields(f);
    f("onBegan", onBegan)("onEnded", onEnded);
}

void LongTapGesture::OnFingerMoved(Finger& finger) {
    if (finger.begun) return;
    // Straying counts only until the gesture has begun; after that the finger may go anywhere and
    // the end comes with its release.
    if (glm::distance(finger.start, finger.position) > ToPixels(LongTapReach)) finger.over = true;
    else if (finger.time - finger.startTime >= LongTapSeconds) {
        finger.begun = true;
        Engine::Get<TouchService>().ForbidClick(finger.id);
        onBegan.Raise();
    }
}
void LongTapGesture::OnFingerUp(Finger& finger) {
    if (finger.begun) onEnded.Raise();
}

void SwipeGesture::fields(Fields& f) {
    Gesture::fields(f);
    f("directions", directions)("onSwiped", onSwiped);
}

void SwipeGesture::OnFingerMoved(Finger& finger) {
    const Vector2 way = finger.position - finger.start;
    if (Time().sinceStart() - finger.startTime > SwipeSeconds) finger.over = true;
    if (glm::length(way) < ToPixels(SwipeWay)) return;
    // A way of (-80, 30) is flat and goes left. Equal parts count as sideways.
    const bool flat = std::abs(way.x) >= std::abs(way.y);
    const Direction direction = flat ? (way.x < 0 ? Direction::Left : Direction::Right) : (way.y > 0 ? Direction::Up : Direction::Down);
    // Set before the direction is checked, so a swipe in a direction that is not allowed uses up
    // the touch as well.
    finger.over = true;
    if (std::find(directions.begin(), directions.end(), direction) == directions.end()) return;
    Engine::Get<TouchService>().ForbidClick(finger.id);
    onSwiped.Raise(direction);
}

void TouchArea::fields(Fields& f) {
    Gesture::fields(f);
    f("onChanged", onChanged);
}
void TouchArea::Tell(bool over) {
    if (over == m_IsOver) return;
    m_IsOver = over;
    onChanged.Raise(over);
}
void TouchArea::OnFingerDown(Finger& finger) {
    // Begun from the first moment, so the finger is kept while touches are off and OnDisabled
    // reports its end.
    finger.begun = true;
    Tell(true);
}
void TouchArea::OnFingerMoved(Finger& finger) {
    const auto area = Get<Area>();
    const auto canvas = area ? area->canvas() : nullptr;
    Tell(area && area->ContainsScreenPoint(finger.position, canvas ? canvas->camera() : nullptr));
}
void TouchArea::OnFingerUp(Finger&) { Tell(false); }

} // namespace engine

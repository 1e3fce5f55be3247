/*
 * Moves the content by shifting its anchored position, after fingers, wheel, bars and code. A drag
 * places it relative to where finger and content started, and OnLateUpdate measures the finger's
 * speed meanwhile. After the release the same method lets that speed run out, brings the content
 * back into its limits, and tells the bars and onMoved if the position has changed. Outside is the
 * common measure for the limits: it gives the way back, zero when all is well. m_LastPlace must
 * follow each movement made here, because a difference is taken for a move by somebody else and
 * ends the speed.
 */
#include "engine/interface/controls/ScrollView.h"
#include "engine/core/Clock.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/controls/TouchService.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace engine {

static constexpr float StandsStill = 1, Runs = 400;           // units a second
static constexpr float Slowing = 0.135f;                      // what is left of the speed after a second
static constexpr float WheelStep = 150;                       // units

void ScrollView::fields(Fields& f) {
    Component::fields(f);
    f("content", content)("viewport", viewport)("horizontal", horizontal)("vertical", vertical)("movement", movement);
    f("elasticity", elasticity)("horizontalBar", horizontalBar)("verticalBar", verticalBar)("onMoved", onMoved);
}

bool ScrollView::reacts() const { return isActive() && content && CanvasGroup::AllowsInteraction(object()); }

void ScrollView::OnCreated() {
    const auto follow = [this](const Ref<ScrollBar>& bar, int axis) {
        if (!bar) return;
        bar->onChanged.Add(this, [this, axis](float value) {
            // ShowBars sets the values of the bars. Without this check, a report from them could
            // come back as a new position and stop the content while it runs.
            if (m_ShowingBars) return;
            // The other axis keeps its present place, as each bar knows only its own.
            Vector2 there = position();
            there[axis] = value;
            position(there);
        });
    };
    follow(horizontalBar, 0);
    follow(verticalBar, 1);
}

void ScrollView::OnDisabled() {
    m_Dragged = false;
    m_Speed = m_Spring = {};
    if (auto* touches = Engine::Try<TouchService>()) touches->End(*this);
}

bool ScrollView::runs() const { return !m_Dragged && glm::length(m_Speed) > Runs; }

void ScrollView::StopMoving() {
    m_Speed = m_Spring = {};
    // Marks the present place as known, so the next OnLateUpdate sees no foreign move.
    if (content) m_LastPlace = content->anchoredPosition();
}

const Area& ScrollView::view() const { return viewport ? *viewport : AreaOf(object()); }

Rect ScrollView::ContentRect() const {
    const auto corners = content->WorldCorners();
    const Vector3 low = view().object().ToLocal(corners[0]), high = view().object().ToLocal(corners[2]);
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

// In a view from 0 to 100, content 300 wide that starts at 20 gives -20. Starting at -250 it ends
// at 50 and gives +50. An axis that does not scroll gives 0.
Vector2 ScrollView::Outside() const {
    const Rect inner = ContentRect(), outer = view().rect();
    Vector2 way(0);
    // Content that is smaller than the view stays at its left and upper edge.
    if (horizontal) {
        if (inner.width <= outer.width || inner.x > outer.x) way.x = outer.x - inner.x;
        else if (inner.right() < outer.right()) way.x = outer.right() - inner.right();
    }
    if (vertical) {
        if (inner.height <= outer.height || inner.top() < outer.top()) way.y = outer.top() - inner.top();
        else if (inner.y > outer.y) way.y = outer.y - inner.y;
    }
    // Tiny remainders from rounding count as inside, otherwise they would start the way back again
    // and again.
    return glm::length(way) < 0.01f ? Vector2(0) : way;
}

void ScrollView::Shift(Vector2 way) {
    if (way != Vector2(0)) content->anchoredPosition(content->anchoredPosition() + way);
}

// Content 300 wide in a view of 100 has 200 to spare; with its left edge 50 before the view's, x
// is 50 / 200 = 0.25.
Vector2 ScrollView::position() const {
    if (!content) return {0, 1};
    const Rect inner = ContentRect(), outer = view().rect();
    const float wide = inner.width - outer.width, high = inner.height - outer.height;
    return {wide > 0 ? (outer.x - inner.x) / wide : 0, high > 0 ? (outer.y - inner.y) / high : 1};
}

// The reverse of the getter: 0.25 with 200 to spare puts the left edge 50 before the view's.
// Values beyond 0 to 1 are not clamped here; OnLateUpdate brings the content back unless the
// movement is free.
void ScrollView::position(Vector2 position) {
    if (!content) return;
    const Rect inner = ContentRect(), outer = view().rect();
    const Vector2 room(std::max(0.f, inner.width - outer.width), std::max(0.f, inner.height - outer.height));
    Vector2 way(outer.x - position.x * room.x - inner.x, outer.y - position.y * room.y - inner.y);
    if (!horizontal) way.x = 0;
    if (!vertical) way.y = 0;
    if (inner.height <= outer.height && vertical) way.y = outer.top() - inner.top();
    Shift(way);
    StopMoving();
}

void ScrollView::Reveal(const Area& area) {
    if (!content) return;
    const auto corners = area.WorldCorners();
    const Vector3 low = view().object().ToLocal(corners[0]), high = view().object().ToLocal(corners[2]);
    const Rect outer = view().rect();
    Vector2 way(0);
    // In a view from 0 to 100, an area from 90 to 130 moves by -30, and one from 20 to 40 stays.
    // If the left edge is out, it decides; for the height it is the upper one.
    if (horizontal) way.x = low.x < outer.x ? outer.x - low.x : std::min(0.f, outer.right() - high.x);
    if (vertical) way.y = high.y > outer.top() ? outer.top() - high.y : std::max(0.f, outer.y - low.y);
    Shift(way);
    if (movement != ScrollMovement::Free) Shift(Outside());
    StopMoving();
}

void ScrollView::Turn(Vector2 steps) {
    if (!reacts() || m_Dragged) return;
    // A step of y = 1 becomes x = -1 and moves the content 150 to the right, towards its
    // beginning, just as it moves a vertical list down towards its top.
    if (!vertical && steps.x == 0) steps.x = -steps.y;
    Shift(Vector2(horizontal ? -steps.x : 0, vertical ? -steps.y : 0) * WheelStep);
    // The wheel stops at the limits at once, even with elastic movement.
    if (movement != ScrollMovement::Free) Shift(Outside());
    StopMoving();
}

// -------------------------------------------------------------------------------------------------------------- drags

void ScrollView::OnDragBegin(const TouchEvent& event) {
    // Without a point on the view no drag begins, and the later drag events are ignored.
    const auto point = view().ScreenToLocal(event.position, event.camera);
    if (!point) return;
    m_Dragged = true;
    m_Finger = event.finger;
    m_DragStart = *point;
    m_ContentStart = content->anchoredPosition();
    StopMoving();
}

/// The further out, the harder it goes.
static float Stretch(float outside, float room) { return (1 - 1 / (std::abs(outside) * 0.55f / room + 1)) * room * Sign(outside); }

void ScrollView::OnDrag(const TouchEvent& event) {
    if (!m_Dragged || event.finger != m_Finger) return;
    const auto point = view().ScreenToLocal(event.position, event.camera);
    if (!point) return;
    Vector2 way = *point - m_DragStart;
    if (!horizontal) way.x = 0;
    if (!vertical) way.y = 0;
    // Counted from the start of the drag and not from the last frame, so the pull at the edges
    // does not add up.
    content->anchoredPosition(m_ContentStart + way);
    if (movement == ScrollMovement::Free) return;
    const Vector2 outside = Outside();
    Shift(outside);
    if (movement == ScrollMovement::Clamped || elasticity <= 0) return;
    const Vector2 room = glm::max(view().size(), Vector2(1));
    // The content stands at its limit now and is let out again by a part of the excess. In a view
    // of 400, 200 outside become (1 - 1 / 1.275) * 400, about 86. The minus is needed because
    // `outside` points back inwards.
    Shift({outside.x != 0 ? -Stretch(outside.x, room.x) : 0, outside.y != 0 ? -Stretch(outside.y, room.y) : 0});
}

void ScrollView::OnDragEnd(const TouchEvent& event) {
    if (!m_Dragged || event.finger != m_Finger) return;
    // Takes in the movement since the last OnLateUpdate. If there was none, the speed stays as
    // measured, since a second measurement in the same frame would weaken it.
    if (content && content->anchoredPosition() != m_LastPlace) FollowFinger();   // it left while it moved
    m_Dragged = false;
}

void ScrollView::FollowFinger() {
    const float seconds = Time().realFrame();
    const Vector2 place = content->anchoredPosition();
    // A smoothed speed: a frame of 0.02 seconds has a weight of 0.2, so a single jerk counts
    // little and a finger that rests before its release lets the speed fade. A frame without
    // duration is left out, as it would divide by zero.
    if (seconds > 0) m_Speed = glm::mix(m_Speed, (place - m_LastPlace) / seconds, std::min(1.f, seconds * 10));
    m_LastPlace = place;
}

// ----------------------------------------------------------------------------------------------------------- movement

void ScrollView::OnLateUpdate() {
    if (!content) return;
    const float seconds = Time().realFrame();
    if (m_Dragged) {
        FollowFinger();
    } else {
        if (glm::distance(content->anchoredPosition(), m_LastPlace) > 0.01f) m_Speed = m_Spring = {};      // somebody put it there
        const Vector2 outside = movement == ScrollMovement::Free ? Vector2(0) : Outside();
        for (int axis = 0; axis < 2; ++axis) {
            if (outside[axis] != 0) {
                Vector2 way(0);
                // One step from 0 towards the whole way back; m_Spring keeps the spring's speed
                // between frames. The last half unit is covered in one go, so that the return
                // comes to an end.
                way[axis] = movement == ScrollMovement::Elastic && elasticity > 0
                                ? SmoothDamp(0, outside[axis], m_Spring[axis], elasticity, seconds)
                                : outside[axis];
                if (std::abs(outside[axis] - way[axis]) < 0.5f) way[axis] = outside[axis];
                Shift(way);
                m_Speed[axis] = 0;
            } else if (m_Speed[axis] != 0) {
                // The power makes slowing independent of the frame rate: 1000 units a second are
                // 135 after one second, in however many frames.
                m_Speed[axis] *= std::pow(Slowing, seconds);
                if (std::abs(m_Speed[axis]) < StandsStill) m_Speed[axis] = 0;
                Vector2 way(0);
                way[axis] = m_Speed[axis] * seconds;
                Shift(way);
            }
        }
        // The step above may have passed the limit, so it is taken back within the same frame. The
        // comparisons give 1 or 0 and stop only the axis that hit its end.
        if (movement == ScrollMovement::Clamped) {
            const Vector2 back = Outside();
            Shift(back);
            m_Speed *= Vector2(back.x == 0, back.y == 0);     // at its end it stands
        }
    }
    m_LastPlace = content->anchoredPosition();
    // m_LastPosition starts at -1, so normally the first update with content already shows the
    // bars and raises onMoved.
    const Vector2 now = position();
    if (now == m_LastPosition) return;
    m_LastPosition = now;
    ShowBars();
    onMoved.Raise(now);
}

void ScrollView::ShowBars() {
    const Rect inner = ContentRect(), outer = view().rect();
    m_ShowingBars = true;
    if (horizontalBar) {
        // The share of the content that is in view: 100 of 400 gives 0.25.
        horizontalBar->size(inner.width > 0 ? outer.width / inner.width : 1);
        horizontalBar->value(position().x);
    }
    if (verticalBar) {
        verticalBar->size(inner.height > 0 ? outer.height / inner.height : 1);
        verticalBar->value(position().y);
    }
    m_ShowingBars = false;
}

} // namespace engine

/*
 * Follows fingers from touching down to lifting and tells handlers about it. In the touch phase
 * the gestures advance first, then the touches begin, move or finish their entries in `m_Presses`,
 * and at last the wheel and the arrow keys are served. Handlers are searched upwards from the
 * graphic that was hit and are called through `Tell`. Such a call may end presses or switch
 * objects off, so the state is stored before it and `ended` is looked at again after it.
 */
#include "engine/interface/controls/TouchService.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/controls/EventSystem.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/controls/ScrollView.h"

namespace engine {

static constexpr float DragWay = 12;                          // in units of the reference picture
static constexpr float TapReach = 20;                         // so far a finger may stray on what lies in a list, as in any other tap

void EventSystem::OnDisabled() { Engine::Get<TouchService>().EndAll(); }
void GraphicRaycaster::OnDisabled() { Engine::Get<TouchService>().EndLost(); }

static Ref<EventSystem> ActiveEventSystem() {
    const auto system = Find<EventSystem>();
    return system && system->isActive() ? system : nullptr;
}

static bool IsTouchable(const Canvas& canvas) {
    const auto raycaster = canvas.object().GetAbove<GraphicRaycaster>();
    return raycaster && raycaster->enabled();
}

Ref<Graphic> TouchService::Hit(Vector2 pixel) const { return ActiveEventSystem() ? GraphicAt(pixel, IsTouchable) : nullptr; }

/// The next enabled handler upwards that wants this kind of touch.
static Ref<Component> HandlerAbove(const SceneObject& from, bool (TouchHandler::*wants)() const) {
    // The search starts at the object itself, so the nearest handler wins. A disabled one is
    // passed over, but one that does not react is still found: it keeps the finger from those
    // above it.
    for (Ref<SceneObject> object = const_cast<SceneObject*>(&from); object; object = object->parent())
        for (Component* component : object->components()) {
            const auto* handler = dynamic_cast<TouchHandler*>(component);
            if (handler && component->enabled() && (handler->*wants)()) return component;
        }
    return nullptr;
}

static void Tell(const Ref<Component>& component, void (TouchHandler::*call)(const TouchEvent&), const TouchEvent& event,
                 bool always = false) {
    if (!component) return;
    auto& handler = dynamic_cast<TouchHandler&>(*component);
    // `always` is for release and end of drag: a handler that stopped reacting while pressed must
    // still hear them, or it would stay pressed.
    if (always || handler.reacts()) Guard([&] { (handler.*call)(event); }, component->classInfo().name);
}

/// The canvas, its raycaster and the pressed objects still take part.
bool TouchService::StillReaches(const Press& press) const {
    const auto takesPart = [](const Ref<Component>& component) {
        // An empty reference does not count as lost, since a press need not have a handler for
        // presses or for drags.
        return !component || (component->enabled() && component->object().isActive());
    };
    if (!takesPart(press.pressed) || !takesPart(press.dragged)) return false;
    return press.canvas && press.canvas->isShown() && IsTouchable(*press.canvas);
}

void TouchService::Begin(const Touch& touch) {
    Press press;
    press.event = {touch.id, touch.position, touch.position, {}, touch.time, touch.gameTime, nullptr};
    press.hit = Hit(touch.position);
    // Who stops a list that runs on means the list, not the row that passes below the finger.
    if (const auto list = press.hit ? press.hit->GetAbove<ScrollView>() : nullptr; list && list->runs())
        if (const auto own = list->Get<Graphic>()) press.hit = own;
    const bool staysSelected = press.hit && m_Selected && press.hit->object().IsBelow(m_Selected->object());
    // Without an active event system nothing can be hit, and that alone shall not clear the
    // selection.
    if (!staysSelected && ActiveEventSystem()) Select(nullptr);
    if (!press.hit) {
        // A finger that hits nothing still gets an entry, already ended, so that `BeginsLate` can
        // look at it in later phases.
        press.ended = true;
        m_Presses.push_back(press);
        return;
    }
    press.canvas = press.hit->canvas();
    press.event.camera = press.canvas->camera();
    press.pressed = HandlerAbove(press.hit->object(), &TouchHandler::takesPresses);
    // Stored before anybody is called, so that `End`, `EndAll` or `ForbidClick` from within a call
    // find it. What follows uses the local copies, as the list may change meanwhile.
    m_Presses.push_back(press);
    const TouchEvent event = press.event;
    for (Ref<SceneObject> object(&press.hit->object()), above; object; object = above) {
        // Read before the gestures run, because afterwards the object may no longer be there to
        // ask.
        above = object->parent();
        object->Each<ScrollView>([](ScrollView& list) { list.StopMoving(); });     // also by a press on a button in it
        object->Each<Gesture>([&](Gesture& gesture) { gesture.Begin(event); });    // may destroy the object
    }
    Tell(press.pressed, &TouchHandler::OnPress, event);
    const auto dragged = press.hit ? HandlerAbove(press.hit->object(), &TouchHandler::takesDrags) : nullptr;
    if (!dragged || !dynamic_cast<TouchHandler&>(*dragged).dragsAtOnce()) return;
    // The entry is searched anew, since the calls above may have ended the press; then no drag
    // begins. `dragged` is set before the call, so that an end during it also delivers the end of
    // the drag.
    for (Press& own : m_Presses) {
        if (own.event.finger != touch.id || own.ended) continue;
        own.dragged = dragged;
        Tell(dragged, &TouchHandler::OnDragBegin, event);
        return;
    }
}

/// It has touched nothing so far, and now there is somebody who has waited for it.
bool TouchService::BeginsLate(const Press& press, const Touch& touch) const {
    if (press.hit || touch.phase == TouchPhase::Ended) return false;
    const auto hit = Hit(touch.position);
    const auto handler = hit ? HandlerAbove(hit->object(), &TouchHandler::takesPresses) : nullptr;
    return handler && dynamic_cast<TouchHandler&>(*handler).takesLatePresses();
}

void TouchService::Move(Press& press, const Touch& touch) {
    press.event.moved = touch.position - press.event.position;
    press.event.position = touch.position;
    press.event.time = touch.time;
    press.event.gameTime = touch.gameTime;
    // A resting finger causes no drag events, but its times are already up to date for the
    // release.
    if (press.event.moved == Vector2(0)) return;
    if (!press.dragged) {
        // When the graphic has gone, the search for a drag handler starts from the pressed control
        // instead.
        const Ref<Component> touched = press.hit ? Ref<Component>(press.hit) : press.pressed;
        const auto dragged = touched ? HandlerAbove(touched->object(), &TouchHandler::takesDrags) : nullptr;
        if (!dragged) return;
        // True when the drag belongs to another object than the press, as with a button inside a
        // list. The button is then released without a click, and the finger has to go further for
        // it.
        const bool takesOver = press.pressed && &dragged->object() != &press.pressed->object();
        const float way = glm::distance(press.event.position, press.event.pressPosition);
        // Brings the way into pixels: at a canvas scale of 2 a drag needs 24 pixels, and one that
        // takes over needs 40.
        const float least = (takesOver ? TapReach : DragWay) * press.canvas->scale();
        if (way < least) return;
        if (takesOver) {
            press.clicks = false;
            // Emptied before the call, so that ending the press during it does not deliver a
            // second release.
            Tell(std::exchange(press.pressed, nullptr), &TouchHandler::OnRelease, press.event, true);
            if (press.ended) return;                          // touches were switched off in that call
        }
        press.dragged = dragged;
        TouchEvent begin = press.event;                       // of a quick swipe, this picture may be the only one
        // The drag begins where the finger passed the threshold: pressed at 0, now at 48 with 24
        // needed, it begins at 24. The drag event below then brings the full position.
        begin.position = glm::mix(begin.pressPosition, begin.position, least / way);
        Tell(dragged, &TouchHandler::OnDragBegin, begin);
    }
    if (!press.ended) Tell(press.dragged, &TouchHandler::OnDrag, press.event);
}

void TouchService::EndPress(Press& press) {
    if (press.ended) return;
    // Set before the calls, so that a handler which ends presses in turn does not get its release
    // twice.
    press.ended = true;
    const TouchEvent event = press.event;
    const auto pressed = press.pressed, dragged = press.dragged;
    Tell(pressed, &TouchHandler::OnRelease, event, true);
    Tell(dragged, &TouchHandler::OnDragEnd, event, true);
}

void TouchService::Finish(Press& press) {
    if (press.ended) return;
    // Looked up before the release is delivered, since that call may open or hide something
    // beneath the finger.
    const auto over = Hit(press.event.position);
    const bool clicks = press.clicks && press.pressed && over && HandlerAbove(over->object(), &TouchHandler::takesPresses) == press.pressed;
    const auto pressed = press.pressed;
    const TouchEvent event = press.event;
    EndPress(press);
    if (clicks) Tell(pressed, &TouchHandler::OnClick, event);
}

void TouchService::EndAll() {
    for (Press& press : m_Presses) EndPress(press);
}
void TouchService::End(const Component& handler) {
    for (Press& press : m_Presses)
        if (press.pressed.get() == &handler || press.dragged.get() == &handler) EndPress(press);
}
void TouchService::EndLost() {
    for (Press& press : m_Presses)
        if (!StillReaches(press)) EndPress(press);
}
void TouchService::ForbidClick(int finger) {
    for (Press& press : m_Presses)
        if (press.event.finger == finger) press.clicks = false;
}

void TouchService::OnPhase(Phase phase) {
    if (phase != Phase::Touches) return;
    const bool on = bool(ActiveEventSystem());
    Gesture::AdvanceAll(on);                                  // first: what has become a swipe with its last step shall not click
    // A copy, so that calls made in the loop cannot disturb it.
    for (const Touch& touch : std::vector(Input().touches())) {
        const auto press = std::find_if(m_Presses.begin(), m_Presses.end(), [&](const Press& p) { return p.event.finger == touch.id; });
        if (touch.phase == TouchPhase::Began || (press != m_Presses.end() && BeginsLate(*press, touch))) {
            // Entries are found by finger, so the former one must go. A late press starts afresh,
            // with its press position where the finger is now.
            std::erase_if(m_Presses, [&](const Press& former) { return former.event.finger == touch.id; });
            Begin(touch);
            continue;
        }
        // After a restart has cleared the list, a finger still down is ignored until it touches
        // anew.
        if (press == m_Presses.end()) continue;
        // Checked before moving, so that what has been switched off gets its release but no
        // further drag.
        if (!press->ended && (!on || !StillReaches(*press))) EndPress(*press);
        // Also for a finger just lifted, so that its last way counts before `Finish` decides on
        // the click.
        if (!press->ended) Move(*press, touch);
        if (touch.phase == TouchPhase::Ended) Finish(*press);
    }
    std::erase_if(m_Presses, [](const Press& press) {
        const auto& touches = Input().touches();
        return std::none_of(touches.begin(), touches.end(),
                            [&](const Touch& t) { return t.id == press.event.finger && t.phase != TouchPhase::Ended; });
    });
    TurnWheel();
    MoveSelection();
}

/// The next list upwards from what lies under the mouse.
void TouchService::TurnWheel() const {
    const InputService::Wheel wheel = Input().wheel();
    if (wheel.steps == Vector2(0)) return;
    const auto hit = Hit(wheel.position);
    if (const auto list = hit ? hit->GetAbove<ScrollView>() : nullptr) list->Turn(wheel.steps);
}

void TouchService::Select(const Ref<Selectable>& control) {
    if (control == m_Selected) return;
    // The new control is in place before either call, so `selected()` already names it in
    // `OnDeselected`.
    const auto before = std::exchange(m_Selected, control);
    if (before) before->OnDeselected();
    if (control) control->OnSelected();
}

void TouchService::MoveSelection() {
    if (!m_Selected || !m_Selected->reacts()) return;
    static constexpr std::pair<Key, Direction> keys[] = {
        {Key::Left, Direction::Left}, {Key::Right, Direction::Right}, {Key::Up, Direction::Up}, {Key::Down, Direction::Down}};
    // The control is asked first, and only a key it refuses moves on: a horizontal slider uses
    // Right itself but passes Up to its neighbour. With two keys down at once, the second starts
    // from the control the first one selected.
    for (const auto& [key, direction] : keys)
        if (Input().keyDown(key) && m_Selected && !m_Selected->OnArrow(direction))
            if (const auto next = m_Selected->neighbours[size_t(direction)]) Select(next);
}

} // namespace engine

/*
 * Works out the rectangles of interface objects from anchors, pivot, position and size. Setters
 * store a value and end in Refresh, which takes the parent's size, places the object and goes on
 * to the child areas if its own size changed. Setters that can affect a layout also mark it, while
 * layouts write through Give and GiveLength, which mark nothing. Changes of size or place are
 * gathered by NoteChange and handed to the components later by TellChanges.
 */
#include "engine/interface/canvas/Area.h"
#include "engine/core/Fields.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/layout/LayoutElement.h"
#include "engine/interface/layout/LayoutQueue.h"

namespace engine {

void Area::fields(Fields& f) {
    Component::fields(f);
    f("anchorMin", m_AnchorMin)("anchorMax", m_AnchorMax)("pivot", m_Pivot);
    f("anchoredPosition", m_AnchoredPosition)("sizeDelta", m_SizeDelta);
}

Area& AreaOf(SceneObject& object) {
    if (!object.placement) {
        const Vector3 position = object.position();
        object.Add<Area>();
        // Adding the area places the object by the default anchors, so a position it had before is
        // written back.
        if (position != Vector3(0)) object.position(position);
    }
    return *Area::Of(object);
}

Area* Area::above() const {
    const auto parent = object().parent();
    return parent ? Of(*parent) : nullptr;
}

Ref<Canvas> Area::canvas() const { return object().GetAbove<Canvas>(Inactive::Too); }

// ---------------------------------------------------------------------------------------------------------- reading

void Area::Known() const {
    // Refresh calls this on the parent first, so a read deep in a new tree works out the areas
    // above it on the way.
    if (m_Fresh) const_cast<Area*>(this)->Refresh();
}

Vector2 Area::size() const {
    object().Settle();
    Known();
    return m_Size;
}

Rect Area::rect() const {
    const Vector2 size = this->size(), corner = -m_Pivot * size;
    return {corner.x, corner.y, size.x, size.y};
}

Vector2 Area::anchoredPosition() const {
    object().Settle();
    return m_AnchoredPosition;
}
Vector2 Area::sizeDelta() const {
    object().Settle();
    return m_SizeDelta;
}
Vector2 Area::offsetMin() const { return anchoredPosition() - m_SizeDelta * m_Pivot; }

float Area::ownLength(int axis) const {
    if (m_OwnLength[axis]) return *m_OwnLength[axis];
    // Between separate anchors sizeDelta is only a difference from the parent's span, not a
    // length, hence the 0.
    return m_AnchorMin[axis] == m_AnchorMax[axis] ? m_SizeDelta[axis] : 0;
}

std::array<Vector3, 4> Area::WorldCorners() const {
    const Rect own = rect();
    const SceneObject& o = object();
    return {
        o.ToWorld({own.x, own.y, 0}),
        o.ToWorld({own.x, own.top(), 0}),
        o.ToWorld({own.right(), own.top(), 0}),
        o.ToWorld({own.right(), own.y, 0}),
    };
}

std::optional<Vector2> Area::ScreenToLocal(Vector2 pixel, const Ref<Camera>& camera) const {
    const Camera::Ray ray = camera ? camera->ScreenRay(pixel) : Camera::Ray{Vector3(pixel, 0), Forward};
    const Matrix4 toLocal = glm::inverse(object().worldMatrix());
    const Vector3 origin(toLocal * Vector4(ray.origin, 1)), direction(toLocal * Vector4(ray.direction, 0));
    // The ray runs along the rectangle's plane and would never meet it; comparing with the ray's
    // length keeps the test independent of the object's scale.
    if (std::abs(direction.z) < 1e-6f * glm::length(direction)) return {};
    const float way = -origin.z / direction.z;
    // Before a camera a negative way lies behind the eye. Without one the ray merely starts at z =
    // 0, and the rectangle may lie on either side.
    if (!std::isfinite(way) || (camera && way < 0)) return {};
    return Vector2(origin + direction * way);
}

bool Area::ContainsScreenPoint(Vector2 pixel, const Ref<Camera>& camera) const {
    const auto point = ScreenToLocal(pixel, camera);
    return point && rect().Contains(*point);
}

Vector2 WorldToScreen(Vector3 point, const Ref<Camera>& camera) { return camera ? Vector2(camera->WorldToScreen(point)) : Vector2(point); }

// ---------------------------------------------------------------------------------------------------------- writing

void Area::anchorMin(Vector2 value) {
    if (value == m_AnchorMin) return;
    m_AnchorMin = value;
    Changed();
}
void Area::anchorMax(Vector2 value) {
    if (value == m_AnchorMax) return;
    m_AnchorMax = value;
    Changed();
}
void Area::pivot(Vector2 value) {
    if (value == m_Pivot) return;
    m_Pivot = value;
    // The size stays as it is, but the places of the children depend on this pivot through
    // AnchorPoint. The flag makes Refresh go down to them all the same.
    m_Fresh = true;
    Changed();
}
void Area::anchoredPosition(Vector2 value) {
    if (value == m_AnchoredPosition) return;
    m_AnchoredPosition = value;
    // A move changes no length, so unlike the other setters this one marks no layout.
    Refresh();
}
void Area::sizeDelta(Vector2 value) {
    if (value == m_SizeDelta) return;
    // A length set from outside replaces the one remembered from before the layout, but only on
    // the axis that really changes.
    for (int axis = 0; axis < 2; ++axis)
        if (value[axis] != m_SizeDelta[axis]) m_OwnLength[axis].reset();
    m_SizeDelta = value;
    Changed();
}

void Area::size(Vector2 value) { sizeDelta(m_SizeDelta + value - size()); }

void Area::Fill() {
    m_AnchorMin = Vector2(0);
    m_AnchorMax = Vector2(1);
    m_AnchoredPosition = m_SizeDelta = Vector2(0);
    m_OwnLength[0] = m_OwnLength[1] = {};
    object().ResetPose();
    m_AnchoredPosition = Vector2(0);                          // the line above has written it
    Changed();
}

void Area::Changed() {
    Refresh();
    MarkLayout(*this);
}

void Area::Give(int axis, float start, float length) {
    // Remembered at the first call only: the lines below make the anchors meet, and ownLength
    // would then take the given length for the own one.
    if (!m_OwnLength[axis]) m_OwnLength[axis] = ownLength(axis);
    const float anchor = float(axis);                         // left or upper edge
    const float pivot = axis == 0 ? m_Pivot.x : 1 - m_Pivot.y;
    // Layouts count downwards and y runs upwards. With start 10, length 40 and pivot.y 0.5 the
    // pivot lies 10 + 20 below the upper edge, so the place is -30.
    const float place = (start + pivot * length) * (axis == 0 ? 1.f : -1.f);
    const bool isAnchored = m_AnchorMin[axis] == anchor && m_AnchorMax[axis] == anchor;
    if (isAnchored && m_SizeDelta[axis] == length && m_AnchoredPosition[axis] == place) return;
    m_AnchorMin[axis] = m_AnchorMax[axis] = anchor;
    m_SizeDelta[axis] = length;
    m_AnchoredPosition[axis] = place;
    Refresh();
}

void Area::GiveLength(int axis, float length) {
    Known();
    // Keeps the anchors: in a span of 300 with a delta of -20 the size is 280; a length of 200
    // gives the delta -100, and 300 - 100 is 200.
    const float delta = m_SizeDelta[axis] + length - m_Size[axis];
    if (delta == m_SizeDelta[axis]) return;
    m_SizeDelta[axis] = delta;
    Refresh();
}

void Area::GiveRoot(std::optional<Vector2> size) {
    if (size == m_RootSize) return;
    m_RootSize = size;
    Refresh();
}

void Area::aspect(AspectRule rule, float ratio) {
    // ApplyAspect divides by the ratio, so one that is not above 0 switches the rule off.
    m_AspectRule = ratio > 0 ? rule : AspectRule::None;
    m_Ratio = ratio;
    Refresh();
}

// ------------------------------------------------------------------------------------------------------- working out

Vector2 Area::AnchorPoint() const {
    const Area* parent = above();
    if (!parent) return Vector2(0);
    parent->Known();
    // Measured from the parent's pivot, the origin of its own units. In a parent 200 wide with
    // pivot 0.5, anchors 0 and 1 and an own pivot of 0.25 give 200 * (0.25 - 0.5) = -50.
    return parent->m_Size * (m_AnchorMin + (m_AnchorMax - m_AnchorMin) * m_Pivot - parent->m_Pivot);
}

void Area::ApplyAspect(Vector2& size, Vector2 room) {
    const Vector2 span = room * (m_AnchorMax - m_AnchorMin);
    switch (m_AspectRule) {
    case AspectRule::None: return;
    case AspectRule::HeightFromWidth: size.y = size.x / m_Ratio; break;
    case AspectRule::WidthFromHeight: size.x = size.y * m_Ratio; break;
    case AspectRule::Inside:
    case AspectRule::Cover: {
        // In a room of 400 x 300 with ratio 2 the width is the tighter side: Inside gives 400 x
        // 200, Cover lets the height decide and gives 600 x 300.
        const bool widthDecides = (room.x < room.y * m_Ratio) == (m_AspectRule == AspectRule::Inside);
        size = widthDecides ? Vector2(room.x, room.x / m_Ratio) : Vector2(room.y * m_Ratio, room.y);
        break;
    }
    }
    // Written back so that span plus delta equals the size in use, which GiveLength relies on.
    m_SizeDelta = size - span;
}

void Area::Refresh() {
    Area* parent = above();
    if (parent) parent->Known();
    const Vector2 room = parent ? parent->m_Size : Vector2(0);
    Vector2 size = m_RootSize ? *m_RootSize : room * (m_AnchorMax - m_AnchorMin) + m_SizeDelta;
    if (!m_RootSize) ApplyAspect(size, room);
    // The flag is cleared before watchers and children run; otherwise their reads through Known
    // would start this method over again.
    const bool wider = size.x != m_Size.x, higher = size.y != m_Size.y, fresh = std::exchange(m_Fresh, false);
    m_Size = size;
    if (!m_RootSize) {
        const Vector2 place = AnchorPoint() + m_AnchoredPosition;
        object().Place(place);
        if (place != m_Place) NoteChange();
        m_Place = place;
    }
    // A mere move ends here, since the children's places are relative to this object.
    if (!wider && !higher && !fresh) return;

    NoteChange();
    const auto& components = object().components();
    for (size_t i = 0; i < components.size(); ++i)
        if (auto* watcher = dynamic_cast<SizeWatcher*>(components[i])) watcher->OnResized(wider || fresh, higher || fresh);
    for (size_t i = 0; i < object().childCount(); ++i)
        if (Area* child = Of(*object().ChildAt(i))) child->Refresh();
}

void Area::Settle() {
    if (m_LayoutPending) LayoutQueue::Run(*this);
}

void Area::Moved(Vector3 position) {
    if (m_RootSize) return;
    // The reverse of the sum in Refresh: when the object is moved directly, the anchored position
    // follows, and the next Refresh leaves it where it was put.
    m_AnchoredPosition = Vector2(position) - AnchorPoint();
    if (m_Place != Vector2(position)) NoteChange();
    m_Place = position;
}

void Area::AddTo(SceneObject& child) { AreaOf(child); }

void Area::Dissolve() {
    if (object().placement == this) object().placement = nullptr;
    Component::Dissolve();
}

// ------------------------------------------------------------------------------------------------------------ hooks

void Area::OnCreated() {
    Known();
    m_LastCanvas = canvas();
}

void Area::OnEnabled() {
    // TellChanges drops a sleeping area from its list but leaves the flag set. It has to be
    // cleared first, or NoteChange would return at once.
    if (std::exchange(m_ChangeNoted, false)) NoteChange();
}

void Area::OnParentChanged() {
    // The remembered lengths belong to the layout of the former parent.
    m_OwnLength[0] = m_OwnLength[1] = {};
    m_Fresh = true;
    Changed();
    if (const auto now = canvas(); now != m_LastCanvas) {
        m_LastCanvas = now;
        TellCanvasChanged(object());
    }
}

void Area::OnChildrenChanged() {
    for (size_t i = 0; i < object().childCount(); ++i)
        if (Area* child = Of(*object().ChildAt(i))) child->Known();
    MarkCanvasOrder(object());
}

// Areas whose components have yet to hear of a change.
static std::vector<Ref<Area>> s_ChangedAreas, s_TellingAreas;

void Area::NoteChange() {
    if (m_ChangeNoted || !object().scene()) return;
    const auto& components = object().components();
    // Areas without a component that listens are never queued, which keeps the list short when
    // many rectangles move.
    if (std::none_of(components.begin(), components.end(), [](Component* c) { return c->classInfo().hooks & HookAreaChanged; })) return;
    m_ChangeNoted = true;
    s_ChangedAreas.emplace_back(this);
}

bool Area::TellChanges() {
    if (s_ChangedAreas.empty()) return false;
    // Changes that handlers cause while being told land in the other list and wait for the next
    // call, so this loop comes to an end.
    s_TellingAreas.swap(s_ChangedAreas);
    for (const auto& area : s_TellingAreas) {
        if (!area || !area->isActive()) continue;             // those that sleep hear of it when they wake
        area->m_ChangeNoted = false;
        const auto& components = area->object().components();
        // A handler may destroy the area or change its components, so both the reference and the
        // count are checked at every step.
        for (size_t i = 0; area && i < components.size(); ++i) {
            Component& component = *components[i];
            const ClassInfo& info = component.classInfo();
            if (component.isActive() && info.hooks & HookAreaChanged) Guard([&] { component.OnAreaChanged(); }, info.name);
        }
    }
    s_TellingAreas.clear();
    return true;
}

} // namespace engine

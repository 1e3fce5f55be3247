/*
 * Turns a row of places into a ribbon mesh. `LineDrawer` takes its places from a list, while
 * `TrailDrawer` records them in `OnLateUpdate` as its object moves. Both make knots in world
 * space, with width and colour picked by how far along each lies, and pass them to `Draw`.
 */
#include "engine/picture/drawers/RibbonDrawer.h"
#include "engine/core/Clock.h"
#include "engine/core/Fields.h"
#include "engine/core/SceneObject.h"

namespace engine {

void RibbonDrawer::fields(Fields& f) {
    Drawer::fields(f);
    f("width", width)("widthAlong", widthAlong)("colours", colours)("isFlat", isFlat);
}

BillboardMesh::Knot RibbonDrawer::KnotAt(Vector3 place, float along) const {
    return {place, width * (widthAlong.keys.empty() ? 1 : widthAlong.At(along)), colours.At(along), along};
}

void RibbonDrawer::Draw(DrawList& list, std::span<const BillboardMesh::Knot> knots) {
    m_Ribbon.Begin();
    // Seen from a point 100000 units higher, a ribbon that faces the eye lies practically level.
    m_Ribbon.AddRibbon(knots, isFlat ? list.eye() + Up * 1e5f : list.eye());
    if (Mesh* mesh = m_Ribbon.Finish()) list.Add(*this, *mesh, 0, MaterialOr("Sprite"), Matrix4(1));
}

template <class Places> static Bounds BoundsOf(const Places& places, float width) {
    // Fewer than two places make no line, so the bounds stay empty.
    if (places.size() < 2) return {};
    Bounds bounds{places.front(), Vector3(width)};
    for (const Vector3 place : places) bounds.Include(Bounds{place, Vector3(width)});
    return bounds;
}

// --------------------------------------------------------------------------------------------------------------- lines

void LineDrawer::fields(Fields& f) {
    RibbonDrawer::fields(f);
    f("places", places)("inWorld", inWorld)("closed", closed);
}

Bounds LineDrawer::bounds() const {
    const Bounds bounds = BoundsOf(places, width);
    return inWorld ? bounds : bounds.Moved(object().worldMatrix());
}

void LineDrawer::Gather(DrawList& list) {
    std::vector<BillboardMesh::Knot> knots;
    // A closed line repeats its first place at the end: 4 places give 5 knots, at 0, 0.25, 0.5,
    // 0.75 and 1. An empty list stays at 0, so the remainder below never divides by zero.
    const size_t count = places.size() + (closed && !places.empty());
    for (size_t i = 0; i < count; ++i) {
        const Vector3 place = places[i % places.size()];
        knots.push_back(KnotAt(inWorld ? place : object().ToWorld(place), count > 1 ? float(i) / float(count - 1) : 0));
    }
    Draw(list, knots);
}

// -------------------------------------------------------------------------------------------------------------- trails

void TrailDrawer::fields(Fields& f) {
    RibbonDrawer::fields(f);
    f("seconds", seconds)("step", step)("emitting", emitting);
}

void TrailDrawer::OnLateUpdate() {
    // Runs even when nothing is emitted, so that a trail that was stopped still fades.
    std::erase_if(m_Places, [&](const Place& place) { return GameNow() - place.since > seconds; });
    if (!emitting) return;
    const Vector3 here = object().worldPosition();
    // Measured from the last kept place, not the last frame, so slow movement adds up until it
    // reaches `step`.
    if (m_Places.empty() || glm::distance(m_Places.back().where, here) >= step) m_Places.push_back({here, GameNow()});
}

Bounds TrailDrawer::bounds() const {
    if (m_Places.empty()) return {};
    // `Gather` starts the ribbon at the object while it emits, ahead of the newest kept place.
    Bounds bounds{object().worldPosition(), Vector3(width)};
    for (const Place& place : m_Places) bounds.Include(Bounds{place.where, Vector3(width)});
    return bounds;
}

void TrailDrawer::Gather(DrawList& list) {
    std::vector<BillboardMesh::Knot> knots;
    if (emitting) knots.push_back(KnotAt(object().worldPosition(), 0));
    // Newest first, so that `along` grows with age: with `seconds` at 2, a place 0.5 s old lies at
    // 0.25.
    for (auto place = m_Places.rbegin(); place != m_Places.rend(); ++place)
        knots.push_back(KnotAt(place->where, float((GameNow() - place->since) / seconds)));
    Draw(list, knots);
}

} // namespace engine

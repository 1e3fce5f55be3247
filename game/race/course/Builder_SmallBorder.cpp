/*
 * Lines a route with posts: BuildRoadBorders clears the old ones and goes from mark to mark, and
 * BuildSide fills one side of each stretch.
 */
#include "game/race/course/Builder_SmallBorder.h"

namespace game {

void Builder_SmallBorder::fields(Fields& f) {
    Component::fields(f);
    f("borderPref", borderPref)("buildingPref", buildingPref)("routeParent", routeParent)("period", period)("width", width);
}

void Builder_SmallBorder::operations(Operations& o) {
    o("BuildRoadBorders", [this] { BuildRoadBorders(); });
}

void Builder_SmallBorder::BuildRoadBorders() {
    if (!borderPref || !buildingPref || !routeParent || period <= 0) return;
    // Every child of this object goes, so keep nothing else under it.
    for (const auto& post : object().children()) Destroy(post);
    const auto marks = routeParent->children();
    for (size_t i = 0; i + 1 < marks.size(); ++i)
        for (const float side : {1.f, -1.f}) BuildSide(marks[i]->worldPosition(), marks[i + 1]->worldPosition(), side);
}

void Builder_SmallBorder::BuildSide(Vector3 start, Vector3 end, float side) const {
    const Vector3 way = Normalized(end - start), left = Normalized(glm::cross(way, Up));
    const Vector3 first = start + (left * (width / 2) + Vector3(0, 0.01f, 0)) * side;
    // A stretch of 2 units with a period of 0.8 gets posts at 0, 0.8 and 1.6. A period of 0 would
    // never end, hence the check in BuildRoadBorders.
    for (float along = 0; along < glm::distance(start, end); along += period)
        Instantiate(borderPref, first + way * along, NoRotation, &object());
}

} // namespace game

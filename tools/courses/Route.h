#pragma once
#include "tools/courses/CourseDescription.h"
#include "tools/courses/Scenery.h"

namespace courses {

/// A place on the road: where it is, where it leads, how it bends.
struct Frame {
    vec3 position, forward, right;
    float bend = 0;                                           // degrees a unit, positive to the right
    /// `x` to the right, `y` up, `z` along the road.
    vec3 At(float x, float y, float z = 0) const { return position + right * x + vec3(0, y, 0) + forward * z; }
};

/// The line that the cars follow: marks 8 units apart, joined by a smooth curve. It begins at the origin along +z.
class Route {
public:
    static constexpr float step = 8;
    struct Mark {
        vec3 position;
        bool straight;                                        // the way that leads to it
    };

    explicit Route(const CourseDescription&);
    float Length() const { return float(marks.size() - 1) * step; }
    /// Also answers for places before the start, where the road comes from.
    Frame At(float distance) const;
    const Stretch& StretchAt(float distance) const;
    struct Neighbour {
        float away = 1e6f;                                    // units to the middle of the road, seen from above
        float height = 0;                                     // of the road there
    };
    /// The nearest part of the road, leaving out what lies within `except` units of `distance`.
    Neighbour Nearest(vec3 point, float distance = 0, float except = -1) const;
    /// Another part of the road beside this place, as behind a hairpin.
    Neighbour Beside(const Frame&, float distance, int side) const;

    std::vector<Mark> marks;

private:
    vec3 Point(float distance) const;
    std::vector<Stretch> m_Stretches;
    std::vector<float> m_Ends;
    std::vector<vec3> m_Line;                                 // the whole road, a point every 2 units
};

} // namespace courses

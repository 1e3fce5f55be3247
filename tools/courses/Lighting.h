#pragma once
#include "tools/courses/CourseDescription.h"
#include "tools/courses/Scenery.h"

namespace courses {

/// The light that never changes: sky, moon and lamps.
class Lighting {
public:
    Lighting(const Mood&, const std::vector<Lamp>&);
    /// `open` is the part of the sky that is seen from there.
    vec3 At(vec3 position, vec3 normal, float open, const std::vector<const Lamp*>& near) const;
    /// The lamps that reach into a box.
    std::vector<const Lamp*> Near(vec3 low, vec3 high) const;

    vec3 ambient, moonlight, moon;                            // the last is a direction

private:
    const std::vector<Lamp>& lamps;
};

} // namespace courses

#pragma once
#include "tools/courses/CourseDescription.h"
#include "tools/courses/Scenery.h"

namespace courses {

/// The light that never changes: sky, moon and lamps.
class Lighting {
public:
    Lighting(const Mood&, const std::vector<Lamp>&);
    /// `open` is the part of the sky that is seen from there.
    glm::vec3 At(glm::vec3 position, glm::vec3 normal, float open, const std::vector<const Lamp*>& near) const;
    /// The lamps that reach into a box.
    std::vector<const Lamp*> Near(glm::vec3 low, glm::vec3 high) const;

    glm::vec3 ambient, moonlight, moon;   // the last is a direction

private:
    const std::vector<Lamp>& lamps;
};

}

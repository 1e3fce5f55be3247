/*
 * Finds group levels by volume name and multiplies them along a path.
 */
#include "engine/sound/Mixer.h"
#include "engine/values/Numbers.h"

namespace engine {

float Mixer::Volume(std::string_view name) const {
    const auto group = std::find_if(groups.begin(), groups.end(), [&](const Group& g) { return g.volume == name; });
    return group == groups.end() ? 1 : group->level;
}

void Mixer::Volume(std::string_view name, float level) {
    for (Group& group : groups)
        if (group.volume == name) group.level = Clamp01(level);
}

float Mixer::LevelOf(std::string_view path) const {
    float level = 1;
    for (const Group& group : groups) {
        // The path must end or go on with a slash after the group's: Master/SE counts for
        // Master/SE/3DAudio, but not for Master/SE2.
        const bool above = path.starts_with(group.path) && (path.size() == group.path.size() || path[group.path.size()] == '/');
        if (above) level *= group.level;
    }
    return level;
}

} // namespace engine

#pragma once
#include <glm/glm.hpp>
#include <stdexcept>
#include <string>
#include <vector>

namespace courses {

using glm::vec3;

/// What the road runs through.
enum class Cover { Open, Tunnel, Bridge, Viaduct, Shed };     // Viaduct: below one; Shed: a roof on pillars
enum class Ground { Grass, Forest, Sand, Stone, Snow, Concrete, Pampas };
enum class LampKind { Arm, Twin, Bulb, Mast };
enum class BridgeKind { Cables, Towers, Plain };

/// Something that stands beside the road again and again.
struct Row {
    std::string kind;                                         // as for landmarks
    float distance;                                           // units from one to the next
};

/// What lies beside the road, from its edge outwards. Lengths in scene units.
struct Side {
    bool kerb = false, rail = false, posts = false, barrier = false;
    float wall = 0, rock = 0;                                 // heights of a concrete wall and of bare rock above it
    float slope = 0;                                          // how far the ground behind rises (or falls) within 25 units
    std::string tree;                                         // empty: none
    float density = 0;                                        // of trees, 1: a closed forest
    float lamps = 0;                                          // distance between street lamps, 0: none
    std::vector<Row> rows;
};

/// A straight or bent piece of road with all that holds along it.
struct Stretch {
    float length = 0, turn = 0, rise = 0;                     // units; degrees, positive to the right; units
    Cover cover = Cover::Open;
    BridgeKind bridge = BridgeKind::Cables;
    Ground ground = Ground::Grass;
    Side left, right;
    vec3 lampColour{1, 0.52f, 0.16f};
    LampKind lamp = LampKind::Arm;
    vec3 tunnelColour{1, 0.47f, 0.12f};                       // of the lamps in tunnels
    int line = 0;                                             // of the description
};

/// A single thing beside or above the road.
struct Landmark {
    float at = 0;                                             // distance along the road
    int side = 0;                                             // -1 left, 1 right, 0 above the road
    std::string kind;
};

struct Mood {
    vec3 zenith{0.01f}, middle{0.02f}, horizon{0.03f};        // the sky from top to bottom, amounts of light
    vec3 glow{0};                                             // a town or the dawn behind the horizon
    float glowAt = 0, glowWidth = 60;                         // degrees from the start direction, positive to the right
    float fog = 0.01f;                                        // part of the view lost a unit
    float moonAt = 0, moonHeight = 0, moonSize = 0;           // degrees; size 0: no moon
    int stars = 0, clouds = 0;
    float mountains = 0;                                      // height of the farthest range, degrees
    float peakAt = 0, peakHeight = 0;                         // degrees; one mountain above all others
    float townAt = 0, townWidth = 0;                          // degrees; lights below the horizon
    int townLights = 0, towers = 0;
    enum class Below { Land, Sea, Clouds } below = Below::Land;   // what the horizon ends on
    vec3 shelter{0.13f, 0.055f, 0.016f};                      // the air in tunnels
    float drops = 1;                                          // how much still falls from trees and roofs
};

struct CourseDescription {
    float height = 0;                                         // of the road's beginning
    std::vector<float> goals;                                 // distances along the road; several races may end at different ones
    Mood mood;
    std::vector<Stretch> stretches;
    std::vector<Landmark> landmarks;
    bool hasLesson = false;                                   // somebody explains the first bend, before it and behind it
};

/// Something wrong in the description, told to its author.
struct CourseMistake : std::runtime_error {
    CourseMistake(int line, const std::string& what) : std::runtime_error(what), line(line) {}
    int line;                                                 // from 1
};

/// Throws a `CourseMistake` for words that mean nothing, for no road at all and for one that no race can be driven on.
CourseDescription ReadCourse(const std::string& text);
/// The same for a road on which nobody races.
CourseDescription ReadSet(const std::string& text);

} // namespace courses

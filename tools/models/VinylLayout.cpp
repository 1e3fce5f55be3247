#include "tools/models/VinylLayout.h"
#include <cmath>

namespace models {

static VinylRegion RegionByNormal(glm::vec3 normal, bool ahead) {
    if (std::abs(normal.z) > std::max(std::abs(normal.x), std::abs(normal.y))) return ahead ? VinylRegion::Front : VinylRegion::Rear;
    return normal.y > std::abs(normal.x) ? VinylRegion::Top : VinylRegion::Side;
}

VinylPart VinylPartOf(const Mesh& mesh, const Face& face) {
    glm::vec3 centre = mesh.Centre(face);
    VinylRegion region = face.region;
    if (region == VinylRegion::ByNormal) region = RegionByNormal(mesh.FlatNormal(face), centre.z > 0);
    switch (region) {
    case VinylRegion::Top: return VinylPart::Top;
    case VinylRegion::Front: return VinylPart::Front;
    case VinylRegion::Rear: return VinylPart::Rear;
    default: return centre.x > 0 ? VinylPart::LeftFlank : VinylPart::RightFlank;
    }
}

/// Keeps a place inside its part, so that no piece shows a strip of its neighbour.
static glm::vec2 Within(glm::vec2 place, glm::vec2 low, glm::vec2 high) {
    constexpr float margin = 0.004f;
    return glm::clamp(place, low + margin, high - margin);
}

glm::vec2 VinylPlace(VinylPart part, glm::vec3 p) {
    constexpr float size = 6;
    constexpr float wheelSize = 0.8f;
    switch (part) {
    case VinylPart::LeftFlank: return Within({3 - p.z, 1.45f - p.y}, {0, 0}, {6, 1.4f}) / size;
    case VinylPart::RightFlank: return Within({3 + p.z, 2.85f - p.y}, {0, 1.4f}, {6, 2.8f}) / size;
    case VinylPart::Top: return Within({3 - p.z, 3.8f + p.x}, {0, 2.8f}, {6, 4.8f}) / size;
    case VinylPart::Front: return Within({1 + p.x, 6.15f - p.y}, {0, 4.8f}, {2, 6}) / size;
    case VinylPart::Rear: return Within({3 - p.x, 6.15f - p.y}, {2, 4.8f}, {4, 6}) / size;
    default: return glm::vec2(0.5f) + glm::vec2(-p.z, -p.y) / wheelSize;
    }
}

} // namespace models

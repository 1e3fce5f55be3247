#include "engine/values/Rect.h"
#include <algorithm>

namespace engine {

bool Rect::Overlaps(const Rect& other) const { return other.x < right() && other.right() > x && other.y < top() && other.top() > y; }

float Bounds::DistanceTo(Vector3 point) const { return glm::distance(point, glm::clamp(point, low(), high())); }

void Bounds::Include(Vector3 point) { *this = Between(glm::min(low(), point), glm::max(high(), point)); }

void Bounds::Include(const Bounds& other) { *this = Between(glm::min(low(), other.low()), glm::max(high(), other.high())); }

Bounds Bounds::Moved(const Matrix4& matrix) const {
    glm::mat3 turn(matrix);
    Vector3 reach = glm::abs(turn[0]) * extents.x + glm::abs(turn[1]) * extents.y + glm::abs(turn[2]) * extents.z;
    return {Vector3(matrix * Vector4(centre, 1)), reach};
}

} // namespace engine

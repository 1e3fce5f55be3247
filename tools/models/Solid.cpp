#include "tools/models/Solid.h"
#include <algorithm>
#include <cmath>

namespace models {

float SmoothMin(float a, float b, float radius) {
    float width = radius * 2.2f;
    float apart = std::abs(a - b);
    if (apart >= width) return std::min(a, b);
    float near = (width - apart) / width;
    return std::min(a, b) - near * near * near * width / 6;
}

float SmoothMax(float a, float b, float radius) { return -SmoothMin(-a, -b, radius); }

static glm::vec3 Gradient(const Solid& solid, glm::vec3 p) {
    constexpr float h = 0.002f;
    float x = solid({p.x + h, p.y, p.z}) - solid({p.x - h, p.y, p.z});
    float y = solid({p.x, p.y + h, p.z}) - solid({p.x, p.y - h, p.z});
    float z = solid({p.x, p.y, p.z + h}) - solid({p.x, p.y, p.z - h});
    return glm::vec3(x, y, z) / (2 * h);
}

float DistanceAlong(const Solid& other, glm::vec3 at, glm::vec3 normal) {
    constexpr float close = 0.06f;
    constexpr float flattest = 0.12f;
    float distance = other(at);
    if (std::abs(distance) > close) return distance * 2;
    glm::vec3 slope = Gradient(other, at);
    slope -= normal * glm::dot(slope, normal);
    return distance / std::max(glm::length(slope), flattest);
}

glm::vec3 Normal(const Solid& solid, glm::vec3 at) {
    glm::vec3 gradient = Gradient(solid, at);
    return gradient / std::max(glm::length(gradient), 1e-6f);
}

glm::vec3 OnSurface(const Solid& solid, glm::vec3 near) {
    constexpr float longest = 0.01f;                          // of one step, where the distance is far from exact
    for (int i = 0; i < 3; ++i) {
        glm::vec3 gradient = Gradient(solid, near);
        glm::vec3 move = gradient * (solid(near) / std::max(glm::dot(gradient, gradient), 0.05f));
        float length = glm::length(move);
        near -= length > longest ? move * (longest / length) : move;
    }
    return near;
}

} // namespace models

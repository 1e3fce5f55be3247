#include "tools/courses/Scenery.h"

namespace courses {

vec3 WithoutDazzling(vec3 light) {
    constexpr float brightest = 0.62f;
    return light * std::min(1.f, brightest / glm::dot(light, vec3(0.299f, 0.587f, 0.114f)));
}

void Solid::Triangle(vec3 a, vec3 b, vec3 c, vec3 colour, vec3 glow, float shine) {
    const vec3 n = glm::cross(b - a, c - a);
    const float size = glm::length(n);
    if (size < 1e-9f) return;
    for (const vec3& p : {a, b, c}) corners.push_back({p, n / size, colour, glow, shine});
}

void Solid::Quad(vec3 a, vec3 b, vec3 c, vec3 d, vec3 colour, vec3 glow, float shine) {
    Triangle(a, b, c, colour, glow, shine);
    Triangle(a, c, d, colour, glow, shine);
}

void Solid::Face(vec3 a, vec3 b, vec3 c, vec3 d, vec3 towards, vec3 colour, vec3 glow, float shine) {
    if (glm::dot(glm::cross(b - a, c - a) + glm::cross(c - a, d - a), towards) > 0) Quad(a, b, c, d, colour, glow, shine);
    else Quad(d, c, b, a, colour, glow, shine);
}

void Solid::Box(vec3 centre, vec3 x, vec3 y, vec3 z, vec3 colour, vec3 glow) {
    const auto face = [&](vec3 n, vec3 u, vec3 v) {
        Quad(centre + n - u - v, centre + n + u - v, centre + n + u + v, centre + n - u + v, colour, glow);
    };
    face(x, y, z), face(-x, z, y), face(z, x, y), face(-z, y, x), face(y, z, x);
    if (glm::length(y) < std::max(glm::length(x), glm::length(z))) face(-y, x, z);
}

void Solid::Tube(vec3 foot, vec3 top, float radius, float topRadius, int sides, vec3 colour, vec3 glow) {
    const vec3 axis = glm::normalize(top - foot), u = glm::normalize(glm::cross(axis, std::abs(axis.y) > 0.8f ? vec3(0, 0, 1) : up)),
               v = glm::cross(axis, u);
    const auto corner = [&](int i, vec3 end, float size, float shade) {
        const float a = 6.2831853f * float(i) / float(sides);
        const vec3 out = u * std::cos(a) + v * std::sin(a);
        return Vertex{end + out * size, out, colour * shade, glow};
    };
    for (int i = 0; i < sides; ++i) {
        const Vertex a = corner(i, foot, radius, 1), b = corner(i + 1, foot, radius, 1), c = corner(i + 1, top, topRadius, 1),
                     d = corner(i, top, topRadius, 1);
        const bool isTurned = glm::dot(glm::cross(b.position - a.position, c.position - a.position), a.normal + b.normal) < 0;
        if (isTurned) Soft(a, c, b), Soft(a, d, c);
        else Soft(a, b, c), Soft(a, c, d);
    }
}

} // namespace courses

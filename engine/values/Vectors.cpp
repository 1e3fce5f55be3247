#include "engine/values/Vectors.h"
#include "engine/values/Numbers.h"
#include <algorithm>
#include <cmath>

namespace engine {

/// Any direction at a right angle to `v`.
static Vector3 Aside(Vector3 v) { return Normalized(glm::cross(v, std::abs(v.x) < 0.6f * glm::length(v) ? Right : Up)); }

static float Wrapped(double radians) {
    float degrees = float(radians * 180 / 3.14159265358979323846);
    if (degrees < 0) degrees += 360;
    return degrees >= 360 ? 0 : degrees + 0.f;                // + 0 turns -0 into 0
}

Quaternion FromEuler(Vector3 degrees) { return AngleAxis(degrees.y, Up) * AngleAxis(degrees.x, Right) * AngleAxis(degrees.z, Forward); }

Vector3 ToEuler(const Quaternion& rotation) {
    glm::dmat3 turned = glm::mat3_cast(glm::normalize(glm::dquat(rotation)));
    double tilt = -turned[2].y;
    double level = std::hypot(turned[0].y, turned[1].y);
    double x = std::atan2(tilt, level);
    if (level < 0.00001)                                      // looks straight up or down: y and z turn about the same line
        return {Wrapped(x), Wrapped(std::atan2(-turned[0].z, turned[0].x)), 0};
    return {Wrapped(x), Wrapped(std::atan2(turned[2].x, turned[2].z)), Wrapped(std::atan2(turned[0].y, turned[1].y))};
}

Quaternion AngleAxis(float degrees, Vector3 axis) {
    axis = Normalized(axis);
    return axis == Vector3(0) ? NoRotation : glm::angleAxis(degrees * ToRadians, axis);
}

Quaternion FromTo(Vector3 from, Vector3 to) {
    from = Normalized(from);
    to = Normalized(to);
    if (from == Vector3(0) || to == Vector3(0)) return NoRotation;
    float facing = glm::dot(from, to);
    if (facing < -0.999999f) return AngleAxis(180, Aside(from));
    return glm::normalize(Quaternion(1 + facing, glm::cross(from, to)));
}

Quaternion LookRotation(Vector3 forward, Vector3 up) {
    forward = Normalized(forward);
    Vector3 right = glm::cross(Normalized(up), forward);
    if (glm::length(right) < 0.00001f) return FromTo(Forward, forward);
    right = Normalized(right);
    return glm::normalize(glm::quat_cast(glm::mat3(right, glm::cross(forward, right), forward)));
}

Vector3 Normalized(Vector3 v) {
    float length = glm::length(v);
    return length > 0 ? v / length : Vector3(0);
}

float Angle(Vector3 a, Vector3 b) { return std::atan2(glm::length(glm::cross(a, b)), glm::dot(a, b)) * ToDegrees; }

float Angle(const Quaternion& a, const Quaternion& b) {
    Quaternion between = glm::conjugate(a) * b;
    return 2 * std::atan2(glm::length(Vector3(between.x, between.y, between.z)), std::abs(between.w)) * ToDegrees;
}

float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) { return Angle(from, to) * Sign(glm::dot(axis, glm::cross(from, to))); }

Vector2 Lerp(Vector2 a, Vector2 b, float t) { return a + (b - a) * Clamp01(t); }

Vector3 Lerp(Vector3 a, Vector3 b, float t) { return LerpFree(a, b, Clamp01(t)); }

Vector4 Lerp(Vector4 a, Vector4 b, float t) { return a + (b - a) * Clamp01(t); }

Quaternion Lerp(const Quaternion& a, const Quaternion& b, float t) {
    Quaternion near = glm::dot(a, b) < 0 ? -b : b;
    return glm::normalize(a + (near - a) * Clamp01(t));
}

Vector3 LerpFree(Vector3 a, Vector3 b, float t) { return a + (b - a) * t; }

Quaternion Slerp(const Quaternion& a, const Quaternion& b, float t) { return SlerpFree(a, b, Clamp01(t)); }

Quaternion SlerpFree(const Quaternion& a, const Quaternion& b, float t) { return glm::normalize(glm::slerp(a, b, t)); }

Vector3 SlerpFree(Vector3 a, Vector3 b, float t) {
    Vector3 from = Normalized(a);
    Vector3 to = Normalized(b);
    Vector3 axis = Normalized(glm::cross(from, to));
    if (axis == Vector3(0)) {
        if (glm::dot(from, to) >= 0) return LerpFree(a, b, t);           // one way, or no way at all
        axis = Aside(from);
    }
    float turn = Angle(from, to) * ToRadians * t;
    Vector3 direction = from * std::cos(turn) + glm::cross(axis, from) * std::sin(turn);
    return direction * LerpFree(glm::length(a), glm::length(b), t);
}

Matrix4 PoseMatrix(Vector3 position, const Quaternion& rotation, Vector3 scale) {
    Matrix4 matrix = glm::mat4_cast(rotation);
    matrix[0] *= scale.x;
    matrix[1] *= scale.y;
    matrix[2] *= scale.z;
    matrix[3] = Vector4(position, 1);
    return matrix;
}

} // namespace engine

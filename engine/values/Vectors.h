#pragma once
#include <glm/gtc/quaternion.hpp>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

namespace engine {

// Left-handed: x right, y up, z forward. Angles in degrees. All begin as zero, a rotation as none.
using Vector2 = glm::vec2;
using Vector3 = glm::vec3;
using Vector4 = glm::vec4;
using Quaternion = glm::quat;
using Matrix4 = glm::mat4;

inline constexpr Vector3 Right(1, 0, 0);
inline constexpr Vector3 Up(0, 1, 0);
inline constexpr Vector3 Forward(0, 0, 1);
inline constexpr Quaternion NoRotation(1, 0, 0, 0);

/// Turns about z, then x, then y.
Quaternion FromEuler(Vector3 degrees);
/// Each angle in 0..360.
Vector3 ToEuler(const Quaternion& rotation);
Quaternion AngleAxis(float degrees, Vector3 axis);
/// The shortest turn that brings one direction onto the other.
Quaternion FromTo(Vector3 from, Vector3 to);
/// No rotation for a zero direction.
Quaternion LookRotation(Vector3 forward, Vector3 up = Up);

/// Zero for a zero vector.
Vector3 Normalized(Vector3 v);
/// In degrees, 0..180; 0 when either is zero.
float Angle(Vector3 a, Vector3 b);
float Angle(const Quaternion& a, const Quaternion& b);
/// In degrees, -180..180, positive when `to` lies clockwise as seen along `axis` from its tip.
float SignedAngle(Vector3 from, Vector3 to, Vector3 axis);

/// `t` is clamped to 0..1; the `Free` forms take any.
Vector2 Lerp(Vector2 a, Vector2 b, float t);
Vector3 Lerp(Vector3 a, Vector3 b, float t);
Vector4 Lerp(Vector4 a, Vector4 b, float t);
Quaternion Lerp(const Quaternion& a, const Quaternion& b, float t);
Vector3 LerpFree(Vector3 a, Vector3 b, float t);
Quaternion Slerp(const Quaternion& a, const Quaternion& b, float t);
Quaternion SlerpFree(const Quaternion& a, const Quaternion& b, float t);
/// Turns the direction and blends the length; finite also for zero and opposite vectors.
Vector3 SlerpFree(Vector3 a, Vector3 b, float t);

Matrix4 PoseMatrix(Vector3 position, const Quaternion& rotation, Vector3 scale);

} // namespace engine

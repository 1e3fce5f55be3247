#pragma once
#include <cstdint>

namespace engine {

inline constexpr float Pi = 3.14159265f;
inline constexpr float ToRadians = Pi / 180;
inline constexpr float ToDegrees = 180 / Pi;

/// Nearest whole number, halves to even.
int Round(float value);
int Floor(float value);
int Ceil(float value);
/// True when the two differ by less than a millionth of the larger one.
bool Near(float a, float b);
float Clamp01(float value);
/// `t` is clamped to 0..1; `LerpFree` takes any.
float Lerp(float a, float b, float t);
float LerpFree(float a, float b, float t);
/// Where `value` lies between the ends, 0..1; 0 when both are equal.
float InverseLerp(float a, float b, float value);
float SmoothStep(float a, float b, float t);
float MoveTowards(float from, float to, float most);
/// The short way from one angle to another, -180..180.
float DeltaAngle(float from, float to);
/// Follows `target` like a damped spring that takes about `seconds`; `speed` is kept by the caller between calls.
float SmoothDamp(float from, float target, float& speed, float seconds, float frame, float mostSpeed = 1e30f);
/// Wraps into 0..length, also from below.
float Repeat(float value, float length);
/// Runs 0..length and back.
float PingPong(float value, float length);
/// 1 for zero.
float Sign(float value);
/// Smooth noise of about 0..1, the same on every machine.
float Noise(float x, float y);

} // namespace engine

#pragma once

namespace game {

/// The four values that decide how a car drives.
struct DriveParameters {
    float topSpeed = 0;
    float acceleration = 0;
    float grip = 0;
    float recovery = 0;

    DriveParameters& operator+=(const DriveParameters& other) {
        topSpeed += other.topSpeed;
        acceleration += other.acceleration;
        grip += other.grip;
        recovery += other.recovery;
        return *this;
    }
    DriveParameters operator*(float factor) const { return {topSpeed * factor, acceleration * factor, grip * factor, recovery * factor}; }
    bool operator==(const DriveParameters&) const = default;
};

} // namespace game

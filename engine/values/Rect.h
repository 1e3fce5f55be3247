#pragma once
#include "engine/values/Vectors.h"

namespace engine {

/// x and y are the lower left corner.
struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    float right() const { return x + width; }
    float top() const { return y + height; }
    Vector2 position() const { return {x, y}; }
    Vector2 size() const { return {width, height}; }
    Vector2 centre() const { return {x + width / 2, y + height / 2}; }
    /// The left and lower edge belong to it, the right and upper one don't.
    bool Contains(Vector2 point) const { return point.x >= x && point.x < right() && point.y >= y && point.y < top(); }
    bool Overlaps(const Rect& other) const;
    bool operator==(const Rect&) const = default;
};

/// An axis-aligned box in space.
struct Bounds {
    Vector3 centre{0}, extents{0};

    Vector3 low() const { return centre - extents; }
    Vector3 high() const { return centre + extents; }
    Vector3 size() const { return extents * 2.f; }
    void Include(Vector3 point);
    void Include(const Bounds& other);
    float DistanceTo(Vector3 point) const;                    // 0 inside
    static Bounds Between(Vector3 low, Vector3 high) { return {(low + high) * 0.5f, (high - low) * 0.5f}; }
    /// The box around this one after it has been moved and turned.
    Bounds Moved(const Matrix4& matrix) const;
};

} // namespace engine

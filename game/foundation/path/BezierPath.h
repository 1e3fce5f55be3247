#pragma once
#include "game/foundation/Game.h"

namespace game {

/// A chain of cubic curves: every third control point lies on the path, the two between are handles.
class BezierPath {
public:
    enum class BezierInterpolationMode { Mode0, Mode1, Mode2 };
    static constexpr float MINIMUM_SQR_DISTANCE = 0.01f;
    static constexpr float DIVISION_THRESHOLD = -0.99f;       // how straight a piece must be, as a product of directions

    int SEGMENTS_PER_CURVE = 10;

    void SetControlPoints(std::vector<Vector3> points);
    const std::vector<Vector3>& GetControlPoints() const { return controlPoints; }
    int curveCount() const { return (int(controlPoints.size()) - 1) / 3; }
    /// Makes the curves pass through every point; `scale` is the length of the handles as a share of the way.
    void Interpolate(const std::vector<Vector3>& points, float scale);

    static Vector3 CalculateBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3);
    Vector3 CalculateBezierPoint(int curve, float t) const;
    /// Mode 2 puts points only where the path bends, the others evenly.
    std::vector<Vector3> GetDrawingPoints(BezierInterpolationMode mode) const;

private:
    std::vector<Vector3> EvenPoints() const;
    std::vector<Vector3> PointsWhereItBends(int curve) const;
    void Divide(int curve, float from, float to, std::vector<Vector3>& points, size_t& place) const;

    std::vector<Vector3> controlPoints;
};

} // namespace game

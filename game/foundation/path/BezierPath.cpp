#include "game/foundation/path/BezierPath.h"
#include <cmath>

namespace game {

void BezierPath::SetControlPoints(std::vector<Vector3> points) { controlPoints = std::move(points); }

void BezierPath::Interpolate(const std::vector<Vector3>& points, float scale) {
    controlPoints.clear();
    if (points.size() < 2) return;
    const size_t last = points.size() - 1;
    for (size_t i = 0; i <= last; ++i) {
        const Vector3 point = points[i];
        if (i == 0) {
            controlPoints.push_back(point);
            controlPoints.push_back(point + (points[1] - point) * scale);
        } else if (i == last) {
            controlPoints.push_back(point - (point - points[i - 1]) * scale);
            controlPoints.push_back(point);
        } else {
            const Vector3 direction = Normalized(points[i + 1] - points[i - 1]);
            controlPoints.push_back(point - direction * (scale * glm::distance(point, points[i - 1])));
            controlPoints.push_back(point);
            controlPoints.push_back(point + direction * (scale * glm::distance(points[i + 1], point)));
        }
    }
}

Vector3 BezierPath::CalculateBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) {
    const float u = 1 - t;
    return p0 * (u * u * u) + p1 * (3 * u * u * t) + p2 * (3 * u * t * t) + p3 * (t * t * t);
}

Vector3 BezierPath::CalculateBezierPoint(int curve, float t) const {
    const size_t first = size_t(curve) * 3;
    return CalculateBezierPoint(t, controlPoints.at(first), controlPoints.at(first + 1), controlPoints.at(first + 2),
                                controlPoints.at(first + 3));
}

std::vector<Vector3> BezierPath::GetDrawingPoints(BezierInterpolationMode mode) const {
    if (mode != BezierInterpolationMode::Mode2) return EvenPoints();
    std::vector<Vector3> all;
    for (int curve = 0; curve < curveCount(); ++curve) {
        auto points = PointsWhereItBends(curve);
        all.insert(all.end(), points.begin() + (curve > 0), points.end());
    }
    return all;
}

std::vector<Vector3> BezierPath::EvenPoints() const {
    std::vector<Vector3> points;
    for (int curve = 0; curve < curveCount(); ++curve)
        for (int k = curve == 0 ? 0 : 1; k <= SEGMENTS_PER_CURVE; ++k)
            points.push_back(CalculateBezierPoint(curve, float(k) / float(SEGMENTS_PER_CURVE)));
    return points;
}

std::vector<Vector3> BezierPath::PointsWhereItBends(int curve) const {
    std::vector<Vector3> points{CalculateBezierPoint(curve, 0), CalculateBezierPoint(curve, 1)};
    size_t place = 1;
    Divide(curve, 0, 1, points, place);
    return points;
}

/// Puts what is needed between two points in front of `place` and moves it on.
void BezierPath::Divide(int curve, float from, float to, std::vector<Vector3>& points, size_t& place) const {
    const float middle = (from + to) / 2;
    const Vector3 left = CalculateBezierPoint(curve, from), right = CalculateBezierPoint(curve, to),
                  between = CalculateBezierPoint(curve, middle);
    const Vector3 way = left - right;
    if (glm::dot(way, way) < MINIMUM_SQR_DISTANCE) return;
    const bool bends = glm::dot(Normalized(left - between), Normalized(right - between)) > DIVISION_THRESHOLD;
    if (!bends && std::abs(middle - 0.5f) >= 0.0001f) return;
    Divide(curve, from, middle, points, place);
    points.insert(points.begin() + std::ptrdiff_t(place), between);
    ++place;
    Divide(curve, middle, to, points, place);
}

} // namespace game

/*
 * Makes a smooth curve from a few points. Draw samples the straight lines between them every
 * centimetre and rounds the corners by averaging. The call operator and Slope then read just these
 * samples, so changed points take effect after another Draw.
 */
#include "tools/models/Curve.h"
#include <algorithm>
#include <cmath>

namespace models {

static constexpr float curveStep = 0.01f;

// Needs two points or more with different x. Outside them the first or last line runs on: (0, 1)
// and (2, 3) give 0.5 at -0.5.
static float Polyline(const std::vector<glm::vec2>& points, float x) {
    size_t i = 1;
    while (i + 1 < points.size() && x > points[i].x) ++i;
    glm::vec2 a = points[i - 1];
    glm::vec2 b = points[i];
    return a.y + (b.y - a.y) * (x - a.x) / (b.x - a.x);
}

/// Mean of the neighbours within `radius`; near the ends of as many as there are on both sides.
static std::vector<float> Averaged(const std::vector<float>& values, int radius) {
    std::vector<float> result(values.size());
    int last = int(values.size()) - 1;
    for (int i = 0; i <= last; ++i) {
        // An equal reach to both sides keeps straight stretches straight and the end values
        // unchanged.
        int reach = std::min({radius, i, last - i});
        float sum = 0;
        for (int k = i - reach; k <= i + reach; ++k) sum += values[size_t(k)];
        result[size_t(i)] = sum / float(2 * reach + 1);
    }
    return result;
}

void Curve::fields(engine::Fields& f) {
    f("points", m_Points)("soft", m_Soft);
    if (!m_Points.empty()) Draw();
}

void Curve::Draw() {
    constexpr float margin = 0.6f;                            // the ends run on straight for this long
    if (m_Points.size() == 1) {
        // Four equal samples are the fewest that CurvePlace can read, and give the same height
        // everywhere.
        m_Samples.assign(4, m_Points[0].y);
        return;
    }
    // less_equal also rejects equal x, by which Polyline would divide by zero.
    if (!std::ranges::is_sorted(m_Points, std::ranges::less_equal(), &glm::vec2::x))
        throw std::invalid_argument("the points are not in ascending order");
    m_Start = m_Points.front().x - margin;
    auto count = size_t((m_Points.back().x + margin - m_Start) / curveStep) + 2;
    m_Samples.resize(count);
    for (size_t i = 0; i < count; ++i) m_Samples[i] = Polyline(m_Points, m_Start + float(i) * curveStep);
    // Three passes of a third each reach `m_Soft` in total: 0.3 m gives 10 samples a pass.
    for (int pass = 0; pass < 3; ++pass) m_Samples = Averaged(m_Samples, int(m_Soft / 3 / curveStep + 0.5f));
}

namespace {

/// The four samples round a position weigh in as a cubic B-spline.
struct CurvePlace {
    const float* samples;
    float t;                                                  // way from the second to the third sample

    CurvePlace(float x, const std::vector<float>& all) {
        // Keeps one sample before and two after the place, so positions beyond the ends get the
        // end's value.
        float clamped = std::clamp(x, 1.f, float(all.size()) - 2.001f);
        samples = &all[size_t(clamped) - 1];
        t = clamped - std::floor(clamped);
    }
};

} // namespace

// The four weights add up to 6; right on a sample they are 1, 4, 1 and 0.
float Curve::operator()(float position) const {
    CurvePlace place((position - m_Start) / curveStep, m_Samples);
    const float* s = place.samples;
    float t = place.t;
    float u = 1 - t;
    float first = u * u * u;
    float second = 3 * t * t * t - 6 * t * t + 4;
    float third = 3 * u * u * u - 6 * u * u + 4;
    return (first * s[0] + second * s[1] + third * s[2] + t * t * t * s[3]) / 6;
}

// The derivative of the same weights, divided by the step to give metres a metre. Right on a
// sample it is half the difference of the two neighbours over the step.
float Curve::Slope(float position) const {
    CurvePlace place((position - m_Start) / curveStep, m_Samples);
    const float* s = place.samples;
    float t = place.t;
    float u = 1 - t;
    return (-u * u * s[0] + (3 * t * t - 4 * t) * s[1] - (3 * u * u - 4 * u) * s[2] + t * t * s[3]) / 2 / curveStep;
}

} // namespace models

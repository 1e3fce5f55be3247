#include "tools/models/BodyShape.h"
#include <algorithm>
#include <cmath>

namespace models {

static float SmoothStep(float t) {
    t = std::clamp(t, 0.f, 1.f);
    return t * t * t * (t * (t * 6 - 15) + 10);
}

float BodyShape::Arch(const AxleDescription& axle, glm::vec3 p) {
    float up = std::max(p.y - axle.tyreRadius, 0.f);
    float along = p.z - axle.z;
    return std::sqrt(up * up + along * along) - axle.arch;
}

static float Flare(const AxleDescription& axle, glm::vec3 p) { return axle.flare * SmoothStep(1 - BodyShape::Arch(axle, p) / axle.reach); }

float BodyShape::Ridges(View view, glm::vec3 p, float across) const {
    constexpr float edge = 0.012f;
    constexpr float fade = 0.5f;
    float sum = 0;
    for (const RidgeDescription& ridge : m_Car.ridges) {
        if (ridge.view != view || p.z < ridge.from || p.z > ridge.to) continue;
        float away = across - ridge.line(p.z);
        float height = std::max(1 - (std::sqrt(away * away + edge * edge) - edge) / ridge.reach, 0.f);
        float ends = SmoothStep((p.z - ridge.from) / fade) * SmoothStep((ridge.to - p.z) / fade);
        sum += ridge.amount * height * height * ends;
    }
    return sum;
}

float BodyShape::Side(glm::vec3 p) const {
    float low = m_Car.sill(p.z);
    float high = m_Car.crest(p.z);
    float half = m_Car.width(p.z) - m_Car.section((p.y - low) / (high - low));
    half += Flare(m_Car.front, p) + Flare(m_Car.rear, p) + Ridges(View::Side, p, p.y);
    return p.x - half;
}

float BodyShape::Top(glm::vec3 p) const {
    float across = p.x / m_Car.width(p.z);
    float deck = m_Car.deck(p.z);
    float rise = SmoothStep((across - m_Car.valley.x) / (m_Car.valley.y - m_Car.valley.x));
    float height = deck + (m_Car.crest(p.z) - deck) * rise - 0.03f * across * across + Ridges(View::Top, p, p.x);
    float slope = m_Car.deck.Slope(p.z);
    return (p.y - height) / std::sqrt(1 + slope * slope);
}

BodyShape::BodyShape(const CarDescription& car) : m_Car(car) {
    if (car.original) m_Original = std::make_shared<BodyShape>(*car.original);
}

float BodyShape::Flat(const CutDescription& cut, glm::vec3 p) const {
    switch (cut.view) {
    case View::Side: return cut.outline.Distance({p.z, p.y});
    case View::Top: return cut.outline.Distance({p.x, p.z});
    case View::Front: return std::max(cut.outline.Distance({p.x, p.y}), m_Car.front.z - p.z);
    default: {
        const float clearOfWheel = cut.depth > 0 ? m_Car.rear.arch + 0.05f : 0;
        return std::max(cut.outline.Distance({p.x, p.y}), p.z - m_Car.rear.z + clearOfWheel);
    }
    }
}

float BodyShape::ShareOfChange(glm::vec3 p) const {
    constexpr float calm = 0.02f, fade = 0.09f, thickness = 0.12f;
    float away = m_Original->Cabin(p);
    for (const CutDescription& cut : m_Car.original->cuts) {
        const bool isBorder =
            IsExchanged(cut.piece) && (cut.depth == 0 || cut.piece == Piece::HeadLights || cut.piece == Piece::TailLights);
        if (!isBorder) continue;
        float outside = m_Original->Flat(cut, p);
        if (cut.view == View::Top) outside = std::max(outside, m_Car.original->deck(p.z) - thickness - p.y);
        if (m_Car.changed == Piece::Body) away = std::min(away, outside);
        else if (m_Car.changed == cut.piece) away = std::min(away, -outside);
    }
    return SmoothStep((away - calm) / fade);
}

float BodyShape::LowerBody(glm::vec3 p) const {
    if (!m_Original) return OwnLowerBody(p);
    const float before = m_Original->LowerBody(p), share = ShareOfChange(p);
    return share > 0 ? glm::mix(before, OwnLowerBody(p), share) : before;
}

float BodyShape::OwnLowerBody(glm::vec3 p) const {
    float nose = p.z - m_Car.nose(p.y) + m_Car.noseBow * p.x * p.x;
    float tail = m_Car.tail(p.y) - p.z + m_Car.tailBow * p.x * p.x;
    float walls = SmoothMax(SmoothMax(Side(p), nose, m_Car.noseCorner), tail, m_Car.tailCorner);
    float open = SmoothMax(walls, Top(p), m_Car.shoulder(p.z));
    return SmoothMax(open, m_Car.sill(p.z) - p.y, 0.03f);
}

float BodyShape::RoofSurface(glm::vec3 p) const {
    float middle = (m_Car.screenTop + m_Car.rearTop) / 2;
    float z = p.z + m_Car.screenBow * p.x * p.x * std::tanh((p.z - middle) * 1.5f);
    float slope = m_Car.roof.Slope(z);
    return (p.y - m_Car.roof(z) + 0.08f * p.x * p.x) / std::sqrt(1 + slope * slope);
}

float BodyShape::CabinSide(glm::vec3 p) const {
    float lean = m_Car.tumblehome;
    float up = SmoothMax(p.y - m_Car.cabinFoot, -0.05f, 0.04f);   // upright further down, so as not to come out of the doors
    return (p.x - m_Car.cabin(p.z) + lean * up + 0.35f * up * up) / std::sqrt(1 + lean * lean);
}

float BodyShape::Cabin(glm::vec3 p) const {
    float open = SmoothMax(SmoothMax(RoofSurface(p), CabinSide(p), m_Car.rail), 0.5f - p.y, 0.05f);
    return SmoothMax(open, m_Car.tail(p.y) - p.z + m_Car.tailBow * p.x * p.x + 0.02f, 0.05f);
}

float BodyShape::Distance(glm::vec3 p) const {
    p.x = std::abs(p.x);
    return SmoothMin(LowerBody(p), Cabin(p), m_Car.blend(p.z));
}

glm::vec3 BodyShape::Direction(View view) {
    switch (view) {
    case View::Front: return {0, 0, -1};
    case View::Rear: return {0, 0, 1};
    case View::Side: return {-1, 0, 0};
    default: return {0, -1, 0};
    }
}

glm::vec3 BodyShape::Find(View view, glm::vec2 at, float depth) const {
    constexpr float outside = 2.7f;                           // from the middle of the car
    glm::vec3 along = Direction(view);
    glm::vec3 p(at, 0);
    if (view == View::Side) p = {0, at.y, at.x};
    else if (view == View::Top) p = {at.x, 0, at.y};
    p -= along * outside;
    for (int i = 0; i < 60; ++i) p += along * std::clamp(Distance(p) * 0.7f, -0.2f, 0.2f);
    return p + along * depth;
}

} // namespace models

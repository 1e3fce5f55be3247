/*
 * Gives the gauge four looks, each through its own UpdateMeter, which the base class calls after
 * it has stored a new value. Needle, scale and clip show the raw value, while the colour bar shows
 * where it lies in the perfect zone. The scale also overrides how the zone is set, since that has
 * to fit whole ticks. Linked objects are optional and are checked before use.
 */
#include "game/race/cars/RPMMeterLooks.h"
#include "engine/interface/canvas/Image.h"
#include "engine/picture/drawers/ParticleDrawer.h"
#include "engine/values/Numbers.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/foundation/path/FollowPath.h"
#include "game/ui/widgets/images/ClipMaskImage.h"
#include "game/ui/widgets/images/RadialSlicer.h"
#include "game/ui/widgets/sliders/ObjectSlider.h"
#include <cmath>

namespace game {

// ------------------------------------------------------------------------------------------------------------ needle

static Vector3 PointOn(const std::vector<Vector3>& points, float way) {
    // The ends are settled first, so the index below cannot be negative. The list must not be
    // empty, which the caller checks.
    if (way >= 1) return points.back();
    if (way <= 0) return points.front();
    const float place = way * float(points.size());
    const size_t last = points.size() - 1;
    // Both indices stop at the last point; there the blend is between that point and itself.
    const size_t from = std::min(size_t(place), last), to = std::min(from + 1, last);
    return glm::mix(points[from], points[to], place - std::floor(place));
}

void NeedleRPMMeter::UpdateMeter(float value) {
    if (!_needle) return;
    const float way = _isInvert ? 1 - value : value;
    if (_meterPath) {
        const auto points = _meterPath->GetBerzierPoints(100);
        if (!points.empty()) _needle->worldPosition(PointOn(points, way));
    }
    const Vector3 angles = _needle->angles();
    const auto turned = [&](float degrees) { return FromEuler(Vector3(angles.x, angles.y, degrees)); };
    // Only the third angle changes. slerp takes the shorter way round, so limits more than 180
    // degrees apart would turn the needle the other way.
    _needle->rotation(glm::slerp(turned(_minDegree), turned(_maxDegree), Clamp01(way)));
}

void NeedleRPMMeter::fields(Fields& f) {
    RPMMeter::fields(f);
    f("_meterPath", _meterPath)("_needle", _needle)("_minDegree", _minDegree)("_maxDegree", _maxDegree)("_isInvert", _isInvert);
}

// ------------------------------------------------------------------------------------------------------------- scale

void ScaleRPMMeter::SetPerfectZone(float min, float max) {
    const float count = float(m_Scales.size());
    if (count == 0) return RPMMeter::SetPerfectZone(min, max);
    // Rounds both ends to whole ticks: with 10 ticks, 0.62 to 0.87 becomes 0.6 to 0.9.
    min = float(Round(count * min)) / count;
    max = float(Round(count * max)) / count;
    SetMinMax(min, max);
    if (!m_ScaleRadialField) return;
    m_ScaleRadialField->SetAmounts({1 - max, 1 - min});
    // The ticks run from the highest value down, so the borders are counted from the top. For 0.6
    // to 0.9 of 10 ticks, good is 4 and perfect is 1: tick 0 gets m_GoodColor, 1 to 3
    // m_PerfectColor and 4 to 9 m_OverColor. Rounding again removes the float error of the
    // division above.
    const int good = Round(count * (1 - min)), perfect = Round(count * (1 - max));
    for (const auto& ticks : {m_Scales, m_ReachedScales})
        for (int i = 0; i < int(ticks.size()); ++i)
            if (const auto& tick = ticks[size_t(i)]) tick->colour(i >= good ? m_OverColor : i >= perfect ? m_PerfectColor : m_GoodColor);
    UpdateMeter(value());
}

void ScaleRPMMeter::UpdateMeter(float value) {
    if (m_ScaleMeter) m_ScaleMeter->normalizedValue(value);
}

void ScaleRPMMeter::fields(Fields& f) {
    RPMMeter::fields(f);
    f("m_ScaleRadialField", m_ScaleRadialField)("m_ScaleMeter", m_ScaleMeter)("m_Scales", m_Scales)("m_ReachedScales", m_ReachedScales);
    f("m_GoodColor", m_GoodColor)("m_PerfectColor", m_PerfectColor)("m_OverColor", m_OverColor);
}

// ------------------------------------------------------------------------------------------------------------ colour

void ColorRPMMeter::OnStart() {
    for (const auto& particles : m_GradientParticles)
        if (particles) gradientMaterials.push_back(particles->ownMaterial());
    // Updates before this one found no materials in the list, so the particles get their first
    // colour here.
    UpdateMeter(value());
}

void ColorRPMMeter::UpdateMeter(float) {
    // The argument can be ignored because the base class stores the value before it calls this.
    const float way = normalizedValue();
    if (m_FillImage) m_FillImage->fillAmount(Lerp(m_MinAmount, m_MaxAmount, way));
    for (const auto& image : m_GradientImages)
        if (image) image->colour(m_ColorGradient.At(way));
    for (const auto& material : gradientMaterials) {
        if (!material) continue;
        Colour colour = m_ColorGradientParticle.At(way);
        // The gradient gives only the hue; the material keeps its own alpha.
        colour.a = material->Get<Colour>(MaterialConstValue::TintColor).a;
        material->Set(MaterialConstValue::TintColor, colour);
    }
}

void ColorRPMMeter::fields(Fields& f) {
    RPMMeter::fields(f);
    f("m_FillImage", m_FillImage)("m_MinAmount", m_MinAmount)("m_MaxAmount", m_MaxAmount)("m_ColorGradient", m_ColorGradient);
    f("m_GradientImages", m_GradientImages)("m_ColorGradientParticle", m_ColorGradientParticle);
    f("m_GradientParticles", m_GradientParticles);
}

// -------------------------------------------------------------------------------------------------------------- clip

void ClipRPMMeter::UpdateMeter(float value) {
    if (m_GaugeFill) m_GaugeFill->clipRange(value);
}

void ClipRPMMeter::fields(Fields& f) {
    RPMMeter::fields(f);
    f("m_GaugeFill", m_GaugeFill);
}

} // namespace game

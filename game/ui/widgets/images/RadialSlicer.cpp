#include "game/ui/widgets/images/RadialSlicer.h"
#include "engine/interface/canvas/Image.h"
#include "engine/values/Numbers.h"

namespace game {

void RadialSlicer::SetAmount(int index, float value, bool isAutoClamp) {
    if (index < 0 || size_t(index) >= m_Amounts.size()) return;
    m_Amounts[size_t(index)] = value;
    if (isAutoClamp) ClampAmount(size_t(index));
    RefleshGraphics();
}

void RadialSlicer::SetAmounts(const std::vector<float>& amounts) {
    std::copy_n(amounts.begin(), std::min(amounts.size(), m_Amounts.size()), m_Amounts.begin());
    RefleshGraphics();
    for (size_t i = 0; i < m_Amounts.size(); ++i) ClampAmount(i);
}

void RadialSlicer::ClampAmount(size_t index) {
    const float least = index > 0 ? m_Amounts[index - 1] : 0, most = index + 1 < m_Amounts.size() ? m_Amounts[index + 1] : 1;
    m_Amounts[index] = std::min(std::max(m_Amounts[index], least), most);
}

float RadialSlicer::GetOneAmount(int index) const {
    if (index < 0 || size_t(index) >= m_Amounts.size()) return 0;
    return m_Amounts[size_t(index)] - (index > 0 ? m_Amounts[size_t(index) - 1] : 0);
}

/// The part that is left lies around the angle, seen from the top.
static void Turn(const Ref<Image>& image, float emptyDegrees, bool invert, float angle) {
    if (!image) return;
    image->fillAmount(1 - emptyDegrees / 360);
    const float origin = float((4 - image->fillOrigin()) % 4) * 90 + (invert ? 180 : 0);
    image->object().angles({0, 0, origin - emptyDegrees / 2 + angle});
}

void RadialSlicer::RefleshGraphics() {
    Turn(m_RadialFrontMask.m_RadialFillImage, m_RadialFrontMask.m_RadialFillDegree, m_RadialFrontMask.m_Invert, 0);
    for (size_t i = 0; i < std::min(m_RadialSets.size(), m_Amounts.size()); ++i) {
        RadialImageSet& set = m_RadialSets[i];
        const float from = i > 0 ? m_Amounts[i - 1] : 0, span = m_Amounts[i] - from;
        const float angle = Lerp(m_MinDegree, m_MaxDegree, from + span / 2) + m_DegreeOffset;
        set.m_RadialMaskDegree = 360 - span * (m_MaxDegree - m_MinDegree);
        Turn(set.m_RadialMaskImage, set.m_RadialMaskDegree, false, angle);
        Turn(set.m_RadialFillImage, set.m_RadialFillDegree, set.m_Invert, angle);
    }
}

void RadialSlicer::RadialImage::fields(Fields& f) {
    f("m_RadialFillDegree", m_RadialFillDegree)("m_Invert", m_Invert)("m_RadialFillImage", m_RadialFillImage);
}

void RadialSlicer::RadialImageSet::fields(Fields& f) {
    RadialImage::fields(f);
    f("m_RadialMaskDegree", m_RadialMaskDegree)("m_RadialMaskImage", m_RadialMaskImage);
}

void RadialSlicer::fields(Fields& f) {
    Component::fields(f);
    f("m_MinDegree", m_MinDegree)("m_MaxDegree", m_MaxDegree)("m_DegreeOffset", m_DegreeOffset);
    f("m_RadialFrontMask", m_RadialFrontMask)("m_Amounts", m_Amounts)("m_RadialSets", m_RadialSets);
}

} // namespace game

#include "game/race/course/PlayerRoute.h"
#include "game/foundation/CatmullRom.h"

namespace game {

void PlayerRoute::fields(Fields& f) {
    SingletonBehaviour::fields(f);
    f("assignedStraitValue", m_StraitValue)("bothEndLength", m_BothEndLength);
}

Ref<SceneObject> PlayerRoute::routeTransform() const { return &object(); }

void PlayerRoute::Initialize() { InitLengths(); }

void PlayerRoute::InitLengths() {
    m_Marks = object().children();
    m_Positions.clear();
    m_Lengths.assign(1, 0);
    for (const auto& mark : m_Marks) {
        if (!m_Positions.empty()) m_Lengths.push_back(m_Lengths.back() + glm::distance(m_Positions.back(), mark->worldPosition()));
        m_Positions.push_back(mark->worldPosition());
    }
    if (m_Marks.empty()) m_Lengths.clear();
}

bool PlayerRoute::IsCurvePoint(int index) const { return std::binary_search(m_CurvePoints.begin(), m_CurvePoints.end(), index); }

// ------------------------------------------------------------------------------------------------------------ places

Vector3 PlayerRoute::GetStartPosition() const { return m_Positions.empty() ? Vector3(0) : Mark(0); }

Vector3 PlayerRoute::GetAimPosition(float length, int& lastIndex) const {
    const int last = int(m_Lengths.size()) - 1;
    if (last < 0) return Vector3(0);
    for (int i = lastIndex + 1; i <= last; ++i) {
        if (m_Lengths[size_t(i)] <= length) continue;
        lastIndex = i - 1;
        return Mark(i);
    }
    return Mark(last);
}

Vector3 PlayerRoute::GetInterpolatedPosition(float length, int index) const {
    const int last = int(m_Positions.size()) - 1;
    if (last < 0) return Vector3(0);
    if (length >= GetFullLength()) return Mark(last);
    const Vector3 from = Mark(index), to = Mark(index + 1);
    Vector3 before = index > 0 ? Mark(index - 1) : 2.f * from - to, behind = index + 2 <= last ? Mark(index + 2) : 2.f * to - from;
    // A long straight beside a curve would bend it.
    if (glm::distance(before, from) > m_StraitValue) before = from - Normalized(from - before) * m_BothEndLength;
    if (glm::distance(behind, to) > m_StraitValue) behind = to + Normalized(behind - to) * m_BothEndLength;
    return CatmullRom::Interpolate(before, from, to, behind, (length - m_Lengths[size_t(index)]) / glm::distance(from, to));
}

Vector3 PlayerRoute::GetInterpolatedCarPosition(float length, int& lastIndex) const {
    if (m_Lengths.empty()) return Vector3(0);
    if (size_t(lastIndex) + 1 >= m_Lengths.size() || length >= m_Lengths[size_t(lastIndex) + 1]) GetAimPosition(length, lastIndex);
    return GetInterpolatedPosition(length, lastIndex);
}

Vector3 PlayerRoute::GetInterpolatedCarPosition(float length, const int& lastIndex) const {
    int index = lastIndex;
    return GetInterpolatedCarPosition(length, index);
}

Vector3 PlayerRoute::GetInterpolatedCarPosition(float length, int lastIndex, const std::function<void(int)>& updateLastIndex) const {
    const Vector3 place = GetInterpolatedCarPosition(length, lastIndex);
    updateLastIndex(lastIndex);
    return place;
}

int PlayerRoute::SegmentAt(float length) const {
    const auto next = std::upper_bound(m_Lengths.begin() + 1, m_Lengths.end(), length);
    return int(next - m_Lengths.begin()) - 1;
}

Vector3 PlayerRoute::GetLookAheadPoint(float length) const {
    return m_Lengths.size() < 2 ? Vector3(0) : GetInterpolatedPosition(length, SegmentAt(length));
}

Vector3 PlayerRoute::FinishPositionFromLength(float length) {
    if (m_Lengths.empty()) return Vector3(0);
    if (length >= GetFullLength()) return m_Positions.back();
    const int index = SegmentAt(length);
    m_GoalDirection = Normalized(Mark(index + 1) - Mark(index));
    return Mark(index) + m_GoalDirection * (length - m_Lengths[size_t(index)]);
}

} // namespace game

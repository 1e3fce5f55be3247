#include "game/race/course/PlayerRoute.h"

namespace game {

// As `DriftTrigger` counts them.
enum : int { MarkLeftIn, MarkRightIn, MarkOut };

void PlayerRoute::Put(const CurveMarkSetup& setup, Vector3 place, int type, std::string name) const {
    if (!setup.driftMark) return;
    const auto mark = Instantiate(setup.driftMark, place + Vector3(0, 0.5f, 0), NoRotation);
    mark->Call("SetTriggerType", type);
    if (!name.empty()) mark->name = std::move(name);
}

void PlayerRoute::SetDriftTimingMark(const CurveMarkSetup& setup) {
    m_CurvePoints.clear();
    m_CurveLength.clear();
    const int count = int(m_Lengths.size());
    const auto segment = [&](int end) { return end > 0 && end < count ? m_Lengths[size_t(end)] - m_Lengths[size_t(end) - 1] : 0; };
    const auto tag = [&](int mark) -> const std::string& { return m_Marks[size_t(mark)]->tag; };

    int straights = 0;                                        // points of straights met so far
    float run = 0;                                            // length of the curve up to here
    bool isInCurve = false, isBeyondGoal = false;
    const auto closeCurve = [&] {
        if (run > 0 && straights > 0) m_CurveLength.push_back(run);
        run = 0;
    };
    for (int i = 0; i < count && !isBeyondGoal; ++i) {
        isBeyondGoal = m_Lengths[size_t(i)] > setup.racelength;
        const bool isStraight = (segment(i) > setup.straitLength && tag(i) != "Curve") || tag(i) == "IgnoreCurve";
        if (!isStraight) {
            m_CurvePoints.push_back(i - 1);
            run += segment(i);
            isInCurve = true;
            continue;
        }
        const Vector3 way = count < 2 ? Vector3(0) : Normalized(i > 0 ? Mark(i) - Mark(i - 1) : Mark(1) - Mark(0));
        if (isInCurve && straights > 0)
            Put(setup, Mark(i - 1) + way * setup.curveOutMarkPosition, MarkOut, "OUT_" + std::to_string(straights));
        if (i + 1 < count && !isBeyondGoal && segment(i + 1) <= setup.straitLength && tag(i + 1) != "IgnoreCurve") {
            const bool turnsRight = glm::dot(Mark(i + 1) - Mark(i), glm::cross(Up, way)) > 0;
            Put(setup, Mark(i) - way * setup.curveInMarkPosition, turnsRight ? MarkRightIn : MarkLeftIn);
        }
        closeCurve();
        ++straights;
        isInCurve = false;
    }
    closeCurve();                                             // the goal lies in a curve, which has its mark already
    m_IsInitialized = true;
}

} // namespace game

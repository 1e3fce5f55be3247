#pragma once
#include "game/foundation/Singleton.h"

namespace game {

/// What the race says of its curves, for the marks that start and end the curve game.
struct CurveMarkSetup {
    float racelength = 0;
    float straitLength = 15;                                  // units; what is longer is straight
    float curveInMarkPosition = 4, curveOutMarkPosition = 4;  // units before the first and behind the last point of a curve
    Ref<SceneObject> driftMark;                               // copied for each mark; none: curves are only measured
};

/// The line that both cars follow: marks in the order of its children. Distances are measured straight from mark to mark; between
/// them the way is a smooth curve. The tags "Curve" and "IgnoreCurve" of a mark decide what its segment's length would leave open.
class PlayerRoute : public SingletonBehaviour<PlayerRoute> {
public:
    /// Measures the marks, which must not move afterwards.
    void Initialize();
    void InitLengths();
    /// Finds the curves and puts the marks of the curve game on the road.
    void SetDriftTimingMark(const CurveMarkSetup& setup);
    bool isInitialized() const { return m_IsInitialized; }

    Ref<SceneObject> routeTransform() const;
    const std::vector<Ref<SceneObject>>& routeMarks() const { return m_Marks; }
    /// From the first mark to each.
    const std::vector<float>& lengths() const { return m_Lengths; }
    float GetFullLength() const { return m_Lengths.empty() ? 0 : m_Lengths.back(); }
    /// Of each curve, in their order.
    const std::vector<float>& CurveLength() const { return m_CurveLength; }
    /// Whether the segment that begins at this mark belongs to a curve.
    bool IsCurvePoint(int index) const;

    Vector3 GetStartPosition() const;
    /// The end of the segment in which `length` lies. `lastIndex` is where the search begins and moves on with it.
    Vector3 GetAimPosition(float length, int& lastIndex) const;
    /// On the curve between mark `index` and the next.
    Vector3 GetInterpolatedPosition(float length, int index) const;
    Vector3 GetInterpolatedCarPosition(float length, int& lastIndex) const;
    /// The same for a look ahead: a constant or a copy, `int(lastIndex)`, stays as it is.
    Vector3 GetInterpolatedCarPosition(float length, const int& lastIndex) const;
    Vector3 GetInterpolatedCarPosition(float length, int lastIndex, const std::function<void(int)>& updateLastIndex) const;
    Vector3 GetLookAheadPoint(float length) const;
    /// On the straight lines between the marks; `GoalDirection` then tells where the road leads there.
    Vector3 FinishPositionFromLength(float length);
    Vector3 GoalDirection() const { return m_GoalDirection; }

    void fields(Fields& f) override;

private:
    Vector3 Mark(int index) const { return m_Positions[size_t(index)]; }
    /// The segment in which `length` lies, from the beginning.
    int SegmentAt(float length) const;
    void Put(const CurveMarkSetup& setup, Vector3 place, int type, std::string name = {}) const;

    std::vector<float> m_Lengths, m_CurveLength;
    std::vector<Ref<SceneObject>> m_Marks;
    std::vector<Vector3> m_Positions;
    std::vector<int> m_CurvePoints;                           // first marks of segments in curves, ascending
    Vector3 m_GoalDirection{0};
    float m_StraitValue = 5, m_BothEndLength = 3;
    bool m_IsInitialized = false;
};

} // namespace game

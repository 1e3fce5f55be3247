#pragma once
#include "game/foundation/Singleton.h"
#include "game/race/driver/Actions.h"

namespace game {

class ActionBox;

/// What the finger does in a race: it holds the pedal down and, in a curve, swipes. The touch receiver tells it here. Beside that it
/// knows the action mark through which the car drives.
class ActionManager : public SingletonBehaviour<ActionManager> {
public:
    // --- the finger; positions in pixels ----------------------------------------------------------------------------
    void UIEvent_UserActionTouch(Vector2 position);
    void UIEvent_OnUntouch();
    /// A step of a drag: -1, 0 or 1 to the right and upwards, at that game time. One gesture gives one answer; another begins with
    /// another direction, after a pause or with the next touch.
    void UIEvent_OnDrag(int horizontalDir, int virticalDir, float distance, double when = GameNow());
    void UIEvent_OnEndDrag() { isDetermined = false; }

    // --- action marks -----------------------------------------------------------------------------------------------
    /// The mark that was left last does not count again.
    void UIEvent_UserTriggerEntered(const Ref<ActionBox>& actionMark);
    void UIEvent_UserTriggerExit();
    void NullTheMark();
    Ref<ActionBox> mark() const { return currentMark; }
    /// Plays them on the mark that was left last.
    void PlayPerfomanceFXes(ActionPerformance perf);
    void ResetCombo();
    /// By the distance to a mark, in pixels of the hit zone.
    static ActionPerformance DriftTimingJudgement(float dist);
    FrameTask ActionUIRoutine();
    FrameTask ActionRoutine();

private:
    Ref<ActionBox> currentMark, previousMark;
    bool isInLongTouch = false;
    bool isDetermined = false;                                // the present gesture has given its answer
    int horizontalPre = 0, virticalPre = 0;
    double lastActionTime = 0;                                // real time of the last drag step
};

} // namespace game

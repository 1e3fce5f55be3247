#pragma once
#include "game/gamedata/GameBehaviour.h"
#include "game/race/ui/result/RaceOutcome.h"

namespace engine {
class Animator;
class Sprite;
}

namespace game {

/// The screens behind a race, one after the other, and then the way to the menu. They show what is in the save data by now.
class UI_RaceEnd : public GameUIBehaviour {
public:
    RaceOutcome outcome;

    /// Writes the large word over the last picture.
    void SetRaceResult(bool isWIn);
    void ShowUI(float Goal_Time, bool WinDecision);

    void fields(Fields& f) override;

private:
    FrameTask ShowResult(bool WinDecision, float Goal_Time);
    FrameTask ShowCourseResult(bool isWin, float goalTime);
    FrameTask ShowBattleResult(bool isWin);
    FrameTask GetCompleteReword();
    FrameTask ShowRewards(std::string title, std::vector<FixedRewardData> rewards);
    FrameTask ShowReward(std::string title, std::string name, std::string note, FixedRewardData reward);
    FrameTask PointRewardResult(std::string rewardTitle, std::vector<Ref<PointRewardMaster>> rewards);
    FrameTask EventLogic();

    Ref<Animator> _winLoseResultAnimator;
};

} // namespace game

#pragma once
#include "game/foundation/Game.h"
#include "game/gamedata/ParameterTotals.h"
#include "game/race/driver/Actions.h"

// What a race tells those who show it. Each of these classes does nothing by itself: a race runs to its end without them.

namespace game {

/// The instruments.
class IRaceHUD {
public:
    virtual ~IRaceHUD() = default;
    virtual void isShowHUD(bool) {}
    /// Shares of the way to the goal.
    virtual void SetRaceProgress(float /*player*/, float /*rival*/) {}
    virtual void SetSongTitle(const std::string&) {}
    /// Engine temperature in percent.
    virtual void SetFuelLiquidColor(float /*remain*/) {}
    /// Speed and temperature beside the finger.
    virtual void SetEnableInfomationView(bool) {}
    virtual void HideInformationView() {}
    virtual void DisplayOverheatMark(bool) {}
};

/// The panel of the curve game.
class ICurveView {
public:
    virtual ~ICurveView() = default;
    virtual void SetActiveInputPanel(bool) {}
    virtual void ShowPointMeter() {}
    /// Share of the points that make the curve amazing.
    virtual void SetPointMeterValue(float /*ratio*/) {}
    virtual void ClosePointMeter() {}
    /// All that are asked for, the next one first.
    virtual void SetActionNotes(const std::vector<RequiredActionType>&) {}
    /// One more at the end, for the one that was answered.
    virtual void ReloadActionNote(RequiredActionType) {}
    virtual void OnFlickResult(ActionPerformance, RequiredActionType /*input*/) {}
    virtual void EndOfFlickGameView(FlickEvaluation) {}
};

/// 3, 2, 1, and how the start went.
class ICountDownView {
public:
    virtual ~ICountDownView() = default;
    virtual void SetCount(int) {}
    virtual void SetCount(int, RocketStartType) {}
};

/// What the agents do for their driver.
class IAgentSkills {
public:
    virtual ~IAgentSkills() = default;
    virtual FrameTask Initialize(Agents /*deck*/) { return {}; }
    virtual void StartOnStraightSkills() {}
    virtual void StopOnStraightSkills() {}
    virtual void StartCurveToStraightSkills() {}
    virtual FrameTask StartSpeedUpAfterDrift() { return {}; }
    virtual void StartOverworkSkills() {}
    virtual void FinishOverworkSkills() {}
};

/// What stands around a race: its beginning, its result, the way out.
class IRaceUI {
public:
    virtual ~IRaceUI() = default;
    virtual IRaceHUD& hudView();
    virtual ICurveView& curveView();

    virtual FrameTask Initialize() { return {}; }
    virtual FrameTask PlayStartCutscene() { return {}; }
    virtual FrameTask CallBackTutorialSettings(int /*showNumber*/) { return {}; }
    virtual void isUpdateHUD(bool) {}
    /// Opens the pause menu; `result` hears whether the player gives up.
    virtual void ShowPauseMenu(std::function<void(bool isSurrender)> /*result*/) {}

    /// Applies and saves the result, then shows it.
    virtual void UIEvent_RaceFinished(bool /*isWin*/) {}
    virtual void SetRaceResult(bool /*isWin*/, bool /*isRetire*/) {}
    virtual void UIEvent_ExitRace() {}
};

} // namespace game

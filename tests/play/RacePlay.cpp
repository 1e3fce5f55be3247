#include "tests/play/RacePlay.h"
#include "engine/input/Input.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/FlickGameManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/ui/screens/MenuGUIRoot.h"

LevelGameManager& RacePlay::race() { return *LevelGameManager::instance(); }
PlayerCarManager& RacePlay::car() { return *PlayerCarManager::instance(); }

void RacePlay::Choose(const std::string& stage, Difficulty difficulty) {
    CurrentDatas& current = *MainManagements::GetCurrentDatas();
    const auto row = MasterDataManager::stages()[stage];
    const RaceLevel& level = row->GetLevelFromDifficulty(difficulty);
    current.currentStageData = stage;
    current.CurrentStageList = row->GetStageParentId();
    current.currentStageDifficulty = difficulty;
    current.CurrentStageEXP = level.rewardExp();
    current.CurrentStageCash = level.rewardMoney();
    current.helperAgent = std::make_shared<AgentState>("AGE_00000004");
    current.raceParameters->SetParams(*row, difficulty);
    ScreenTransition::LoadScene("Race_StageLoader");
}

RacePlay& RacePlay::Enter(const std::string& stage, Difficulty difficulty) {
    Choose(stage, difficulty);
    m_Player.WaitFor<RaceStartCutscene>(60);
    return *this;
}

RacePlay& RacePlay::SkipCutscene() {
    m_Player.Tap("CutsceneOverrayCanvas/Skip").WaitFor([] { return car().accelManager()->isCountDown(); }, 10, "the countdown");
    return *this;
}

void RacePlay::thumb(bool isDown) {
    if (isDown == m_IsDown) return;
    m_IsDown = isDown;
    if (isDown) Input().Press(0, m_Place);
    else Input().Release(0, m_Place);
}

void RacePlay::Swipe() {
    const RequiredActionType asked = race().flickGame()->RequiredActions().front();
    Vector2 way(0);
    if (asked == RequiredActionType::SwipeLeft) way.x = -30;
    if (asked == RequiredActionType::SwipeRight) way.x = 30;
    if (asked == RequiredActionType::SwipeDown) way.y = -30;
    if (asked == RequiredActionType::SwipeUp) way.y = 30;
    thumb(false);
    m_Player.Frames(1);
    thumb(true);
    for (int i = 1; i <= 3; ++i) {
        Input().Move(0, m_Place + way * float(i));
        m_Player.Frames(1);
    }
    Input().Move(0, m_Place);
}

void RacePlay::Pause() {
    const bool wasDown = m_IsDown;
    thumb(false);
    m_Player.Frames(1).Tap("MainCanvas/Pause").Wait(1).Tap("Race_Pause_Menu/Return").WaitFor([] { return Time().scale() > 0; });
    thumb(wasDown);
}

void RacePlay::Until(const std::function<bool()>& condition, const std::function<void()>& play, const std::string& what) {
    for (int frame = 0; !condition(); ++frame) {
        if (frame > 30 * 300) throw PilotLost("five minutes without " + what);
        play();
        m_Player.Frames(1);
    }
}

void RacePlay::DriveToGoal(const std::function<void()>& eachFrame) {
    Until([] { return race().IsFinised(); }, [&] {
        if (eachFrame) eachFrame();
        if (car().accelManager()->isCountDown()) return thumb(car().accelManager()->engineRPM() < 7000);
        thumb(car().temperature < (m_IsDown ? 92 : 70) || car().intoCurve);
        if (!car().intoCurve || ++m_Rest < 12) return;
        m_Rest = 0;
        Swipe();
    }, "a goal");
    thumb(false);
}

void RacePlay::LeaveResult() {
    m_Player.WaitFor([this] { return bool(m_Player.Find("ClearResult_Basic/Close")); }, 30, "the result");
    Until([] { return bool(Find<MenuGUIRoot>()); }, [this] {
        for (const char* button : {"ClearResult_Basic/Skip", "ClearResult_Basic/Close", "Dialog_GetReward/Close", "Dialog_LevelUp/Close"})
            if (m_Player.Find(button) && m_Player.CanTap(button)) m_Player.Tap(button);
    }, "the menu");
    m_Player.WaitFor([] { return !ScreenTransition::isChanging(); }, 60, "touches");
}

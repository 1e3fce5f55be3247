/*
 * Leads a touch driver into a race and through a pause within it. Enter writes the stage, the
 * difficulty and a fixed helper into CurrentDatas before the loader scene is asked for, then waits
 * for the cutscene; it returns itself, so that SkipCutscene can follow in one chain.
 */
#include "tests/play/RacePlay.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"

void RacePlay::Choose(const std::string& stage, Difficulty difficulty) {
    CurrentDatas& current = *MainManagements::GetCurrentDatas();
    current.ChooseStage(*MasterDataManager::stages()[stage], difficulty);
    current.helperAgent = std::make_shared<AgentState>("AGE_00000004");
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

void RacePlay::Pause() {
    const bool wasDown = m_IsDown;
    // wasDown is read first, because the last line has to put the thumb back as it was.
    thumb(false);
    m_Player.Frames(1).Tap("MainCanvas/Pause").Wait(1).Tap("Race_Pause_Menu/Return").WaitFor([] { return Time().scale() > 0; });
    thumb(wasDown);
}

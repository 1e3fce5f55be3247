/*
 * Walks one full round by the names of the controls and checks the fuel, the stored best time and
 * the time shown in the list. The lambda go taps, counts the tap and waits for the screen that
 * follows; after the race the back key leads home screen by screen. The steps depend on each
 * other, so their order is fixed.
 */
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "tests/play/GameRun.h"
#include "tests/play/RacePlay.h"
#include <gtest/gtest.h>

/// What a player does a hundred times: from the car at home to the road and back to the list, where the new time stands.
TEST(RoundPlayTest, HomeCourseHelperRaceAndBack) {
    constexpr const char* stage = "STG_B_00000001_01";
    GameRun game(GameRun::DeviceWithContent());
    Pilot& player = game.player;
    game.ReachMenu();
    game.ArriveAt("Menu_Infomation");                         // once in each run
    player.Press(Key::Escape);
    game.ArriveAt("Menu_Home");

    const ServerSaveData& save = *StatusDataBase::current();
    const int fuel = save.playerState.Stamina();
    int taps = 0;
    const auto go = [&](const char* control, const char* screen) {
        player.Tap(control);
        ++taps;
        // The last tap leads to no menu screen but into the race, so it passes null and the start
        // cutscene is awaited instead.
        if (screen) game.ArriveAt(screen);
    };
    go("Menu_Home/Race", "Menu_Stage");
    go("Menu_Stage/List/Modes/0", "Menu_Stage_L");
    go("Menu_Stage_L/List/Rows/0", "Menu_Stage_L_M");
    go("Menu_Stage_L_M/List/Rows/0", "Menu_Stage_Helper");
    go("Menu_Stage_Helper/List/Rows/3", "Menu_Stage_Organize");
    go("Menu_Stage_Organize/Go", nullptr);
    EXPECT_LE(taps, 6);
    player.WaitFor<RaceStartCutscene>(60);
    // The fuel has to be paid by the time the cutscene runs, not at the goal.
    EXPECT_EQ(save.playerState.Stamina(), fuel - MasterDataManager::stages()[stage]->GetLevelFromDifficulty(Difficulty::Easy).useGas());

    RacePlay play(player);
    play.SkipCutscene().DriveToGoal();
    const float time = RacePlay::race().raceTime();
    play.LeaveResult();
    game.ArriveAt("Menu_Stage_L_M");
    EXPECT_EQ(save.stageState[stage]->GetBestTime(Difficulty::Easy), time);
    const auto row = player.Find("Menu_Stage_L_M/List/Rows/1/Time");        // the next course has opened above it
    // Stops the test here, because the next line reads through row.
    ASSERT_TRUE(row);
    EXPECT_EQ(row->Get<Label>()->text(), MenuGUIUtility::GetFormattedTime(time));
    for (const char* screen : {"Menu_Stage_L", "Menu_Stage", "Menu_Home"}) {
        player.Press(Key::Escape);
        game.ArriveAt(screen);
    }
}

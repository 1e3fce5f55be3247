#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "tests/play/GameRun.h"
#include "tests/play/RacePlay.h"
#include <gtest/gtest.h>

/// From the modes through a rival and the road to the points, by touch.
TEST(BattlePlayTest, HubRivalHelperRaceAndPoints) {
    GameRun game(GameRun::DeviceWithContent());
    Pilot& player = game.player;
    const auto go = [&](const char* control, const char* screen) {
        player.Tap(control);
        game.ArriveAt(screen);
    };
    game.ReachMenu();
    game.ArriveAt("Menu_Infomation");
    player.Press(Key::Escape);
    game.ArriveAt("Menu_Home");

    const ServerSaveData& save = *StatusDataBase::current();
    const PvAI_State& battles = save.pvAIState;
    StatusDataBase::current()->pvAIState.challengingPlayCount(3);       // a new player waits for the first one
    const int fuel = save.playerState.Stamina();
    go("Menu_Home/Race", "Menu_Stage");
    go("Menu_Stage/List/Modes/3", "Menu_Stage_RegularBattle");
    player.Tap("Menu_Stage_RegularBattle/List/Rows/0");
    game.Answer("挑戦権を1つ", 2);
    game.ArriveAt("Menu_Stage_RivalSelect");
    player.Tap("Menu_Stage_RivalSelect/List/Rows/1");
    game.Answer("この相手と", 2);
    game.ArriveAt("Menu_Stage_Helper");
    go("Menu_Stage_Helper/List/Rows/2", "Menu_Stage_Organize");
    RaceLevel slow;
    slow.bronzeGoalTime(90);                                  // so that even this driver wins
    MainManagements::GetCurrentDatas()->raceParameters->raceLevel(slow);
    player.Tap("Menu_Stage_Organize/Go").WaitFor<RaceStartCutscene>(60);
    EXPECT_EQ(battles.challengingPlayCount(), 2);
    EXPECT_EQ(save.playerState.Stamina(), fuel - 1);

    const int presents = save.presentState.Length();
    RacePlay play(player);
    play.SkipCutscene().DriveToGoal();
    play.LeaveResult();
    game.ArriveAt("Menu_Stage_RegularBattle");
    const int points = MasterDataManager::stages()["STG_A_00000001_01"]->GetLevelFromDifficulty(Difficulty::Easy).rewardExp();
    EXPECT_EQ(battles.myPoint(), points);
    EXPECT_EQ(battles.winCount(), 1);
    EXPECT_EQ(battles.winningStreak(), 1);
    EXPECT_EQ(save.presentState.Length(), presents + 1) << "these points are enough for the first reward";
    go("Entry/Rewards", "Menu_Stage_RegularBattle_PointReward");
    player.Press(Key::Escape);
    game.ArriveAt("Menu_Stage_RegularBattle");
    go("Record/History", "Menu_Stage_RegularBattle_History");
    EXPECT_TRUE(player.Find("Menu_Stage_RegularBattle_History/List/Rows/0"));
}

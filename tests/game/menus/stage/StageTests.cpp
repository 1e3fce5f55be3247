/*
 * Plays the way to a race through the stage menus, from the areas over courses and helpers to the
 * start. A test first puts the save and the shared current() data in order, then opens a screen by
 * name, taps widgets by path and waits to arrive at the next screen. The screens hand the choice
 * on through current(), so a test that opens a later screen directly has to fill those fields
 * itself.
 */
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RaceParameters.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

constexpr const char* area = "STG_B_00000001";
constexpr const char* firstCourse = "STG_B_00000001_01";
constexpr const char* secondCourse = "STG_B_00000001_02";

/// On the way to a race.
class StageTest : public HomeTest {
protected:
    // Reads the price for Easy only. ARaceNeedsFuel never picks a difficulty, so its numbers hold
    // as long as the menu stands at Easy from the start.
    static int gasOf(const char* stage) { return MasterDataManager::stages()[stage]->GetLevelFromDifficulty(Difficulty::Easy).useGas(); }
    std::string text(const std::string& path) { return world->TextOf(path); }
    void OpenCourses(const char* group = area) {
        current().CurrentStageList = group;
        world->Open("Menu_Stage_L_M");
    }
};

} // namespace

TEST_F(StageTest, TheNewestAreaStandsFirst) {
    save().stageState.AddOrIgnore(std::make_shared<StagesState>("STG_B_00000002_01"))->SetAllNew(true);
    world->Open("Menu_Stage");
    player().Tap("Menu_Stage/List/Modes/0");
    world->Arrive("Menu_Stage_L");
    player().Tap("Menu_Stage_L/List/Rows/1");                 // the older one
    world->Arrive("Menu_Stage_L_M");
    EXPECT_EQ(current().CurrentStageList, area);
    player().Press(Key::Escape);
    world->Arrive("Menu_Stage_L");
    player().Tap("Menu_Stage_L/List/Rows/0");
    world->Arrive("Menu_Stage_L_M");
    EXPECT_EQ(current().CurrentStageList, "STG_B_00000002");
}

TEST_F(StageTest, AnAreaThatHasJustOpenedComesNext) {
    save().stageState.AddOrIgnore(std::make_shared<StagesState>("STG_B_00000002_01"))->SetAllNew(true);
    world->Open("Menu_Stage_L");
    current().openedArea = "STG_B_00000002";
    OpenCourses();
    player().Tap("Dialog_Basic/Button1");
    world->Arrive("Menu_Stage_L");
    player().Tap("Menu_Stage_L/List/Rows/0");
    world->Arrive("Menu_Stage_L_M");
    EXPECT_EQ(current().CurrentStageList, "STG_B_00000002");
    // The course screen is entered a second time here, so openedArea must have been used up by the
    // first visit.
    EXPECT_FALSE(MenuGUIDialogParameter::isOpen()) << "it is said once";
}

TEST_F(StageTest, EachDifficultyShowsItsOwnRecords) {
    const auto first = save().stageState.AddOrIgnore(std::make_shared<StagesState>(firstCourse));
    first->SetAllNew(false);
    first->SetBestTime(Difficulty::Easy, 30);
    // This course takes row 0, which leaves the first course and its time in row 1.
    save().stageState.AddOrIgnore(std::make_shared<StagesState>(secondCourse, true))->SetAllNew(true);
    OpenCourses();
    // Best times are seconds: 30 is shown as 0 minutes, 30 seconds and 0 hundredths.
    EXPECT_EQ(text("List/Rows/1/Time"), "00'30'00") << "the last course that opened comes first";
    // A tap on the difficulty that is already lit moves on to the next: Hard is chosen, then its
    // lit button leads to Extra, for which no time was set. Two frames let the rows be filled anew
    // before they are read.
    player().Tap("Menu_Stage_L_M/Hard").Tap("Lit/HardLit").Frames(2);
    EXPECT_NE(text("List/Rows/1/Time").find("未走行"), std::string::npos);
    world->Open("Menu_Stage");
    OpenCourses();
    EXPECT_TRUE(player().Find("Lit/ExtraLit")) << "the choice stays";
    player().Tap("Lit/ExtraLit").Frames(2);
    EXPECT_EQ(text("List/Rows/1/Time"), "00'30'00") << "after the highest comes the lowest";
    player().Tap("Menu_Stage_L_M/Normal").Tap("List/Rows/0");
    world->Arrive("Menu_Stage_Helper");
    EXPECT_EQ(current().currentStageData, secondCourse);
    EXPECT_EQ(current().currentStageDifficulty, Difficulty::Normal);
    const RaceLevel& level = MasterDataManager::stages()[secondCourse]->GetLevelFromDifficulty(Difficulty::Normal);
    EXPECT_EQ(current().CurrentStageCash, level.rewardMoney());
    EXPECT_EQ(current().CurrentStageEXP, level.rewardExp());
    EXPECT_EQ(current().raceParameters->raceLevel().bronzeGoalTime(), level.bronzeGoalTime());
}

TEST_F(StageTest, WhatWasLostIsNotComplete) {
    // Gives each course of the area a best time measured against the bronze goal time. With a goal
    // of 60, -1 stores 59 and wins, while 1 stores 61 and counts as lost.
    const auto finish = [](Difficulty difficulty, float behindRival) {
        for (const std::string& id : MasterDataManager::stageParents()[area]->stageIds()) {
            const float rival = MasterDataManager::stages()[id]->GetLevelFromDifficulty(difficulty).bronzeGoalTime();
            save().stageState[id]->SetAllNew(false);
            save().stageState[id]->SetBestTime(difficulty, rival + behindRival);
        }
    };
    const auto badge = [this](const std::string& screen) {
        world->Open(screen);
        return player().Find(screen + "/List/Rows/0/Badge/Status")->Get<Image>()->sprite();
    };
    for (const Difficulty won : {Difficulty::Easy, Difficulty::Normal, Difficulty::Hard}) finish(won, -1);
    finish(Difficulty::Extra, 1);
    current().CurrentStageList = area;
    current().currentStageDifficulty = Difficulty::Extra;
    // At this point Extra is lost on each course and the three others are won. The course row goes
    // by the chosen difficulty, while the area row is already cleared; only the win at Extra makes
    // it completed.
    EXPECT_EQ(badge("Menu_Stage_L_M"), MenuGUIConstDatas::clear());
    EXPECT_EQ(badge("Menu_Stage_L"), MenuGUIConstDatas::clearedStatusIcon());
    finish(Difficulty::Extra, -1);
    EXPECT_EQ(badge("Menu_Stage_L_M"), MenuGUIConstDatas::clearedStatusIcon());
    EXPECT_EQ(badge("Menu_Stage_L"), MenuGUIConstDatas::completedStatusIcon());
}

TEST_F(StageTest, ARaceNeedsFuel) {
    const int almost = gasOf(firstCourse) - 1;
    save().playerState.Stamina(almost);
    save().itemState.staminaRecoveryTicket(1);
    OpenCourses();
    player().Tap("List/Rows/0").Wait(1).Tap("Dialog_Basic/Button1").Wait(1);            // no refill
    EXPECT_EQ(shownKey(), "Menu_Stage_L_M");
    EXPECT_EQ(current().currentStageData, "");
    player().Tap("List/Rows/0").Wait(1).Tap("Dialog_Basic/Button3").Wait(1).Tap("Dialog_Basic/Button1");      // a ticket
    world->Arrive("Menu_Stage_Helper");
    EXPECT_EQ(save().itemState.staminaRecoveryTicket(), 0);
    // A ticket adds a whole tank to what is left, even past the maximum: 4 left and a maximum of
    // 10 make 14.
    EXPECT_EQ(save().playerState.Stamina(), almost + save().playerState.maxStamina()) << "the start takes it, not the choice";

    // Exactly the price is enough, so no dialog stands in the way this time.
    save().playerState.Stamina(almost + 1);
    OpenCourses();
    player().Tap("List/Rows/0");
    world->Arrive("Menu_Stage_Helper");
}

TEST_F(StageTest, TheFirstDailyRacesAreFree) {
    save().playerState.Stamina(0);
    // Two of three free plays are used. With an empty tank, only the third one can let the tap
    // through.
    save().dailyState.playCount(2);
    world->Open("Menu_Stage_Daily");
    EXPECT_EQ(player().Find("Menu_Stage_Daily/List/Rows/1/Badge/Status")->Get<Image>()->sprite(), MenuGUIConstDatas::newStatusIcon());
    player().Tap("Menu_Stage_Daily/List/Rows/1");
    world->Arrive("Menu_Stage_Helper");
    EXPECT_EQ(current().CurrentStageList, "STG_D_00000001") << "Monday follows Sunday";

    save().dailyState.playCount(3);
    world->Open("Menu_Stage_Daily");
    EXPECT_EQ(text("Menu_Stage_Daily/Free/FreePlays"), "0/3");
    player().Tap("Menu_Stage_Daily/List/Rows/1").Wait(1);
    EXPECT_TRUE(MenuGUIDialogParameter::isOpen());
}

TEST_F(StageTest, TheWayBackFindsTheSameHelpers) {
    world->Open("Menu_Stage_Helper");
    player().Tap("Menu_Stage_Helper/Switch").Tap("Menu_Stage_Helper/Switch").Frames(2);
    const std::string name = text("List/Rows/2/Page1/User/UserName");
    EXPECT_EQ(name.size(), std::string("プレイヤー No.00000").size());
    const std::string agent = text("List/Rows/2/Page1/AgentName");
    player().Tap("Menu_Stage_Helper/List/Rows/2");
    world->Arrive("Menu_Stage_Organize");
    EXPECT_EQ(current().helperAgent->GetMaster()->name(), agent);
    player().Press(Key::Escape);
    world->Arrive("Menu_Stage_Helper");
    // The list must be kept while the player is away; if it were drawn anew, another name could
    // stand in this row.
    EXPECT_EQ(text("List/Rows/2/Page1/User/UserName"), name);
}

TEST_F(StageTest, TheStartTakesFuelOnceAndNeverMoreThanThereIs) {
    current().currentStageData = firstCourse;
    current().CurrentStageList = area;
    current().CurrentStageUseGas = gasOf(firstCourse);
    // One less than the price. Opening this screen directly passes by the check at the courses,
    // and the start then takes what there is: with a price of 5 and 4 in the tank, 4 are paid and
    // 0 remain, not -1.
    const int fuel = gasOf(firstCourse) - 1;                  // a battle asks for none beforehand
    save().playerState.Stamina(fuel);
    world->Open("Menu_Stage_Organize");
    player().Tap("Menu_Stage_Organize/Go").Frames(1);
    EXPECT_EQ(save().playerState.Stamina(), 0);
    EXPECT_EQ(current().paidStamina, fuel) << "who can't race gets back what was taken";
}

TEST_F(StageTest, AFreeDailyRaceTakesNoFuel) {
    current().CurrentStageList = "STG_D_00000001";
    current().currentStageData = "STG_D_00000001_01";
    // A price is set on purpose: if the free play were overlooked, the tank would fall from 10 to
    // 5.
    current().CurrentStageUseGas = 5;
    save().playerState.Stamina(10);
    save().dailyState.playCount(2);
    world->Open("Menu_Stage_Organize");
    player().Tap("Menu_Stage_Organize/Go").Frames(1);
    EXPECT_EQ(save().playerState.Stamina(), 10);
    EXPECT_EQ(current().paidStamina, 0);
}

TEST_F(StageTest, WhatTheContentLacksIsLeftOut) {
    // The content has no such group, so the screen has to show its Nothing widget instead of
    // failing on a lookup.
    OpenCourses("STG_B_99999999");
    EXPECT_TRUE(player().Find("Menu_Stage_L_M/Nothing"));
    current().currentStageData = "STG_B_99999999_01";
    world->Open("Menu_Stage_Organize");
    EXPECT_FALSE(isInteractable("Menu_Stage_Organize/Go"));
    player().Press(Key::Escape);
    world->Arrive("Menu_Stage_L_M");
    ExpectSound("a course that is gone");
}

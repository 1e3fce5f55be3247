/*
 * Checks the pause menu: its two buttons, the choice of music and what is locked in the tutorial.
 * The fixture gives the player three songs for the race and chooses a stage. Open then stops the
 * clock, starts the menu and lets it settle, after which the tests tap buttons by their path and
 * read the answer that the menu's callback leaves in result.
 */
#include "engine/core/Clock.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/OptionState.h"
#include "game/race/Classes.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/ui/hud/MenuGUI_Race_PauseMenu.h"
#include "game/sound/SoundManager.h"
#include "game/ui/dialogs/DialogShade.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

namespace {

class PauseMenuTest : public testing::Test {
protected:
    void SetUp() override {
        const auto& music = MasterDataManager::bgms();
        // The saved list is emptied first, so the playlist is exactly the first three songs.
        BgmListState& owned = GameWorld::save().bgmState;
        owned.Clear();
        for (int i = 0; i < 3; ++i) owned.Add(std::make_shared<BgmState>(music[i]->id()))->isPlayRace(true);
        Choose("STG_B_00000001_01");
    }
    static void Choose(const std::string& stage) { MainManagements::GetCurrentDatas()->currentStageData = stage; }
    void Open() {
        // The menu can be opened several times in a test, so a manager that is already there is
        // kept. A new one is disabled so that no race runs.
        if (!LevelGameManager::instance()) NewObject("Race")->Add<LevelGameManager>()->enabled(false);
        // The old answer has to go, or waiting for the next one would end at once.
        result.reset();
        Time().scale(0);
        world.Start(MenuGUI_Race_PauseMenu::ShowPauseMenu([this](bool isSurrender) { result = isSurrender; }));
        world.Settle();
    }
    std::string song() { return world.player.Find("Race_Pause_Menu/Song")->Get<Label>()->text(); }
    std::string Name(int i) { return MasterDataManager::bgms()[i]->name(); }

    GameWorld world{{.addClasses = AddRaceClasses}};
    std::optional<bool> result;
};

} // namespace

TEST_F(PauseMenuTest, ItsTwoButtonsAnswerAndTheCarsAreSilentMeanwhile) {
    // Return comes again after Surrender to show that the menu opens and answers anew.
    for (const auto& [button, isSurrender] : {std::pair{"Return", false}, {"Surrender", true}, {"Return", false}}) {
        Open();
        EXPECT_EQ(SoundManager::se3DVolume(), 0);
        world.player.Tap("Race_Pause_Menu/" + std::string(button)).WaitFor([&] { return result.has_value(); });
        EXPECT_EQ(*result, isSurrender);
        if (!isSurrender) EXPECT_FALSE(DialogShade::isSeen()) << "nobody drives in the dark";
        EXPECT_EQ(SoundManager::se3DVolume(), 1);
    }
}

TEST_F(PauseMenuTest, MusicGoesRoundInTheRacePlaylist) {
    // Set before the menu opens, so that it begins with the last of the three songs. From there
    // Right wraps round to the first, and Left goes back across the same end.
    OptionState::SetPrePlayedBgmId(MasterDataManager::bgms()[2]->id(), PlayListCategory::Race);
    Open();
    EXPECT_EQ(song(), Name(2));
    world.player.Tap("Race_Pause_Menu/Right");
    EXPECT_EQ(song(), Name(0));
    world.player.Tap("Race_Pause_Menu/Left");
    EXPECT_EQ(song(), Name(2));
}

TEST_F(PauseMenuTest, WithoutMusicToChooseTheArrowsRest) {
    // SetUp has filled the list, so it is emptied again before the menu opens.
    GameWorld::save().bgmState.Clear();
    Open();
    EXPECT_EQ(song(), "");
    EXPECT_FALSE(world.player.Find("Race_Pause_Menu/Left")->Get<Button>()->interactable());
}

TEST_F(PauseMenuTest, InTheTutorialNobodyGivesUp) {
    GameWorld::save().playerState.SetTutorialClear(false);
    Open();
    EXPECT_FALSE(world.player.Find("Race_Pause_Menu/Surrender")->Get<Button>()->interactable());
}

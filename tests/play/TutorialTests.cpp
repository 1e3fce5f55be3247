/*
 * Plays the tutorial in three ways: with a disturbance at each new step, with impatient taps, and
 * with endings that come too early. The fixture starts the tutorial and keeps the stored save in
 * own; ExpectOwnSave then compares both the save in memory and the one on the device with it.
 * GuidedPlayer does what the navigator asks and reports each step to a callback, where the tests
 * step in.
 */
#include "engine/data/JsonText.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/files/PreferenceStore.h"
#include "engine/input/Input.h"
#include "engine/interface/controls/Button.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/status/ServerSaveData.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/GuidedPlayer.h"
#include "game/menus/gacha/GachaLogic.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/net/boot/MenuGUI_Title.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/sound/SoundManager.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIHighlight.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/play/GameRun.h"
#include <gtest/gtest.h>
#include <random>
#include <set>

namespace {

// The text on the device, while Save gives the object in memory. During the tutorial the two
// differ, and that is what the tests watch.
std::string StoredSave() { return Preferences().GetText(StatusDataBase::saveDataKey); }
ServerSaveData& Save() { return *StatusDataBase::current(); }
std::string ShownKey() { return MenuGUIContentBase::current() ? MenuGUIContentBase::current()->object().name : "a race"; }

/// A new player practises with the navigator. The own save must be the same afterwards, and on the device at any moment.
class TutorialPlayTest : public testing::Test {
protected:
    TutorialPlayTest() {
        game.ReachMenu(true);
        own = StoredSave();
        EXPECT_NE(own, "");
        EXPECT_TRUE(TutorialManager::isTutorial());
    }

    Pilot& player() { return game.player; }

    /// In fractions of the screen from the upper left.
    Rect light() { return MenuGUIHighlight::GetFollowRect(player().Find("Highlight/Hole")->Get<Area>()); }

    /// Everywhere beside the light.
    void TapAstray() {
        const Rect light = this->light();
        // A grid of 17 rows by 9 columns, from 0.02 to 0.98 and from 0.06 to 0.94. The light is
        // measured from above but taps from below, hence 1 - y.
        for (float y = 0.02f; y < 1; y += 0.06f)
            for (float x = 0.06f; x < 1; x += 0.11f) {
                const bool isLit = x >= light.x && x <= light.x + light.width && y >= light.y && y <= light.y + light.height;
                if (!isLit) player().TapAt(Vector2(x, 1 - y) * TheDisplay().size());
            }
    }

    /// From the light to the left, in place of a tap: what lies there may turn its page.
    void SwipeFromLight() {
        const Vector2 from = Vector2(light().x + light().width / 2, 1 - light().y - light().height / 2) * TheDisplay().size();
        const Vector2 to = from - Vector2(80, 0);
        // A frame passes after each step, so that the game sees press, move and release one after
        // the other.
        Input().Press(0, from);
        player().Frames(1);
        Input().Move(0, to);
        player().Frames(1);
        Input().Release(0, to);
        player().Frames(1);
    }

    /// The slots of the car's parts lie in the light of the button that fits the new engine.
    void TurnSlots() {
        player().Tap("Slots/Right").Drag("Bench/Slots", {-300, 0}).Wait(0.5);
        EXPECT_TRUE(player().Find("Menu_Customize_Performance/Install")->Get<Button>()->interactable());
    }

    /// A long look at somebody who was drawn leads to another screen, and back.
    void LookAtAgent() {
        const auto arrive = [this](const std::string& screen) {
            player().WaitFor([&] { return ShownKey() == screen && MenuGUIContentBase::current()->isScreenControlPossible(); }, 10, screen);
            player().Wait(1);
        };
        player().Hold("Results/0", 1);
        arrive("Menu_Agent_Detail");
        player().Tap("Menu_Agent_Detail/CloseButton");
        arrive("Menu_Gacha_Result_Agent");
        TapAstray();
    }

    void Pause() {
        for (const bool paused : {true, false}) {
            game.engine.Pause(paused);
            player().Frames(1);
        }
    }

    void LoseConnection() {
        ThisDevice().PretendReachability(Reachability::None);
        player().Frames(10);
        ThisDevice().PretendReachability(Reachability::Local);
    }

    void ExpectOwnSave(const std::string& after) const {
        EXPECT_FALSE(TutorialManager::isTutorial()) << after;
        EXPECT_FALSE(TutorialManager::instance()) << after;
        EXPECT_FALSE(GachaLogic::gachaDropExtension()) << after;
        EXPECT_EQ(ToJson(Save()), own) << after;
        EXPECT_EQ(StoredSave(), own) << after;
    }

    GameRun game{GameRun::DeviceWithContent()};
    std::string own;
};

TEST_F(TutorialPlayTest, NothingLeadsAstray) {
    std::set<std::string> known;
    GuidedPlayer(player()).Follow([&](const std::string& what) {
        const auto state = TutorialManager::state();
        if (what == "light" && player().CanTap("Menu_Customize_Performance/Install")) TurnSlots();
        // State, screen and event together name a step. One that has been seen before returns in
        // the next line, so each disturbance comes once per step; only TurnSlots, which stands
        // above, runs at each report.
        const std::string screen = ShownKey(), step = std::to_string(int(state)) + " " + screen + ": " + what;
        if (!known.insert(step).second) return;
        if (what == "light") TapAstray();
        if (what == "light" && screen == "Menu_Gacha_Result_Agent") LookAtAgent();
        player().Press(Key::Escape);
        Pause();
        if (!what.starts_with("Dialog_Basic")) LoseConnection();        // its message would be of the same kind
        EXPECT_FALSE(what.starts_with("Dialog_Navi") && player().Find("Race_Pause_Menu")) << "below the navigator's words; " << step;
        if (what.starts_with("Dialog_Navi") && LevelGameManager::instance())
            EXPECT_EQ(SoundManager::se3DVolume(), 0) << "cars that stand still sound on; " << step;
        // After the taps, the back key, the pause and the lost connection, the screen and the
        // state must be those from before.
        EXPECT_EQ(ShownKey(), screen) << step;
        EXPECT_EQ(TutorialManager::state(), state) << step;
        if (state == TutorialState::CanStartPhase && screen == "Menu_Customize")
            EXPECT_FALSE(Save().carState[1]->customizeState.front()->vinyls.empty()) << "the navigator's gift stays on the car";
        EXPECT_EQ(StoredSave(), own) << "a kill now would cost the player's save; " << step;
    });
    game.Settle();
    ExpectOwnSave("the whole tutorial");
    EXPECT_EQ(MenuGUIRoot::current()->screenHistory().front(), "Menu_Home");
}

/// They press anywhere whenever there is nothing to do, also between a message and the light.
TEST_F(TutorialPlayTest, ImpatientFingersFindNoWayOut) {
    // The fixed seed gives the same taps in each run, so a failure can be repeated.
    std::mt19937 dice(5);
    std::uniform_real_distribution<float> anywhere(0, 1);
    const double began = Time().realNow();
    int pages = 0;
    // Adds 4 seconds of reading for each page: 120 seconds and 15 pages make (120 + 60) / 60 = 3
    // minutes.
    const auto minutes = [&] { return (Time().realNow() - began + pages * 4) / 60; };       // with time to read
    const auto look = [&](const std::string& what) {
        pages += what == "Dialog_Navi/Next";
        if (what == "race") EXPECT_LT(minutes(), 1.5) << "to the road";
        if (what == "light") SwipeFromLight();
    };
    // The second callback is the impatience: it taps a random point of the screen whenever the
    // guide has nothing to do.
    GuidedPlayer(player()).Follow(look, [&] { player().TapAt(Vector2(anywhere(dice), anywhere(dice)) * TheDisplay().size()); });
    EXPECT_LT(minutes(), 6);
    game.Settle();
    ExpectOwnSave("the whole tutorial");
}

FrameTask Fail() {
    // Waits a frame first, so that the exception comes out of the running task and not out of the
    // call that starts it.
    co_await NextFrame();
    throw std::runtime_error("a failure during the tutorial");
}

TEST_F(TutorialPlayTest, WhateverEndsItBringsBackThePlayersOwnSave) {
    // Expects to be on the title, so the ending before it must have led there. The new cash makes
    // the own save differ from the earlier one, and own is read again once the tutorial has begun.
    const auto practiseAgain = [this] {
        player().Tap("Title/GoMenu");
        game.Arrive<MenuGUIRoot>();
        Save().playerState.Cash(4321);                        // earned in between
        MenuGUIRoot::current()->LoadScreenContent("Menu_MenuList");
        player().Tap("Menu_MenuList/List/Rows/Practise");
        game.Answer("練習しますか", 2).Settle();
        own = StoredSave();
        EXPECT_EQ(TutorialManager::state(), TutorialState::FirstPhase);
        // Save now gives the tutorial's data: the cash earned before must not show up in it.
        EXPECT_NE(Save().playerState.Cash(), 4321);
    };
    // Changes the practice save only. If it leaked into the player's own, the comparison after the
    // failure would find the 77.
    Save().playerState.Cash(77);
    MuteLog(true);
    MainManagements::GetMainManagements()->Start(Fail());
    game.Answer("").Arrive<MenuGUI_Title>();
    MuteLog(false);
    ExpectOwnSave("a failure");

    practiseAgain();
    ScreenTransition::LoadScene("DownloadAssets");            // the server has new content
    game.Arrive<MenuGUI_Title>();
    ExpectOwnSave("a download");

    practiseAgain();
    // Ended from the code in the middle of the first phase, without a failure or a change of
    // scene. The cash from before the practice has to be there again.
    TutorialManager::instance()->EndTutorial();
    game.Settle();
    ExpectOwnSave("a third tutorial");
    EXPECT_EQ(Save().playerState.Cash(), 4321);
}

} // namespace

/*
 * Runs a whole engine and plays it through `Pilot`, which taps buttons and tools as a person would
 * and throws `PilotLost` when it cannot. The fixture builds a menu whose buttons add their names
 * to `tapped`, so a test reads from it which ones were hit and in what order. The last test
 * restarts the engine and checks what is left of the first run.
 */
#include "engine/core/PerRun.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/EventSystem.h"
#include "engine/run/FullEngine.h"
#include "engine/run/Pilot.h"
#include "engine/run/Tools.h"
#include <gtest/gtest.h>

using namespace engine;

namespace {

class Piloted : public testing::Test {
protected:
    Piloted() {
        NewObject("events")->Add<EventSystem>();
        menu = NewObject("Menu");
        menu->Add<Canvas>();
        menu->Add<GraphicRaycaster>();
    }
    Ref<engine::Button> AddButton(const std::string& name, Vector2 place) {
        const auto object = NewObject(name, menu);
        AreaOf(*object).anchoredPosition(place);
        object->Add<Image>();
        const auto button = object->Add<engine::Button>();
        // The name is copied, as the parameter may be gone by the time of a tap.
        button->onClick.Add(button, [this, name] { tapped += name; });
        return button;
    }
    // Made before the constructor's body runs, which already needs it for its objects.
    FullEngine engine{{.tools = true}};
    Ref<SceneObject> menu;
    std::string tapped;
};

TEST_F(Piloted, TapsWhatAPersonCouldTap) {
    AddButton("Race", {0, 300});
    AddButton("Shop", {0, -300});
    Pilot player(engine);
    player.Tap("Menu/Race").Tap("Shop");
    EXPECT_EQ(tapped, "RaceShop");
    EXPECT_THROW(player.Tap("Menu/Garage"), PilotLost);
    const auto cover = NewObject("Cover", menu);
    AreaOf(*cover).Fill();
    cover->Add<Image>();
    player.Frames(1);
    try {
        player.Tap("Race");
        ADD_FAILURE() << "tapped through a cover";
    } catch (const PilotLost& lost) {
        EXPECT_NE(std::string(lost.what()).find("Menu/Cover lies above"), std::string::npos) << lost.what();
    }
    EXPECT_THROW(player.WaitFor([] { return false; }, 0.5), PilotLost);
}

TEST_F(Piloted, ToolsArePressedInPixelsFromTheUpperLeft) {
    class Cheats : public Component {
    public:
        int wins = 0;
        void OnUpdate() override { wins += Tools().Button({20, 30, 200, 60}, "win"); }
    };
    const auto cheats = NewObject("cheats")->Add<Cheats>();
    Pilot player(engine);
    // The first tap is where the button would lie if rows counted from below, 960 - 60 = 900, and
    // has to miss; only the second may win.
    player.Frames(2).TapAt({120, 960 - 60}).TapAt({120, 60});
    EXPECT_EQ(cheats->wins, 1);
}

TEST_F(Piloted, ARestartBeginsLikeTheProgram) {
    static PerRun<int> races(0);
    int starts = 0;
    engine.Begin([&] {
        ++starts;
        NewObject("main");
    });
    *races = 5;
    KeepAcrossScenes(FindObject("main"));
    engine.Frame(0.1);
    engine.Restart();
    EXPECT_EQ(*races, 0);
    EXPECT_EQ(starts, 2);
    // The menu was made by the fixture and not in `Begin`, so nothing brings it back.
    EXPECT_FALSE(menu);
    EXPECT_EQ(Time().frameCount(), 0u);
    engine.Frame(0.1);
    EXPECT_TRUE(FindObject("main"));
}

} // namespace

#include "engine/animation/Animator.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/body/CarManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/status/OptionState.h"
#include "game/menus/customize/exterior/MenuGUI_Menu_Customize_Exterior.h"
#include "game/ui/dialogs/MenuGUISwitchSelectDialog.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

class CustomizeTest : public HomeTest {
protected:
    using Stage = MenuGUI_IncludeCar;

    CustomizeTest() {
        for (const char* car : {"CAR_00000001", "CAR_00000002", "CAR_00000003"}) cars().AddOrIgnore(std::make_shared<CarState>(car));
        for (const auto& part : MasterDataManager::performances()) parts().AddOrIgnore(std::make_shared<PerformancePartsState>(part->id()));
    }
    static CarListState& cars() { return save().carState; }
    static PerformancePartsListState& parts() { return save().performanceState; }

    void TapTo(const std::string& control, const std::string& screen) {
        player().Tap(control);
        world->Arrive(screen);
    }
    int skinOf(int icon) { return player().Find("Icons/Rows/0/" + std::to_string(icon))->Get<ComponentSkinner>()->currentSkin(); }
    std::string text(const std::string& label) { return world->TextOf(label); }
};

} // namespace

TEST_F(CustomizeTest, AnotherCarWithABetterEngineIsTheOneOfTheNextRace) {
    world->Open("Menu_Home");
    WaitForCar();
    const std::string ridden = cars().currentSelectRideCar()->id();
    TapTo("Tabs/Customize", "Menu_Customize");
    WaitForCar();
    EXPECT_FALSE(isInteractable("Menu_Customize/Ride")) << "it is this car already";
    player().Tap("Menu_Customize/Car/Right");
    WaitForCar();
    const auto chosen = Stage::currentCarState();
    ASSERT_NE(chosen->id(), ridden);
    EXPECT_EQ(text("Car/CarName"), chosen->GetMaster()->name());
    EXPECT_EQ(cars().currentSelectRideCar()->id(), ridden) << "only looked at";
    const std::string before = text("Figures/TopSpeed/Value");

    TapTo("Menu_Customize/Tuning", "Menu_Customize_Performance");
    EXPECT_TRUE(Stage::instancedCar() && Stage::instancedCar()->enabled());
    EXPECT_FALSE(isInteractable("Bench/Install"));
    player().Tap("Icons/Rows/0/1").Frames(2);
    EXPECT_EQ(skinOf(1), 2);
    player().Tap("Bench/Install").Frames(2);
    EXPECT_EQ(skinOf(1), 1);
    EXPECT_FALSE(isInteractable("Bench/Install"));
    TapTo("BackPlace/Back", "Menu_Customize");
    const std::string fitted = chosen->currentSelectPerformanceCustomState()->engine();
    EXPECT_NE(fitted, PerformanceCustomState().engine());
    EXPECT_EQ(Stage::currentCarState(), chosen) << "the way back keeps the choice";
    EXPECT_NE(text("Figures/TopSpeed/Value"), before);

    player().Tap("Menu_Customize/Ride").Frames(2);
    EXPECT_FALSE(isInteractable("Menu_Customize/Ride"));
    player().Press(Key::Escape);
    world->Arrive("Menu_Home");
    WaitForCar();
    EXPECT_EQ(text("Menu_Home/Name/CarName"), chosen->GetMaster()->name());
    Kill();
    EXPECT_EQ(cars().currentSelectRideCar()->id(), chosen->id());
    EXPECT_EQ(cars().currentSelectRideCar()->currentSelectPerformanceCustomState()->engine(), fitted);
}

TEST_F(CustomizeTest, PatternsRunRoundAndBelongToTheChosenCar) {
    const auto car = cars().currentSelectRideCar();
    car->customizeState[1]->body_Paint_Color = {200, 30, 40, 255};
    car->currentCustomizeState(7);                            // does not exist
    world->Open("Menu_Customize");
    WaitForCar();
    EXPECT_EQ(text("Looks/Number"), "1/5");
    const auto first = Stage::instancedCar();
    player().Tap("Looks/Right").Tap("Setups/Left").Frames(2);
    EXPECT_EQ(car->currentCustomizeState(), 1);
    EXPECT_EQ(car->currentPerformanceCustomStateIndex(), 4);
    EXPECT_EQ(text("Setups/Number"), "5/5");
    WaitForCar();
    EXPECT_FALSE(first) << "the other look is seen";
    player().Tap("Car/Left").Frames(2);
    const std::string last = std::to_string(cars().Length());
    EXPECT_EQ(text("Car/Number"), last + "/" + last);
    EXPECT_EQ(text("Looks/Number"), "1/5") << "every car has its own";
    EXPECT_EQ(car->currentCustomizeState(), 1);

    TapTo("Menu_Customize/Exterior", "Menu_Customize_Exterior");
    const auto editor = Find<MenuGUI_Menu_Customize_Exterior>();
    EXPECT_EQ(editor->currentEditCarIndex, cars().Length() - 1);
    EXPECT_EQ(editor->currentEditPatternIndex, 0);
}

TEST_F(CustomizeTest, OneCarGivesWayToTheNextWithoutAGap) {
    world->Open("Menu_Customize");
    WaitForCar();
    const auto standing = [] {
        return std::ranges::count_if(FindAll<CarManager>(), [](const auto& car) { return glm::length(car->object().worldPosition()) < 1; });
    };
    int longest = 0;
    for (int tap = 0; tap < 2 * cars().Length(); ++tap) {
        player().Tap("Car/Right");
        int frames = 0;
        for (; Stage::isInstancingCarOrGarage(); ++frames) {
            ASSERT_EQ(standing(), 1) << "tap " << tap << ", frame " << frames;
            player().Frames(1);
        }
        EXPECT_TRUE(player().Find("Name/Letters")->Get<MeshDrawer>()->enabled()) << "the wall behind it is bare after tap " << tap;
        if (tap > cars().Length()) longest = std::max(longest, frames);
    }
    EXPECT_LT(longest, 12) << "frames for a car that was there before";

    player().Tap("Car/Right");
    WaitForCar();
    player().Tap("Tabs/Home").WaitFor([] {
        return shownKey() == "Menu_Home" && MenuGUIContentBase::current()->Get<Animator>()->GetBool("Show");
    });
    EXPECT_TRUE(Stage::instancedCar()) << "home opens with the car that was only looked at";
}

/// As fast as a thumb can: what is seen in the end is what was chosen last, whatever was half built.
TEST_F(CustomizeTest, HastyTapsEndWithTheRightCar) {
    world->Open("Menu_Customize");
    for (int frames = 0; frames < 12; ++frames) {
        player().Tap("Car/Right").Frames(frames);
        if (frames % 4 == 1) player().Tap("Looks/Right");
    }
    TapTo("Menu_Customize/Tuning", "Menu_Customize_Performance");
    player().Frames(2).Press(Key::Escape);
    world->Arrive("Menu_Customize");
    WaitForCar();
    const auto car = cars()[std::stoi(text("Car/Number")) - 1];
    EXPECT_EQ(Stage::currentCarState(), car);
    ASSERT_TRUE(Stage::instancedCar());
    EXPECT_TRUE(Stage::setParts()->IsInstancedData(car.get(), *car->currentSelectExteriorCustomState()));
    EXPECT_EQ(FindAll<CarManager>().size(), 1u);
    ExpectSound("hasty taps");
}

TEST_F(CustomizeTest, AnEngineThatStartsWhileTuningStopsWithIt) {
    const auto isRunning = [this] { return bool(player().Find("GarageCar/Engine")); };
    world->Open("Menu_Customize");
    WaitForCar();
    TapTo("Menu_Customize/Tuning", "Menu_Customize_Performance");
    Stage::DestroyCar();
    Stage::LoadCar(false);                                    // as when the last one was left half built
    player().WaitFor(isRunning, 30, "the engine");
    world->Open("Menu_MenuList");
    EXPECT_FALSE(isRunning());
}

TEST_F(CustomizeTest, APartIsFittedAlsoWhenTheGameEndsThere) {
    world->Open("Menu_Customize");
    TapTo("Menu_Customize/Tuning", "Menu_Customize_Performance");
    player().Tap("Icons/Rows/0/1").Frames(2).Tap("Bench/Install").Frames(2);
    world->engine.Pause(true);
    player().Frames(1);
    Kill();
    EXPECT_NE(cars().currentSelectRideCar()->currentSelectPerformanceCustomState()->engine(), PerformanceCustomState().engine());
}

TEST_F(CustomizeTest, WhatIsOnlyTriedGoesWithItsSlot) {
    OptionState::SetPerformanceListBaseExtract(PartsType::Engine, false);     // other lists don't show them
    const auto fitted = [] { return *cars().currentSelectRideCar()->currentSelectPerformanceCustomState(); };
    const PerformanceCustomState before = fitted();
    TapTo("Tabs/Customize", "Menu_Customize");
    TapTo("Menu_Customize/Tuning", "Menu_Customize_Performance");
    const std::string name = text("Chosen/PartsName");
    player().Tap("Icons/Rows/0/1").Frames(2);
    EXPECT_NE(text("Chosen/PartsName"), name);
    player().Tap("Slots/Left").Wait(0.6);                     // before the first comes the last
    EXPECT_EQ(text("Slots/Title"), "タイヤ");
    player().Tap("Slots/Right").Wait(0.6);
    EXPECT_EQ(text("Chosen/PartsName"), name);
    EXPECT_FALSE(isInteractable("Bench/Install"));

    player().Tap("Slots/Right").Wait(0.6).Tap("Icons/Rows/0/1").Frames(2).Tap("Bench/Install");
    TapTo("Tabs/Home", "Menu_Home");                          // any way out keeps it
    const PerformanceCustomState after = fitted();
    EXPECT_EQ(after.engine(), before.engine());
    EXPECT_NE(after.airfilter(), before.airfilter());
    EXPECT_EQ(ConfigDatas::PartsIdToPartsType(after.airfilter()), PartsType::AirFilter);
}

TEST_F(CustomizeTest, TuningCountsPlusValuesAsTheRaceDoes) {
    const auto first = parts()["PRT_COMMON_EN_00000001"], second = parts()["PRT_COMMON_EN_00000002"];
    first->plusValue(5);
    EXPECT_LT(first->GetDriveParameters(false).topSpeed, second->GetDriveParameters(true).topSpeed);
    EXPECT_GT(first->GetDriveParameters(true).topSpeed, second->GetDriveParameters(true).topSpeed);
    cars().currentSelectRideCar()->currentSelectPerformanceCustomState()->engine(second->id());
    world->Open("Menu_Customize_Performance");
    const auto isEngine = [](const auto& part) { return ConfigDatas::PartsIdToPartsType(part->id()) == PartsType::Engine; };
    player().Tap(icon(int(std::ranges::count_if(parts(), isEngine)) - 1)).Frames(2);         // the oldest one
    EXPECT_EQ(text("Chosen/PartsName"), first->GetMaster()->name());
    EXPECT_NE(text("Figures/TopSpeed/Value").find("(+"), std::string::npos);
}

TEST_F(CustomizeTest, ListsOfPartsAreSortedAndLeaveKindsOut) {
    const auto pressFirst = [this](const std::string& title) {
        player().Tap("Menu_Performance_Synthetic/Sort");
        player().WaitFor([this] { return player().CanTap("Dialog_SwitchSelect/Close"); }, 5, "the dialog");
        const SceneObject& dialog = Find<MenuGUISwitchSelectDialog>()->object();
        const auto isMeant = [&](const auto& toggle) {
            return toggle->object().IsBelow(dialog) && toggle->template GetBelow<Label>()->text() == title;
        };
        const auto toggles = FindAll<Toggle>();
        (*std::ranges::find_if(toggles, isMeant))->OnClick({});
        player().Tap("Dialog_SwitchSelect/Close").Wait(1);
    };
    parts()["PRT_COMMON_EN_00000002"]->level(9);
    parts()["PRT_COMMON_TR_00000002"]->level(7);
    world->Open("Menu_Performance_Synthetic");
    pressFirst("レベル順");
    EXPECT_EQ(text("Icons/Rows/0/1/Caption"), "Lv.9");
    pressFirst("");                                           // kinds have drawings instead of words; engines come first
    EXPECT_EQ(text("Icons/Rows/0/1/Caption"), "Lv.7");
    EXPECT_FALSE(OptionState::GetPerformanceListBaseExtract(PartsType::Engine));
    world->Open("Menu_Home");
    EXPECT_FALSE(parts()["PRT_COMMON_TR_00000002"]->isNew());
    EXPECT_GT(std::ranges::count_if(parts(), [](const auto& part) { return part->isNew(); }), 0) << "nobody scrolled that far";

    OptionState::performanceListBaseInverseOrder(false);      // turned round in another list
    world->Open("Menu_Performance_Synthetic");
    EXPECT_EQ(text("Icons/Rows/0/1/Caption"), "Lv.1");
}

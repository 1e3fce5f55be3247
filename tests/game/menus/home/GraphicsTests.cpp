/*
 * Chooses picture settings by touch and checks what they do to the cameras and the whole picture.
 * Choices are made on the settings screen, measured on the screens that show the car, and measured
 * once more after a kill.
 */
#include "engine/files/PreferenceStore.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/Pictures.h"
#include "game/gamedata/status/OptionState.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

class GraphicsTest : public HomeTest {
protected:
    /// Taps a step, counted from the left.
    void Choose(const std::string& setting, int step) {
        const std::string place = setting + "/Steps/Step" + std::to_string(step);
        player().Tap(setting + "/Steps");                     // scrolls there
        // Corners 0 and 2 lie opposite each other, so half their sum is the middle of the step.
        // The tap goes to that pixel, since it is the strip below that takes the touch.
        const auto corners = AreaOf(*player().Find(place)).WorldCorners();
        player().TapAt(WorldToScreen((corners[0] + corners[2]) * 0.5f, MenuWorld::root().canvasCamera()));
    }
    /// How sharp the car is on that screen.
    float SharpnessIn(const std::string& key) {
        world->Open(key);
        return MainCamera()->sharpness;
    }
};

} // namespace

TEST_F(GraphicsTest, WhatIsChosenIsSeenAndStays) {
    EXPECT_EQ(SharpnessIn("Menu_Home"), 1);
    world->Open("Menu_MenuList_Enviroments");
    EXPECT_FALSE(Preferences().Has("TotalResolution")) << "looking at them changes nothing";
    Choose("Total", 0);
    Choose("Garage", 1);
    Choose("CarView", 0);
    Choose("Distance", 0);
    player().Tap("SmoothEdges/Switch");
    // The total resolution keeps its old value while this screen is open; the lambda below finds
    // it lowered once other screens have been opened.
    EXPECT_EQ(ThePictures().resolution, 1) << "not under the finger";
    EXPECT_EQ(OptionState::raceCameraClippingPlane(), QualitySML::Short);

    // Runs before and after the kill, so the same numbers must come from the running game and from
    // what was stored.
    const auto isSeen = [this] {
        EXPECT_FLOAT_EQ(SharpnessIn("Menu_Home"), 0.625f);
        EXPECT_FLOAT_EQ(SharpnessIn("Menu_Customize_View"), 0.5f);
        EXPECT_LT(ThePictures().resolution, 0.8f);
        EXPECT_FALSE(ThePictures().smoothEdges);
    };
    isSeen();
    Kill();
    isSeen();
    EXPECT_EQ(OptionState::raceCameraClippingPlane(), QualitySML::Short);
}

TEST_F(GraphicsTest, AFingerThatScrollsChangesNothing) {
    world->Open("Menu_MenuList_Enviroments");
    // One drag runs across the strip and one along it. Both begin on steps, yet neither may count
    // as a choice.
    player().Drag("Garage/Steps", {0, 500}).Drag("Race/Steps", {-300, 0});
    EXPECT_EQ(OptionState::carCameraResolution(), QualityHML4x4::High);
    EXPECT_EQ(OptionState::raceCameraResolution(), QualityHML4x4::High);
}

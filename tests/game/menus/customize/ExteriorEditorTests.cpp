/*
 * Drives the exterior editor as a player would, by taps on its controls, and compares two looks of
 * one car: the one it wears on the screen and the one saved as fitted. The fixture saves a car and
 * some parts, then opens the editor, so a test starts inside it with nothing fitted. Ways are
 * entered by the name they show and parts are chosen by their place. The fixture's taps return
 * only when the editor has finished its work, which is what lets the next line read either look at
 * once.
 */
#include "engine/input/Input.h"
#include "engine/interface/controls/Button.h"
#include "engine/picture/cameras/Camera.h"
#include "game/car/body/CarManager.h"
#include "game/gamedata/status/OptionState.h"
#include "game/menus/customize/exterior/MenuGUI_Menu_Customize_Exterior.h"
#include "game/words/CarWords.h"
#include "game/words/CommonWords.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

using Editor = MenuGUI_Menu_Customize_Exterior;
using Look = ExteriorCustomState;
// Rows are found by the text they show, so the tests compare with the same words that the game
// displays.
constexpr const auto& names = CarWord.CarPartsName;
constexpr const auto& words = CarWord.MenuGUI_Menu_Customize_Exterior;

/// The first car in the editor; the player owns two body kits and an exhaust for it.
class ExteriorEditorTest : public HomeTest {
public:
    static constexpr const char* car = "CAR_00000001";
    static constexpr const char* kit = "PRT_CAR_00000001_BK_00000001";
    static constexpr const char* otherKit = "PRT_CAR_00000001_BK_00000002";
    static constexpr const char* exhaust = "PRT_COMMON_EX_00000001";

    // The save comes first: opening the editor looks up the car's index there.
    ExteriorEditorTest() {
        Own();
        Open();
    }
    static void Own() {
        save().carState.AddOrIgnore(std::make_shared<CarState>(car));
        save().carState.currentRideCarId(car);
        for (const char* part : {kit, otherKit, exhaust}) save().exteriorState.AddOrIgnore(std::make_shared<ExteriorPartsState>(part));
    }
    // Tests also call this after leaving by Menu_MenuList, to get an editor that starts from what
    // is saved by then.
    void Open() {
        root().LoadScreenContent<Editor>("Menu_Customize_Exterior",
                                         [](Editor& screen, bool) { screen.currentEditCarIndex = save().carState.IdOfIndex(car); });
        world->Arrive("Menu_Customize_Exterior");
    }
    // The cast throws when another screen is the current one, so nothing built on it can be used
    // after the editor has been left.
    static Editor& editor() { return dynamic_cast<Editor&>(*MenuGUIContentBase::current()); }
    // The look being tried. It may hold choices that are not installed, and giving them up takes
    // them out again.
    static const Look& worn() { return editor().edit().exteriorPattern(); }
    // The saved look. The reference can be written to, so a test can also prepare a look here, but
    // must then open the editor anew.
    static Look& fitted() { return *save().carState[car]->customizeState.front(); }

    // A part may take several frames to load. The wait lasts until touches are let through and the
    // edit has no work left, for 30 seconds at most; one more frame then lets the screen show the
    // result. The condition needs the editor as the current screen, so a tap that leaves it has to
    // go through player() instead.
    ExteriorEditorTest& Tap(const std::string& control) {
        player().Tap(control).WaitFor([] { return GameWorld::isTouchable() && !editor().edit().isWorking(); }, 30, "the editor").Frames(1);
        return *this;
    }
    /// The way that is called so.
    ExteriorEditorTest& Enter(const std::string& name) {
        // Two ways stand side by side. Rows count from 0 and columns from 1, so place 5 is
        // Ways/Rows/2/2: 5 / 2 = 2 and 5 % 2 + 1 = 2.
        for (int place = 0; place < 16; ++place) {
            const std::string row = Format("Ways/Rows/{0}/{1}", place / 2, place % 2 + 1);
            if (player().Find(row) && world->TextOf(row + "/Name") == name) return Tap(row);
        }
        // A fatal assertion can't be used in a function that returns a value, so an exception ends
        // the test here, before the rest of the chain taps something else.
        throw PilotLost("there is no way called " + name);
    }
    /// A place of the list, from 0.
    ExteriorEditorTest& Choose(int place) { return Tap(Format("Parts/Rows/{0}/{1}", place / 2, place % 2 + 1)); }
};

} // namespace

TEST_F(ExteriorEditorTest, OnlyWhatIsFittedStays) {
    // Place 1 is Parts/Rows/0/2, where the first of the player's kits stands.
    Enter(names.body_BodyKitText).Choose(1);
    EXPECT_EQ(worn().bodyKit, kit);
    Tap("Bench/Up");
    // A default look serves for comparison because nothing has been fitted on this car yet.
    EXPECT_TRUE(worn().Equals(Look())) << "climbing up takes it off";

    Enter(names.body_BodyKitText).Choose(1);
    EXPECT_EQ(world->TextOf("Install/Caption"), words.customizeExteriorGoOn.text()) << "no button promises more than it does";
    Tap("Install");
    // For a kit the first Install only leads on to its material. The steps below count on standing
    // there, so the test stops if it doesn't.
    ASSERT_EQ(editor().currentKey(), "BD_BK_MT$");
    EXPECT_EQ(world->TextOf("Install/Caption"), CommonWord.Buttons.buttonInstall.text());
    // Two levels were entered, so it takes two steps up: the first leaves the material, the second
    // gives up the kit.
    Tap("Bench/Up");
    EXPECT_EQ(worn().bodyKit, kit) << "its material was left, the kit is still chosen";
    Tap("Bench/Up");
    EXPECT_TRUE(worn().Equals(Look()));
    Enter(names.body_RoofscoupText).Choose(0);
    EXPECT_EQ(world->TextOf("Install/Caption"), CommonWord.Buttons.buttonInstall.text()) << "no scoop, no material: fitted at once";
    Tap("Bench/Up").Enter(names.body_ExhaustText).Choose(1).Tap("Install");        // an exhaust, which is fitted at once
    EXPECT_EQ(fitted().exhaust, exhaust);
    EXPECT_TRUE(fitted().bodyKit.empty()) << "a kit that was given up is not fitted along with something else";

    // The other kit is chosen but not installed when the page is turned.
    Enter(names.body_BodyKitText).Choose(2).Tap("Pages/Right");
    EXPECT_TRUE(worn().bodyKit.empty()) << "nor does it survive another page";
    Tap("Pages/Left").Enter(names.body_BodyKitText).Choose(2);
    // The handle turns false once its car is destroyed. Held across the way home, it tells whether
    // the same car is still there.
    const auto shown = Editor::instancedCar();
    // This tap leaves the editor with a kit still chosen. The fixture's own Tap would ask for the
    // editor while another screen comes.
    player().Tap("BackPlace/Back");
    world->Arrive("Menu_MenuList").Open("Menu_Home");
    WaitForCar();
    EXPECT_TRUE(shown) << "it wears what is fitted already";
    EXPECT_TRUE(MenuGUI_IncludeCar::setParts()->IsInstancedData(car, fitted()));
    EXPECT_TRUE(fitted().bodyKit.empty());
    ExpectSound("home");
}

TEST_F(ExteriorEditorTest, ADeadBatteryFitsNothing) {
    // The first Install goes on to the material, the second fits both.
    Enter(names.body_BodyKitText).Choose(1).Tap("Install").Tap("Install");         // the kit and its material
    world->Open("Menu_MenuList");
    Open();
    // Another kit is worn but not installed when the game is killed, so the save must still name
    // the first one.
    Enter(names.body_BodyKitText).Choose(2);
    Kill();
    EXPECT_EQ(fitted().bodyKit, kit);
}

TEST_F(ExteriorEditorTest, TheLastOfTwoHastyTapsCounts) {
    Enter(names.body_BodyKitText);
    const auto row = [&](const char* path) { return player().Find(path); };
    // Both rows are dereferenced below, so a missing one has to end the test here.
    ASSERT_TRUE(row("Parts/Rows/0/2") && row("Parts/Rows/1/1"));
    // The clicks are raised directly, both before the next frame. With Tap the first kit would be
    // loaded before the second is touched, and the two would never overlap.
    row("Parts/Rows/0/2")->Get<Button>()->onClick.Raise();
    row("Parts/Rows/1/1")->Get<Button>()->onClick.Raise();
    EXPECT_FALSE(GameWorld::isTouchable()) << "touches wait for the part";
    player().WaitFor([] { return GameWorld::isTouchable(); }, 30, "the kit").Frames(3);
    EXPECT_EQ(worn().bodyKit, otherKit);
    // One step up leads to the look before both taps, not to the kit of the first one.
    Tap("Bench/Up");
    EXPECT_TRUE(worn().bodyKit.empty());
}

TEST_F(ExteriorEditorTest, PaintFollowsTheFingerAndFittedColoursAreKept) {
    // With false the free field is open first and the given colours need a tap on Palette. With
    // true they can be tapped at once.
    OptionState::exteriorPaletteMode(false);
    // The name of the group and the name of the body's own paint are two levels, hence two steps
    // in.
    Tap("Pages/Right").Enter(names.visual_BodyPaintText).Enter(names.visual_BodyPaint_BodyPaintText); // the body's paint
    ASSERT_EQ(editor().currentKey(), "VS_BP_BD$");
    const auto corners = AreaOf(*player().Find("Any/Field")).WorldCorners();
    // A share of the way along the field's diagonal, as a pixel for the finger. Both directions of
    // the field change with it.
    const auto pixel = [&](float part) { return Vector2(editor().canvasCamera()->WorldToScreen(glm::mix(corners[0], corners[2], part))); };
    // A colour that comes twice counts once here, so six entries mean six different colours.
    std::set<std::string> seen;
    Input().Press(0, pixel(0.3f));
    for (int frame = 1; frame <= 6; ++frame) {
        // The share grows from 0.4 in the first frame to 0.9 in the sixth.
        Input().Move(0, pixel(0.3f + 0.1f * float(frame)));
        player().Frames(1);
        seen.insert(ToHex(worn().body_Paint_Color));
    }
    // The finger lifts where it was last, so the colour stays that of the sixth frame.
    Input().Release(0, pixel(0.9f));
    player().Frames(2);
    EXPECT_EQ(seen.size(), 6u) << "another colour in every frame";
    const Colour8 own = worn().body_Paint_Color;
    Tap("Install");
    EXPECT_EQ(fitted().body_Paint_Color, own);
    EXPECT_EQ(OptionState::GetUserPaletteColor(0), own);

    // The colour given to everybody is installed in between, so that the kept one has to be
    // fetched back from its place afterwards.
    Enter(names.visual_BodyPaint_BodyPaintText).Tap("Palette").Tap("Given2/1").Tap("Install");
    EXPECT_EQ(OptionState::GetUserPaletteColor(0), own) << "colours that everybody has need no place of their own";
    Enter(names.visual_BodyPaint_BodyPaintText).Tap("Own/0").Tap("Install");
    EXPECT_EQ(fitted().body_Paint_Color, own);
    // Place 1 would be taken if the given colour had been kept, or if the own colour had been
    // stored again when it was installed from Own/0.
    EXPECT_FALSE(OptionState::GetUserPaletteColor(1)) << "each is kept once";
}

TEST_F(ExteriorEditorTest, OnlyWhatWasInViewIsNoLongerNew) {
    const std::string pearl = "PRT_COMMON_BP_00000002";
    save().exteriorState.AddOrIgnore(std::make_shared<ExteriorPartsState>(pearl));
    // Asked anew from the save at each call, since the mark changes while the test goes on.
    const auto isNew = [&] { return save().exteriorState[pearl]->isNew(); };
    Tap("Pages/Right").Enter(names.visual_BodyPaintText).Enter(names.visual_HoodPaintText).Tap("OfMaterial");
    EXPECT_TRUE(isNew()) << "it stands below the paints that everybody has";
    // Entering a paint shows colours first; the materials appear only after a tap on OfMaterial.
    Tap("Bench/Up").Enter(names.visual_BodyPaint_BodyPaintText);
    EXPECT_TRUE(isNew()) << "nobody looks at paints while choosing a colour";
    Tap("OfMaterial");
    // Scrolling brings the paint into view, and the second gives the list time to come to rest.
    player().Drag("Materials", {0, 500}).Wait(1);
    EXPECT_FALSE(isNew());
}

TEST_F(ExteriorEditorTest, APaintForAllReachesAllAsItIsShown) {
    OptionState::exteriorPaletteMode(true);
    Tap("Pages/Right").Enter(names.visual_BodyPaintText);
    // Hood and body get different colours first. If they were alike from the start, the comparison
    // at the end would hold without anything being done.
    Enter(names.visual_HoodPaintText).Tap("Given3/1").Tap("Install");
    Enter(names.visual_BodyPaint_BodyPaintText).Tap("Given2/3").Tap("Install");
    ASSERT_NE(fitted().hood_Paint_Color, fitted().body_Paint_Color);
    // No colour is tapped here. Install alone must carry the shown colour over to the hood.
    Enter(names.visual_WheelPaint_FullPaintText).Tap("Install");                   // the body's colour, where the picker stands already
    EXPECT_EQ(fitted().hood_Paint_Color, fitted().body_Paint_Color);
}

TEST_F(ExteriorEditorTest, TheRearKeepsItsOwnColourWhenAChoiceForBothAxlesIsGivenUp) {
    const Colour8 white(255, 255, 255), red(255, 0, 0);
    const std::string letters = "PRT_COMMON_TP_00000001";
    save().exteriorState.AddOrIgnore(std::make_shared<ExteriorPartsState>(letters));
    // Both axles wear the same letters and differ only in colour, so the colour alone shows what
    // happened to the rear.
    fitted().tirePattern_F = fitted().tirePattern_R = letters;
    fitted().tirePattern_F_Paint_Color = white;
    fitted().tirePattern_R_Paint_Color = red;
    // The look was written straight into the save, so the editor is left and opened again to take
    // it up.
    world->Open("Menu_MenuList");
    Open();
    // Entering the choice for both axles and climbing up again must leave no trace on the rear.
    Tap("Pages/Right").Enter(names.visual_TirePatternText).Enter(words.customizeExteriorFR_All).Tap("Bench/Up");
    EXPECT_EQ(worn().tirePattern_R_Paint_Color, red);
    // The first Install leads from the letters to their colour, the second fits both. For the
    // front alone the rear stays red.
    Enter(words.customizeExteriorFR_F).Tap("Install").Tap("Install");
    EXPECT_EQ(fitted().tirePattern_R_Paint_Color, red);
    // Installed for both axles, the front's white goes to the rear too.
    Enter(words.customizeExteriorFR_All).Tap("Install").Tap("Install");
    EXPECT_EQ(fitted().tirePattern_R_Paint_Color, white);
}

TEST_F(ExteriorEditorTest, AShareStaysWithinItsEnds) {
    Tap("Pages/Left").Enter(names.setting_CarHeightText).Enter(words.customizeExteriorFR_All);
    ASSERT_EQ(editor().currentKey(), "ST_CH_A%");
    EXPECT_TRUE(worn().Equals(fitted())) << "looking changes nothing";
    // The drag is meant to go far beyond the right end, and More then asks for still more. The
    // value has to stop at 10000.
    player().Drag("Value/Slider", {900, 0}).Frames(2);
    Tap("More");
    EXPECT_EQ(worn().carHeight_F, 10000);
    // One tap takes off 100, so 10000 becomes 9900, and both axles get it.
    Tap("Less").Tap("Install");
    EXPECT_EQ(fitted().carHeight_F, 9900);
    EXPECT_EQ(fitted().carHeight_R, 9900);
    EXPECT_EQ(editor().currentKey(), "ST");
}

TEST_F(ExteriorEditorTest, LampsShineWhileTheirColourIsChosen) {
    const auto areLit = [] { return Editor::instancedCar()->OnNight; };
    ASSERT_TRUE(areLit());
    // A double tap on the view switches the lamps, here from on to off.
    player().DoubleTap("Menu_Customize_Exterior/View").Frames(2);
    EXPECT_FALSE(areLit());
    Tap("Pages/Right").Enter(names.visual_LightColorText);
    EXPECT_TRUE(areLit());
    player().DoubleTap("Menu_Customize_Exterior/View").Frames(2);
    EXPECT_TRUE(areLit()) << "they can't be switched off now";
    // Leaving the colour brings back what the player had before, which was off. The double tap
    // made in between doesn't count.
    Tap("Bench/Up");
    EXPECT_FALSE(areLit());
    player().Wait(1).DoubleTap("Menu_Customize_Exterior/View").Frames(2);
    EXPECT_TRUE(areLit());
}

TEST_F(ExteriorEditorTest, ResettingAsksHowFar) {
    // One part from the body's page and one value from the settings' page are fitted, so that a
    // reset of one page can be told from a reset of everything.
    Enter(names.body_ExhaustText).Choose(1).Tap("Install");
    Tap("Pages/Left").Enter(names.setting_CarHeightText).Enter(words.customizeExteriorFR_All).Tap("More").Tap("Install");
    // Install has climbed to ST, so the way is entered again to ask for the reset from within it.
    Enter(names.setting_CarHeightText);
    const auto answer = [&](const char* button) {
        player().Tap("Bar/Reset").Tap(std::string("Dialog_Basic/") + button).Wait(0.5);
        player().WaitFor([] { return GameWorld::isTouchable() && !editor().edit().isWorking(); }, 30, "the reset").Frames(1);
    };
    // Button1 gives up: the key stays and the fitted look is still not a default one.
    answer("Button1");
    EXPECT_EQ(editor().currentKey(), "ST_CH");
    EXPECT_FALSE(ExteriorCustomState().Equals(fitted()));
    // Button3 resets the height, whose unset value is -1, but leaves the exhaust.
    answer("Button3");
    EXPECT_EQ(editor().currentKey(), "ST");
    EXPECT_EQ(fitted().carHeight_F, -1);
    EXPECT_EQ(worn().exhaust, exhaust) << "another page";
    // Button2 clears the whole look, both the saved one and the one that is worn.
    answer("Button2");
    EXPECT_TRUE(fitted().Equals(Look()) && worn().Equals(Look()));
}

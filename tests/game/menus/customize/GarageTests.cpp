/*
 * Follows the one car that the menu screens share while they come and go: whether it is kept,
 * rebuilt, lit, turned by touches or replaced by another. The car is reached through static
 * members of the screens' common base, not through a single screen, so a test can hold it while it
 * opens others. A typical test opens a screen, waits for the car and then checks that it can be
 * seen and heard. Several tests cut the loading short or start without a car, to see that the next
 * screen finishes the work.
 */
#include "engine/animation/Animator.h"
#include "engine/device/Device.h"
#include "engine/input/Input.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/Pictures.h"
#include "game/car/body/CarManager.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/status/OptionState.h"
#include "game/menus/customize/MenuGUI_Menu_Customize_View.h"
#include "game/presentation/cameras/Camera360.h"
#include "game/presentation/effects/CaptureScreenshot.h"
#include "game/sound/SoundManager.h"
#include "game/words/CarWords.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

class GarageTest : public HomeTest {
protected:
    using Stage = MenuGUI_IncludeCar;

    // The cast throws when the current screen is not one that includes a car.
    static Stage& screen() { return dynamic_cast<Stage&>(*MenuGUIContentBase::current()); }
    static GarageListState& garages() { return save().garageState; }

    /// It can be seen, stands where it belongs, and can be heard.
    static void ExpectCar(const std::string& when) {
        const auto car = Stage::instancedCar();
        // Without a car the checks below would dereference null. The assertion leaves only this
        // function; the test that called it goes on.
        ASSERT_TRUE(car) << when;
        EXPECT_LT(glm::length(car->object().worldPosition()), 0.1f) << when;
        EXPECT_TRUE(car->enabled() && car->object().isActive()) << when;
        // A camera that leaves out layer 0 wouldn't draw the car, however well it stands.
        EXPECT_TRUE(screen().carViewCamera()->camera()->layers.Has(0)) << when;
        EXPECT_GT(SoundManager::se3DVolume(), 0) << when;
    }
};

} // namespace

TEST_F(GarageTest, TheCarStaysWhileScreensComeAndGo) {
    world->Open("Menu_Home");
    WaitForCar();
    ExpectCar("home");
    // This handle doesn't keep the car alive. It turns false when the car is destroyed, which the
    // end of the test relies on.
    const auto car = Stage::instancedCar();
    for (const char* key : {"Menu_Customize_View", "Menu_MenuList", "Menu_Home"}) world->Open(key);
    EXPECT_EQ(Stage::instancedCar(), car);
    ExpectCar("back home");

    // Only the saved look changes; the car that stands there still has its former paint. Home has
    // to notice the difference when it comes again.
    save().carState.currentSelectRideCar()->currentSelectExteriorCustomState()->body_Paint_Color = {200, 30, 40, 255};
    world->Open("Menu_MenuList").Open("Menu_Home");
    WaitForCar();
    EXPECT_FALSE(car) << "another look, another car";
    ExpectCar("repainted");
}

TEST_F(GarageTest, TheCarStandsStillWhenItsScreenComes) {
    current().currentStageData = "STG_B_00000001_01";
    // Starting on the stage screen leaves the building of the car to the first screen opened
    // below.
    MenuGUIRoot::SetLoadFirstScreenKey(MenuGUIRoot::FirstScreenKey::Stage);
    world->OpenMenu();                                        // as after a race: there is no car yet
    const auto open = [this](const char* key) {
        world->Open(key);
        WaitForCar();
        const auto eye = screen().carViewCamera();
        // Where the camera and its target are as soon as the car is there. Two seconds later both
        // must be nearly where they were, so a late slide into place would be noticed.
        const Vector3 first = eye->object().worldPosition(), seen = Stage::carViewTarget()->worldPosition();
        player().Wait(2);
        EXPECT_LT(glm::distance(eye->object().worldPosition(), first), 0.005f) << key;
        EXPECT_LT(glm::distance(Stage::carViewTarget()->worldPosition(), seen), 0.02f) << key;
    };
    // Menu_Customize comes twice: first when the car has yet to be built, last with a car that is
    // already there.
    for (const char* key : {"Menu_Customize", "Menu_Home", "Menu_Customize_View", "Menu_Customize"}) open(key);
    // The picture changes its shape while the screen stands, and the view must be still in the new
    // shape as well.
    ThePictures().Resize(1280, 720);
    open("Menu_Customize_View");
}

TEST_F(GarageTest, ABusyDeviceShowsTheCarInTime) {
    constexpr double frame = 1.2;                             // seconds
    // The key is asked first, so the cast in screen() is reached only when home is shown.
    const auto isThere = [] { return shownKey() == "Menu_Home" && screen().isScreenControlPossible() && Stage::instancedCar(); };
    root().LoadScreenContent("Menu_Home");
    // A pilot of its own moves the game on by 1.2 seconds a frame. The limit is 40 * 1.2 = 48
    // seconds, which is no more than 40 frames for the whole loading.
    Pilot(world->engine, frame).WaitFor(isThere, 40 * frame, "the car");
}

TEST_F(GarageTest, AfterALostRaceTheLampsAreOff) {
    current().isLastRaceWon = false;
    world->Open("Menu_Home");
    WaitForCar();
    EXPECT_FALSE(Stage::instancedCar()->OnNight);
    // The lost race darkens the car but doesn't touch the option, so the two differ until the
    // player taps.
    EXPECT_TRUE(OptionState::menuCarLight()) << "the player's choice stays";

    player().DoubleTap("Menu_Home/View").Frames(2);
    world->Open("Menu_Customize");
    // The next car is another object, so its lamps show whether the choice is carried over.
    player().Tap("Car/Right");
    WaitForCar();
    EXPECT_TRUE(Stage::instancedCar()->OnNight) << "switched on once, they burn in the whole garage";

    // Switched off by hand, so that the win below has a choice to respect. Were they still on, the
    // test couldn't tell respecting it from always lighting the lamps.
    player().DoubleTap("Menu_Customize/View").Frames(2);
    current().isLastRaceWon = true;
    world->OpenMenu();
    world->Open("Menu_Home");
    WaitForCar();
    EXPECT_FALSE(Stage::instancedCar()->OnNight) << "a win leaves them as the player wants them";
}

TEST_F(GarageTest, ACarThatIsHalfBuiltIsFinishedByTheNextScreen) {
    int cut = 0;
    for (int round = 0; round < 12; ++round) {
        // Rounds go in pairs: 0 and 1 wait no frame, 2 and 3 wait one, 10 and 11 wait five. In
        // each pair the even round goes on to Menu_Customize_View and the odd one to Menu_Home.
        const int frames = round / 2;
        world->Open("Menu_Home");
        Stage::DestroyCar();
        Stage::LoadCar(false);
        player().Frames(frames);
        // Adds 1 when the car or the garage is still being built at the moment the screen is left.
        cut += Stage::isInstancingCarOrGarage();
        world->Open("Menu_MenuList").Open(round % 2 ? "Menu_Home" : "Menu_Customize_View");
        WaitForCar();
        ExpectCar("left after frames: " + std::to_string(frames));
    }
    // Guards the test itself: if loading became so quick that hardly any round cut it short, the
    // checks above would prove nothing.
    EXPECT_GT(cut, 3) << "nothing was half built";
}

TEST_F(GarageTest, ACarOfCarbonIsFinishedWhenTheWorkshopIsLeftAtOnce) {
    const auto look = save().carState.currentSelectRideCar()->currentSelectExteriorCustomState();
    look->bodyKit_Material = look->headLight_Material = look->tailLight_Material = "PRT_COMMON_BM_00000001";
    world->Open("Menu_Customize");
    WaitForCar();
    // With an empty cache the parts have to be loaded anew, and home is opened below without
    // waiting for them.
    AssetListManager::ClearAllCache();                        // as after a race
    Stage::DestroyCar();
    Stage::LoadCar(false);
    world->Open("Menu_Home");
    WaitForCar();
    ExpectCar("back home");
}

TEST_F(GarageTest, AGarageThatIsMissingLocksNobodyOut) {
    garages().currentSelectGarageId("GRG_99999999");          // not the player's
    world->Open("Menu_Home");
    // The first garage in the list takes the place of one that the player doesn't have.
    const std::string first = garages()[0]->id();
    EXPECT_EQ(garages().currentSelectGarageId(), first);
    // Asked for directly this time, while a garage is already standing. The selection must not
    // move to the missing one, and the loading must still come to an end.
    screen().LoadGarage("GRG_99999999");
    WaitForCar();
    EXPECT_EQ(garages().currentSelectGarageId(), first);
    EXPECT_TRUE(Stage::isCompletedGarageInstance());
    ExpectCar("the former garage is back");
}

TEST_F(GarageTest, TouchesOnTheCarAndBesideIt) {
    world->Open("Menu_Home");
    WaitForCar();
    player().Wait(1);
    const auto eye = screen().carViewCamera();
    const auto place = [&] { return eye->object().worldPosition(); };
    // Both drags are measured from this one place. They are equally long and differ only in where
    // they start.
    const Vector3 before = place();
    player().Drag("Banner/Picture", {-300, 0}).Wait(0.5);
    EXPECT_LT(glm::distance(place(), before), 0.05f) << "a banner was meant";
    player().Drag("Menu_Home/View", {-300, 0}).Wait(0.5);
    EXPECT_GT(glm::distance(place(), before), 0.5f);

    player().DoubleTap("Menu_Home/View").Frames(2);
    // Here the player switches the lamps, so the option and the car change together, unlike after
    // a lost race.
    EXPECT_FALSE(OptionState::menuCarLight());
    EXPECT_FALSE(Stage::instancedCar()->OnNight);

    Input().Press(0, {270, 500});
    // A finger held still for 0.8 seconds starts the burnout, and it lasts only as long as the
    // finger stays.
    player().Wait(0.8);
    EXPECT_TRUE(Stage::isBurnouting());
    Input().Release(0, {270, 500});
    player().Frames(2);
    EXPECT_FALSE(Stage::isBurnouting());
}

TEST_F(GarageTest, PhotosAndOtherGarages) {
    world->Open("Menu_Customize_View");
    const std::string first = garages().currentSelectGarageId();
    // Left of the first garage comes the last one. Escape follows at once, while that garage is
    // still loading, and must not leave the screen.
    player().Tap("Garage/Left").Press(Key::Escape);
    player()
        .WaitFor([&] { return garages().currentSelectGarageId() != first && !Stage::isInstancingGarage(); }, 20, "the last garage")
        .Wait(0.5);
    EXPECT_EQ(garages().currentSelectGarageIndex(), garages().Length() - 1);
    EXPECT_EQ(shownKey(), "Menu_Customize_View") << "the back key waits for the garage";
    ExpectCar("another garage");

    // -1 means that the callback never ran, 0 that the button was hidden during the capture, 1
    // that it was visible. Comparing with 0 checks both at once.
    int inThePicture = -1;
    CaptureScreenshot::CaptureStartExternalFunction().push_back(
        [&] { inThePicture = int(bool(player().Find("Menu_Customize_View/Take"))); });
    player().Tap("Menu_Customize_View/Take").Wait(1);
    EXPECT_EQ(inThePicture, 0);
    EXPECT_TRUE(player().Find("Menu_Customize_View/Take"));
    EXPECT_EQ(world->TextOf("Menu_Customize_View/MessageText"), CarWord.MenuGUI_Menu_Customize_View.onCaptured.text());
    // is_empty throws when the folder doesn't exist, so the test also fails if nothing was ever
    // written.
    EXPECT_FALSE(std::filesystem::is_empty(ThisDevice().PicturesFolder() / "Screenshots"));
    player().Tap("Menu_Customize_View/Take").Wait(0.5);
    EXPECT_FALSE(screen().Get<Animator>()->GetBool("Capture")) << "the second one flashes when the first one's message has gone";
    player().Tap("BackPlace/Back");
    world->Arrive("Menu_MenuList");
    // The garage chosen here stays selected after the screen is left.
    EXPECT_EQ(garages().currentSelectGarageIndex(), garages().Length() - 1);
}

TEST_F(GarageTest, SomebodyElsesCarIsShownOnce) {
    world->Open("Menu_Home");
    WaitForCar();
    root().LoadScreenContent<MenuGUI_Menu_Customize_View>("Menu_Customize_View", [](MenuGUI_Menu_Customize_View& view, bool) {
        // The car comes with a look of its own and is handed to this one screen, without being put
        // into the player's save.
        view.SetOptionalCar("CAR_00000002", std::make_shared<ExteriorCustomState>());
    });
    world->Arrive("Menu_Customize_View");
    EXPECT_EQ(Stage::currentCarState()->id(), "CAR_00000002");
    ExpectCar("a friend's");
    // Home isn't told of any other car, so it has to return to the one selected in the save.
    world->Open("Menu_Home");
    WaitForCar();
    EXPECT_EQ(Stage::currentCarState(), save().carState.currentSelectRideCar());
    ExpectCar("the own one");
}

/*
 * Builds a whole car in a garage and lets frames pass to see how it behaves. SetUp assembles the
 * car through the shared SetParts, ties it to the garage's target and makes a controller that has
 * no car yet; Begin hands it the engine sound and then the car. The tests set fields or call the
 * controller, wait some frames or seconds, and read the outcome from the animator, sounds, smoke,
 * lamps and positions. What is set mostly shows only after a frame has run, so the waits are part
 * of each check.
 */
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"
#include "game/car/body/ExteriorSpaces.h"
#include "game/car/effects/BurnoutSmoke.h"
#include "game/car/effects/CarLightSSAO.h"
#include "game/car/garage/GarageCarController.h"
#include "game/car/garage/InstancedGarageData.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/parts/HeadLightPropety.h"
#include "game/car/parts/TailLightPropety.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

namespace {

/// A new car in a garage, as the menus show it.
class GarageCarTest : public testing::Test {
protected:
    // The steps build on each other: the customize data is applied first, CarSetup then puts the
    // car together, and Result is read last. A failed ASSERT in here also keeps the test's own
    // body from running.
    void SetUp() override {
        garage = Instantiate(PackagedResources().Get<InstancedGarageData>("garages/GRG_00000001"));
        const auto parts = MainManagements::GetSetParts();
        parts->Target(NewObject("Stand"));
        ASSERT_TRUE(world.Finish(parts->ApplyCustomizeData("CAR_00000001", ExteriorCustomState())));
        ASSERT_TRUE(world.Finish(parts->CarSetup(true)));
        ASSERT_TRUE(parts->Result());
        car = parts->Result()->Get<CarManager>();
        car->Target = garage->target;
        controller = Instantiate(PackagedResources().Get<GarageCarController>("GarageCar"));
        world.player.Frames(1);
    }
    void Begin() {
        const auto clip = AssetListManager::engineSeClipData->GetDataAsync("Engine_Default");
        // The clip loads over several frames, and asset() is read only once it has stopped
        // waiting.
        world.player.WaitFor([&] { return !clip->keepWaiting(); });
        controller->SetCarEngineAudio(clip->asset());
        controller->SetCarManager(car);
    }
    bool IsIn(const char* state) { return controller->animator()->state() == NameId(state); }
    Ref<SoundSource> engineSound() const { return controller->object().Child("Engine")->Get<SoundSource>(); }

    GameWorld world;
    Ref<InstancedGarageData> garage;
    Ref<CarManager> car;
    Ref<GarageCarController> controller;
};

TEST_F(GarageCarTest, StartsSettlesAndFallsSilent) {
    Begin();
    world.player.Wait(1);
    EXPECT_TRUE(IsIn("Starting"));
    EXPECT_TRUE(engineSound()->playing());
    // Copied while the engine still revs up, since the pitch has to drop by more than 0.3 until it
    // idles.
    const float revved = engineSound()->pitch;
    world.player.Wait(5);
    EXPECT_TRUE(IsIn("Idling"));
    EXPECT_GT(revved, engineSound()->pitch + 0.3f);
    EXPECT_NEAR(engineSound()->volume, 0.18f, 0.05f);         // and stays there: each frame begins anew
    controller->StopCarEngineAudio();
    world.player.Wait(0.2);
    EXPECT_TRUE(IsIn("Off"));
    EXPECT_FALSE(engineSound()->playing());
    controller->PlayCarEngineAudio();                         // the same car again: no starter
    world.player.Wait(0.2);
    EXPECT_TRUE(IsIn("Settling"));
}

// Relies on FindAll listing the two smokes of the front wheels before those of the rear ones.
TEST_F(GarageCarTest, BurnsTheTyresItDrives) {
    const auto smokes = FindAll<BurnoutSmoke>();
    ASSERT_EQ(smokes.size(), 4);
    for (const auto& [type, front, rear] :
         {std::tuple(DriveSystemType::RWD, false, true), {DriveSystemType::FWD, true, false}, {DriveSystemType::AWD, true, true}}) {
        // Set before Begin, so that the controller is given the car with its new drive type each
        // time round.
        car->WheelManager->driveType = type;
        Begin();
        world.player.Wait(3);
        controller->StartBurnout();
        world.player.Wait(0.3);
        // Smoke takes a moment: after 0.3 s neither end has any, after 1.3 s the driven wheels do.
        EXPECT_FALSE(smokes[0]->isFire() || smokes[2]->isFire());
        world.player.Wait(1);
        for (size_t i = 0; i < smokes.size(); ++i) EXPECT_EQ(smokes[i]->isFire(), i < 2 ? front : rear) << int(type) << " " << i;
        EXPECT_TRUE(car->OnBrakeLight);
        controller->StopBurnout();
        world.player.Wait(1.5);
        for (const auto& smoke : smokes) EXPECT_FALSE(smoke->isFire());
        EXPECT_EQ(car->Accell, 0);
    }
}

TEST_F(GarageCarTest, WorksWithoutACar) {
    std::string log;
    // The log is the only check of this test: each call and frame below has to pass without a
    // message.
    world.engine.onLog.Add([&log](const LogEntry& entry) { log += entry.text + "\n"; });
    controller->StartBurnout();
    controller->PlayAfterFire();
    world.player.Wait(0.5);
    Begin();
    // The controller still has this car when it goes, and the next frames and the backfire have to
    // cope with that.
    Destroy(&car->object());
    world.player.Wait(0.5);
    controller->PlayAfterFire();
    world.player.Frames(1);
    EXPECT_EQ(log, "");
}

TEST_F(GarageCarTest, SeatsItsBodyAboveTheGround) {
    SceneObject& body = car->BodyManager->object();
    const auto& kit = car->BodyManager->bodyKitPropety();
    car->StaringEngine = false;                               // it trembles else
    // Lower than the body can sit, so that the first level passes and each later one has to beat
    // the one before.
    float before = -1;
    for (const float level : {0.f, 1.f, 2.f, 3.f}) {
        car->SetCarHeight(level, level);
        world.player.Frames(1);
        EXPECT_GT(body.position().y, before) << level;
        before = body.position().y;
    }
    // Front up and tail down. As forward points to the tail, its y turns negative.
    car->SetCarHeight(3, 0);
    world.player.Frames(1);
    EXPECT_LT(body.forward().y, -0.005f) << "the model's own front is its tail";

    car->SetCarHeight(2, 2);
    world.player.Frames(1);
    // The lowest of three points under the body kit, measured anew at each call because the body
    // moves in between.
    const auto lowest = [&] {
        return std::min(
            {kit->GetUnderHeightPosition(false).y, kit->GetEdgeUnderHeightPosition(false).y, kit->GetEdgeUnderHeightPosition(true).y});
    };
    // The road is raised to 0.1 above the lowest point, so the body would be stuck in it if it
    // kept its normal height.
    const float normal = body.position().y, bump = lowest() + 0.1f;
    car->worldYPosition(bump);
    world.player.Frames(1);
    EXPECT_NEAR(lowest(), bump + CarManager::minBodyHeightToWorldDifference, 1e-4f);
    car->worldYPosition(0);
    car->Target = nullptr;
    car->object().scale(Vector3(1.2f));                       // as in a race
    // Updates at once, without a frame. The height has to match the one measured on the stand,
    // although target and scale have changed.
    car->ForceUpdate();
    EXPECT_NEAR(body.position().y, normal, 0.003f);
    EXPECT_EQ(car->object().scale(), Vector3(1.2f));
    car->object().angles({-7, 0, 0});                         // roads climb
    car->ForceUpdate();
    EXPECT_NEAR(body.position().y, normal, 0.003f) << "on a slope it stays on its wheels";
}

TEST_F(GarageCarTest, ShinesAtNightAndBrighterWhenItBrakes) {
    // Adds up all flares below a part, so that one number tells dark from lit and lit from
    // brighter.
    const auto flares = [&](const Component& part) {
        float sum = 0;
        for (const auto& flare : part.object().GetAllBelow<LensFlareResizer>()) sum += flare->maxBrightness();
        return sum;
    };
    const auto& front = *car->BodyManager->headLightPropety();
    const auto& rear = *car->BodyManager->tailLightPropety();
    car->OnNight = false;
    world.player.Frames(2);
    EXPECT_EQ(flares(front) + flares(rear), 0);
    car->OnNight = true;
    world.player.Frames(2);
    // The rear lamps at night without brakes, the measure for both checks of the brake light.
    const float night = flares(rear);
    EXPECT_GT(flares(front), 0);
    EXPECT_GT(night, 0);
    car->OnBrakeLight = true;
    world.player.Frames(2);
    EXPECT_FLOAT_EQ(flares(rear), night * 2);
    car->OnNight = false;
    world.player.Frames(2);
    EXPECT_EQ(flares(front), 0);
    // The brake light does not depend on the night: the front goes dark while the rear stays at
    // twice its night value.
    EXPECT_FLOAT_EQ(flares(rear), night * 2);
}

// The lamps are drawn once more over the shade in gaps, where the player has it drawn.
TEST_F(GarageCarTest, NoGlowIsLeftInLampsThatAreOff) {
    // Sums the shine of the extra lamp drawers that are switched on; one that is disabled adds
    // nothing, whatever its material still holds.
    const auto glow = [&] {
        float sum = 0;
        for (const auto& drawer : car->object().GetAllBelow<MeshDrawer>())
            if (drawer->enabled() && drawer->object().name.ends_with("SSAOLight")) sum += drawer->material()->Get<float>("_Shininess");
        return sum;
    };
    // The second true shows that the lamps come back after the shade was off.
    for (const bool isShaded : {true, false, true}) {
        car->OnNight = true;
        world.player.Frames(2);
        // OnSSAO only takes the choice; UpdateSSAO then brings it to the car, so their order
        // matters.
        CarLightSSAO::OnSSAO(isShaded);
        MainManagements::GetSetParts()->UpdateSSAO();
        // Front at 1 and rear at 0.5 add up to 1.5.
        EXPECT_EQ(glow(), isShaded ? 1.5f : 0) << "two lamps, those behind at half strength";
        car->OnNight = false;
        world.player.Frames(2);
        EXPECT_EQ(glow(), 0);
    }
}

TEST_F(GarageCarTest, TellsCamerasWhereItsPartsAre) {
    const auto& spaces = car->exteriorSpaces;
    const auto target = NewObject("Target");
    world.player.Frames(1);
    spaces->SetHeadLightPosition(target);
    // The car looks along negative z, so its headlights are at the negative end and its tail
    // lights at the positive one.
    EXPECT_LT(target->worldPosition().z, -0.4f);
    spaces->SetTailLightPosition(target);
    EXPECT_GT(target->worldPosition().z, 0.4f);
    spaces->SetWheelPosition(target, true, false);
    EXPECT_EQ(target->worldPosition(), car->WheelManager->RL->object().worldPosition());
    spaces->SetNumberPlatePosition(target, true);
    EXPECT_GT(target->worldPosition().z, 0.5f);
    EXPECT_NEAR(spaces->GetMaxBodyDistance(), 0.85f, 0.15f);  // half its length

    const auto eye = NewObject("Eye")->Add<Camera>();
    const Vector3 centre = spaces->GetCenterCarPosition();
    for (const auto& [angle, isShifted] : {std::pair(0.f, false), {90.f, false}, {180.f, false}, {35.f, true}, {-35.f, true}}) {
        eye->object().angles({0, angle, 0});
        // Stands 4 units back along its own view and so looks straight at the centre. The angle
        // has to be set first, as forward depends on it.
        eye->object().worldPosition(centre - eye->object().forward() * 4.f);
        // Compares two truths: seen from the front, the side or behind, the centre stays within
        // 0.005, while a slanted view at 35 degrees to either side has to shift it.
        EXPECT_EQ(glm::distance(spaces->GetCorrectedCenterCarPosition(*eye), centre) > 0.005f, isShifted) << angle;
    }
}

TEST_F(GarageCarTest, GarageComesToTheCar) {
    garage->object().worldPosition({4, 1, 2});
    garage->object().angles({0, 40, 0});
    // Turned first and moved afterwards, because a turn after the move could carry the target off
    // the zero point again.
    garage->LookTargetDirectionThisGarage();
    garage->SetWorldZeroPositionThisGarage();
    EXPECT_NEAR(glm::length(garage->target->worldPosition()), 0, 1e-4f);
    EXPECT_NEAR(Angle(garage->target->forward(), Forward), 0, 0.1f);
}

} // namespace

#include "engine/picture/drawers/SkinnedDrawer.h"
#include "game/car/wheels/TirePropety.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"
#include "game/car/wheels/WheelPropety.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

namespace {

/// Four wheels with tyres on a car that stands somewhere and looks somewhere.
class WheelTest : public testing::Test {
protected:
    WheelTest() {
        car = NewObject("Car");
        car->position({3, 0, -5});
        car->angles({0, 70, 0});
        manager = NewObject("Wheels", car)->Add<WheelManager>();
        manager->object().ResetPose();
        const auto corner = [&](float x, float z) {
            const auto wheel = Instantiate(PackagedResources().Get<WheelController>("cars/Wheel"), &manager->object());
            wheel->object().position({x, 0.1f, z});
            wheel->SetTire(PackagedResources().Get<SceneObject>("cars/Tyre"));
            return wheel;
        };
        manager->FL = corner(0.3f, -0.5f);
        manager->FR = corner(-0.3f, -0.5f);
        manager->RL = corner(0.3f, 0.5f);
        manager->RR = corner(-0.3f, 0.5f);
    }
    static SceneObject& Of(const Ref<WheelController>& wheel) { return wheel->object(); }

    GameWorld world;
    Ref<SceneObject> car;
    Ref<WheelManager> manager;
};

TEST_F(WheelTest, StandWhereTheStancePutsThem) {
    Of(manager->FL).scale(Vector3(1.1f));
    manager->SetCriteriaOffset(0.8f, 0.8f);
    manager->ForceUpdate();
    EXPECT_EQ(Of(manager->FL).scale(), Vector3(1));           // the tyre has it now
    EXPECT_EQ(manager->FL->WheelRootTransform()->scale(), Vector3(1.1f));
    EXPECT_NEAR(Of(manager->RL).position().x, 0.775f, 1e-5f);
    EXPECT_NEAR(Of(manager->RR).position().x, -0.775f, 1e-5f);
    EXPECT_NEAR(Of(manager->RL).worldPosition().y, TirePropety::TireRadius, 0.0011f);       // on the ground

    manager->SetWidth(1, 2);
    manager->SetOffset(1, 0.5f);
    manager->SetRadius(1, 1.5f);
    manager->SetCamberAngle(0, 0.25f);
    manager->ForceUpdate();
    EXPECT_NEAR(Of(manager->RL).position().x, (0.8f - 0.05f) * 0.5f, 1e-5f);
    EXPECT_NEAR(manager->RL->tirePropety()->tireRadius(), TirePropety::TireRadius * 1.5f, 1e-5f);
    EXPECT_NEAR(manager->GetRealCamberAngle(0.5f), -45, 1e-4f);
    EXPECT_NEAR(manager->GetRealCamberAngle(2), -45, 1e-4f);
    EXPECT_NEAR(Angle(Of(manager->RL).up(), Up), 22.5f, 0.01f);
    const auto lean = [&](const Ref<WheelController>& wheel) { return (glm::inverse(car->worldRotation()) * Of(wheel).up()).x; };
    EXPECT_LT(lean(manager->RL), -0.3f) << "the left one to the right";
    EXPECT_GT(lean(manager->RR), 0.3f);
}

TEST_F(WheelTest, LowerTheBodyByStretchedTyres) {
    for (const auto& [inch, tension, part] :
         {std::tuple(0.f, 1.f, 1.f), {0.4f, 0.5f, 0.5f}, {0.8f, 0.9f, 0.2f}, {1.f, 1.f, 0.f}, {0.f, 0.f, 0.f}}) {
        manager->SetInch(inch, 1);
        manager->SetTireTension(tension, 0);
        manager->ForceUpdate();
        EXPECT_NEAR(manager->GetInchAndTensionCarHeightDifference(false), -0.3f * TirePropety::TireRadius * part, 1e-5f)
            << inch << " " << tension;
    }
}

TEST_F(WheelTest, RollForwardAndSteerInFront) {
    manager->driveType = DriveSystemType::FWD;
    manager->AccelToMove = 0;
    manager->Accel = 30;                                      // 600 degrees a second
    manager->SetSteer(0.5f);
    world.engine.Frame(0.02);
    world.engine.Frame(0.02);
    for (const auto& wheel : {manager->FL, manager->FR}) {
        const Vector3 top = car->ToLocal(wheel->WheelModule->ToWorld({0, 1, 0})) - car->ToLocal(wheel->WheelModule->worldPosition());
        EXPECT_LT(top.z, -0.05f) << "the nose is at -z";
        EXPECT_NEAR(Angle(wheel->WheelModule->right(), Of(wheel).right()), 40, 0.1f);
    }
    EXPECT_NEAR(Angle(manager->RL->WheelModule->rotation(), NoRotation), 0, 0.01f);         // not driven, not steered
    manager->AccelToMove = 1;
    world.engine.Frame(0.02);
    EXPECT_GT(Angle(manager->RL->WheelModule->rotation(), NoRotation), 5);
}

TEST_F(WheelTest, KeepTheRimWhenTheTyreIsChanged) {
    manager->FL->SetWheel(PackagedResources().Get<SceneObject>("cars/defaults/Wheel"));
    const auto rim = manager->FL->wheelPropety();
    ASSERT_TRUE(rim);
    const auto old = manager->FL->tirePropety();
    manager->FL->SetTire(PackagedResources().Get<SceneObject>("cars/Tyre"));
    EXPECT_FALSE(old);
    EXPECT_EQ(manager->FL->wheelPropety(), rim);
    EXPECT_EQ(rim->object().parent(), manager->FL->tirePropety()->WheelHouse());
    manager->FL->SetWheel(PackagedResources().Get<SceneObject>("cars/defaults/Wheel"));
    EXPECT_FALSE(rim);
    EXPECT_TRUE(manager->FL->wheelPropety());
}

TEST_F(WheelTest, TyresTakeEverySize) {
    const auto tyre = manager->FL->tirePropety();
    const auto rubber = tyre->GetBelow<SkinnedDrawer>();
    ASSERT_TRUE(rubber);
    for (const auto& [inch, fuller, flatter, hole] : {std::tuple(0.5f, 0.f, 0.f, 1.242049f),
                                                      {1.f, 100.f, 0.f, 1.520877f},
                                                      {0.f, 0.f, 100.f, 0.801447f},
                                                      {0.75f, 50.f, 0.f, 1.381463f}}) {
        tyre->SetInch(inch);
        EXPECT_NEAR(rubber->weight(0), fuller, 0.01f) << inch;
        EXPECT_NEAR(rubber->weight(2), flatter, 0.01f) << inch;
        EXPECT_NEAR(tyre->WheelHouse()->scale().x, hole, 1e-5f) << inch;
    }
}

} // namespace

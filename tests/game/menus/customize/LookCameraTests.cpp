/*
 * Checks the camera rigs that stand around the player's car. The fixture opens the home screen
 * only to get a car, then makes its own set of rigs, switches them all off and points them at that
 * car. The tests ask where the rigs stand, which one is active after a change of key, and whether
 * the view keeps its width when the viewport changes its height.
 */
#include "engine/assets/Resources.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/VirtualCamera.h"
#include "engine/values/Numbers.h"
#include "game/car/body/CarManager.h"
#include "game/car/body/ExteriorKey.h"
#include "game/menus/customize/LookCameraTransitionManager.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

/// Rigs around the player's car, which stands at the middle with its nose to -z and its left at +x.
class LookCameraTest : public HomeTest {
protected:
    LookCameraTest() {
        world->Open("Menu_Home");
        player().WaitFor([] { return bool(MenuGUI_IncludeCar::instancedCar()); }, 30, "the car");
        rigs = Instantiate(PackagedResources().Get<LookCameraTransitionManager>("Rigs"));
        rigs->AllDeactiveTarget();
        rigs->SetTargetCar(*MenuGUI_IncludeCar::instancedCar());
    }
    // The key must have a rig, for GetTarget gives null for an unknown one.
    Vector3 PlaceOf(const char* key) { return rigs->GetTarget(key)->m_RootSceneObject->worldPosition(); }
    Ref<LookCameraTransitionManager> rigs;
};

} // namespace

TEST_F(LookCameraTest, EachRigStandsAtItsPart) {
    player().Wait(1.1);                                       // they have glided there
    EXPECT_LT(PlaceOf("Hood").z, -0.2f);
    EXPECT_TRUE(PlaceOf("FrontLeft").x > 0.2f && PlaceOf("FrontLeft").z < -0.3f);
    EXPECT_TRUE(PlaceOf("RearRight").x < -0.2f && PlaceOf("RearRight").z > 0.3f);
    EXPECT_TRUE(PlaceOf("Left").x > 0.2f && std::abs(PlaceOf("Left").z) < 0.15f);
    EXPECT_GT(PlaceOf("Exhaust").z, 0.5f);
    EXPECT_EQ(PlaceOf("Nothing"), Vector3(0)) << "its tags have a blank";
}

TEST_F(LookCameraTest, OneRigIsActiveAndAnExhaustPushesItsCameraOnce) {
    const auto isActive = [&](const char* key) { return rigs->GetTarget(key)->m_RootSceneObject->activeSelf(); };
    rigs->SetActiveTarget("Hood");
    rigs->SetActiveTarget("Exhaust");
    // An unknown key has no rig to switch to, and the one that was active stays so.
    rigs->SetActiveTarget("Spoon");
    EXPECT_TRUE(isActive("Exhaust") && !isActive("Hood"));
    EXPECT_EQ(rigs->GetTarget("Spoon"), nullptr);

    const auto& eye = rigs->GetTarget("Exhaust")->m_TargetCamera->object();
    const Vector3 pushed = eye.position();
    // Choosing the active rig again must not push once more, or the camera would drift further off
    // with each call.
    rigs->SetActiveTarget("Exhaust");
    EXPECT_EQ(eye.position(), pushed);
    EXPECT_GT(glm::length(pushed), glm::length(Vector3(0, 0.2f, 0.8f)));
}

TEST_F(LookCameraTest, TallPhonesShowTheWholeCarToo) {
    rigs = Instantiate(PackagedResources().Get<SceneObject>("garages/LookRigs"))->GetBelow<LookCameraTransitionManager>(Inactive::Too);
    rigs->SetTargetCar(*MenuGUI_IncludeCar::instancedCar());
    rigs->SetActiveTarget(ExteriorKey::Camera_Default);
    const auto camera = rigs->object().GetBelow<Camera>();
    // Half the width seen at distance one. A viewport half as tall doubles the aspect, so the
    // tangent has to halve for the product to stay the same. Each call sets its own height and
    // waits, so it does not matter which of the two runs first.
    const auto widthAt = [&](float height) {
        camera->viewport = {0, 0, 1, height};
        player().Wait(1);
        return std::tan(camera->fieldOfView / 2 * ToRadians) * camera->aspect();
    };
    EXPECT_NEAR(widthAt(0.55f), widthAt(0.35f), 0.01f);
}

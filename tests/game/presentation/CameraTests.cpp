#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "engine/picture/cameras/Camera.h"
#include "game/car/body/CarManager.h"
#include "game/car/body/IAbstractCarManager.h"
#include "game/presentation/cameras/Camera360.h"
#include "game/presentation/cameras/CameraFollowing.h"
#include "game/presentation/cameras/CameraFollowingTarget.h"
#include "game/presentation/cameras/CameraShaker.h"
#include "game/presentation/cameras/ChaseAim.h"
#include "game/presentation/cameras/NaturalCamera.h"
#include "tests/game/presentation/Play.h"

namespace {

class CameraTest : public CutsceneTest {
protected:
    Ref<CameraFollowingTarget> NewTarget(Vector3 place, float fieldOfView) {
        const auto target = NewObject("Target")->Add<CameraFollowingTarget>();
        target->object().worldPosition(place);
        target->fieldOfView(fieldOfView);
        return target;
    }
    /// In the picture, which `EndOfFrame` no longer shows.
    struct Watcher : Component {
        static constexpr int order = 9000;
        float fieldOfView = 0;
        Vector3 place{0};
        void OnLateUpdate() override {
            fieldOfView = Get<Camera>()->fieldOfView;
            place = object().position();
        }
    };
};

/// Drives straight on at 200 km/h.
struct Racer : Component, IAbstractCarManager {
    float unitsPerSecond = 25, passed = 0;
    std::function<Vector3(float length)> road = [](float length) { return Forward * length; };

    void OnUpdate() override { object().position(road(passed += unitsPerSecond * Time().frame())); }
    float GetCarSpeedKMH() const override { return unitsPerSecond * 8; }
    Ref<CarManager> carSetting() const override { return nullptr; }
    void carSetting(const Ref<CarManager>&) override {}
    Ref<CarEffectControllerInRace> carEffectController() const override { return nullptr; }
    void carEffectController(const Ref<CarEffectControllerInRace>&) override {}
};

} // namespace

TEST_F(CameraTest, FollowsTheActiveTargetAndWidensItsViewForOnePicture) {
    const auto eye = NewObject("Eye")->Add<Camera>();
    eye->object().Add<CameraFollowing>();
    const auto seen = eye->object().Add<Watcher>();
    player.Frames(2);
    EXPECT_EQ(eye->object().worldPosition(), Vector3(0));     // nobody to follow
    const auto chase = NewTarget({1, 2, 3}, 58), bridge = NewTarget({5, 0, 0}, 40);
    player.Frames(1);
    chase->SetActiveThis();
    const auto wider = NewObject("Wider")->Add<CameraFieldOfViewController>();
    wider->additionalFieldOfView = 10;
    player.Frames(1);
    EXPECT_EQ(eye->object().worldPosition(), Vector3(1, 2, 3));
    EXPECT_EQ(seen->fieldOfView, 68);
    wider->object().SetActive(false);                         // as the start cutscene does with the race's camera
    wider->object().SetActive(true);
    for (int i = 0; i < 20; ++i) player.Frames(1);
    EXPECT_EQ(seen->fieldOfView, 68);
    EXPECT_EQ(chase->fieldOfView(), 58);
    bridge->SetActiveThis();
    player.Frames(1);
    EXPECT_EQ(seen->fieldOfView, 50);
    Destroy(&bridge->object());
    player.Frames(1);
    EXPECT_FALSE(CameraFollowingTarget::GetActiveTarget());
}

TEST_F(CameraTest, StaysAsFarBehindTheCarOnSlowMachines) {
    const auto car = NewObject("Car");
    const auto racer = car->Add<Racer>();
    const auto rig = NewObject("Rig")->Add<NaturalCamera>();
    rig->mainCamera = NewObject("Eye", Ref<SceneObject>(&rig->object()));
    rig->carContainerTransform = NewObject("Aim", car);
    rig->carContainerTransform->Add<ChaseAim>();
    for (const double frame : {1 / 60.0, 1 / 30.0, 1 / 12.0}) {
        Pilot(engine, frame).Wait(3);
        for (const double last : {frame, 0.1}) {              // a single long one too
            Pilot(engine, last).Frames(1);
            EXPECT_NEAR(car->position().z - rig->object().position().z, 2.08f, 0.05f) << frame << ", then " << last;
        }
        const auto road = std::exchange(racer->road, [](float length) {
            Time().scale(0);                                  // a pause begins, and the car has driven in this picture
            return Forward * length;
        });
        Pilot(engine, frame).Frames(2);
        EXPECT_NEAR(car->position().z - rig->object().position().z, 2.08f, 0.05f) << frame << ", then a pause";
        racer->road = road;
        Time().scale(1);
    }
}

TEST_F(CameraTest, LooksAlongAWindingRoadAtAnySpeed) {
    const auto car = NewObject("Car")->Add<Racer>();
    car->road = [](float length) { return Vector3(30 * std::sin(length / 30), 0, length); };
    const auto rig = NewObject("Rig")->Add<NaturalCamera>();
    rig->mainCamera = NewObject("Eye", Ref<SceneObject>(&rig->object()));
    rig->carContainerTransform = NewObject("Aim", Ref<SceneObject>(&car->object()));
    rig->carContainerTransform->Add<ChaseAim>()->roadAhead = [&](float ahead) { return car->road(car->passed + ahead); };
    for (const float speed : {25.f, 40.f, 60.f}) {
        car->unitsPerSecond = speed;
        player.Wait(2);
        float worst = 0;
        for (int frame = 0; frame < 120; ++frame) {
            player.Frames(1);
            const Vector3 way = car->road(car->passed + 1) - car->road(car->passed);
            worst = std::max(worst, std::abs(SignedAngle(way, rig->object().forward(), Up)));
        }
        EXPECT_LT(worst, 11) << speed;
    }
}

TEST_F(CameraTest, ShakesOnlyWhatIsSeen) {
    const auto eye = NewObject("Eye", NewObject("Shaker"));
    eye->Add<Camera>();
    const auto seen = eye->Add<Watcher>();
    const auto shaker = eye->parent()->Add<CameraShaker>();
    const auto receiver = eye->parent()->Add<CameraShakerReceiver>();
    shaker->target = eye;
    receiver->speedValue(0.01f);
    player.Frames(2);
    EXPECT_NE(seen->place, Vector3(0));
    EXPECT_EQ(eye->position(), Vector3(0));
    receiver->enabledSpeedValue(false);
    player.Frames(1);
    EXPECT_EQ(seen->place, Vector3(0));
}

TEST_F(CameraTest, ADragTurnsTheGarageCameraWithinItsLimits) {
    const auto eye = NewObject("Eye")->Add<Camera360>();
    eye->object().Add<Camera>();
    eye->target(NewObject("Car"));
    player.Frames(1);
    eye->ForceUpdate();
    const auto pitch = [&] { return eye->object().worldAngles().x; };
    EXPECT_NEAR(pitch(), 10, 0.1f);
    const auto drag = [&](Vector2 way) {
        Input().Press(0, {270, 480});
        player.Frames(1);
        Input().Move(0, Vector2(270, 480) + way);
        player.Frames(1);
        EXPECT_TRUE(eye->isControlling());
        Input().Release(0, Vector2(270, 480) + way);
        player.Frames(5);
        eye->ForceUpdate();
    };
    drag({0, -470});
    EXPECT_NEAR(pitch(), 60, 0.5f);
    drag({0, -470});                                          // beyond the limit: nothing to undo
    drag({0, 80});
    EXPECT_NEAR(pitch(), 50, 0.5f);
    const float yaw = eye->object().worldAngles().y;
    drag({100, 0});
    EXPECT_NEAR(std::abs(eye->object().worldAngles().y - yaw), 100 * 180.f / 540, 0.5f);
    EXPECT_FALSE(eye->isControlling());
    const float turned = eye->object().worldAngles().y;
    for (const int finger : {0, 1}) Input().Press(finger, {200 + 140 * finger, 480});
    player.Frames(2);
    for (const int finger : {0, 1}) Input().Move(finger, {100 + 340 * finger, 480});
    player.Frames(1);
    Input().Release(0, {100, 480});
    player.Frames(5);
    Input().Move(1, {441, 480});                              // it has only trembled
    player.Frames(1);
    eye->ForceUpdate();
    EXPECT_NEAR(eye->object().worldAngles().y, turned, 1);
    Input().Release(1, {441, 480});
    player.Frames(2);
    eye->isEnabledControl = [] { return false; };
    const Vector3 place = eye->object().worldPosition();
    Input().Press(0, {10, 10});
    player.Frames(1);
    Input().Move(0, {400, 10});
    player.Frames(2);
    EXPECT_EQ(eye->object().worldPosition(), place);
}

TEST_F(CameraTest, AScreenTurnedAcrossAndBackShowsTheCarAsBefore) {
    const auto eye = NewObject("Eye")->Add<Camera360>();
    eye->object().Add<Camera>();
    eye->target(NewObject("Car"));
    player.Frames(1);
    eye->ForceUpdate();
    const Vector3 place = eye->object().worldPosition();
    const float upright = eye->maxZoomAmount();
    for (const float most : {upright / 10, upright}) {
        eye->maxZoomAmount(most);
        player.Frames(2);
    }
    eye->ForceUpdate();
    EXPECT_LT(glm::distance(eye->object().worldPosition(), place), 0.001f);
}

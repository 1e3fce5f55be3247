#include "engine/assets/Resources.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/sound/SoundSource.h"
#include "game/car/effects/BillboardProjection.h"
#include "game/presentation/cutscenes/HeavyTruckController.h"
#include "tests/game/presentation/Play.h"

namespace {

class HeavyTruckTest : public CutsceneTest {
protected:
    HeavyTruckTest() { player.Frames(2); }

    /// As a clip does it.
    void Move(const char* field, double value) { ASSERT_TRUE(FindField(*truck, field).SetNumber(value)) << field; }
    Ref<SceneObject> Part(const std::string& path) const { return truck->object().Child("Metres/" + path); }

    const Ref<HeavyTruckController> truck =
        Instantiate(PackagedResources().Get<SceneObject>("Cutscenes/Truck"))->Get<HeavyTruckController>();
};

} // namespace

TEST_F(HeavyTruckTest, TheValuesOfItsClipMoveIt) {
    Move("accel", 9);
    Move("steer", 0.5);
    Move("mainHorizontalRoll", 0.5);
    Move("containerHorizontalRoll", -1);
    player.Frames(5);
    EXPECT_NEAR(Part("Cab")->angles().z, 2, 0.01f);
    EXPECT_NEAR(Part("Container")->angles().z, 354, 0.01f);
    const Quaternion front = Part("WheelFL/Turning")->rotation(), rear = Part("WheelRL/Turning")->rotation();
    EXPECT_GT(glm::angle(rear), 0.1f) << "it rolls";
    EXPECT_GT(std::abs(glm::dot(front * Right, Forward)), 0.4f) << "it steers";
    EXPECT_NEAR(std::abs(glm::dot(rear * Right, Forward)), 0, 0.01f);

    const auto heights = [&] {
        std::vector<float> found;
        for (const auto& shadow : truck->object().GetAllBelow<ShadowBillboard>()) found.push_back(shadow->groundHeight());
        return found;
    };
    ASSERT_EQ(heights().size(), 2u);
    EXPECT_GT(heights()[0], heights()[1]) << "the cab's shadow lies above the container's";
    Move("isShadowInvertSort", 1);
    player.Frames(1);
    EXPECT_LT(heights()[0], heights()[1]);
}

TEST_F(HeavyTruckTest, AllWheelsRollForwardsWithTheirRimsOutside) {
    Move("accel", 3);
    player.Frames(2);
    for (const std::string name : {"WheelFL", "WheelFR", "WheelML", "WheelMR", "WheelRL", "WheelRR"}) {
        const auto wheel = Part(name + "/Turning");
        const Quaternion before = wheel->worldRotation();
        player.Frames(1);
        const Vector3 top = wheel->worldRotation() * glm::inverse(before) * Up;
        EXPECT_GT(glm::dot(top, truck->object().forward()), 0.01f) << name;

        const auto shown = wheel->GetBelow<MeshDrawer>();
        const auto& places = shown->mesh->vertices();
        Vector3 looks(0);
        float awayFromAxle = 0;
        for (size_t i = 0; i < places.size(); ++i) {
            const Vector3 normal = shown->mesh->normals()[i];
            looks += normal;
            awayFromAxle += glm::dot(normal, Vector3(0, places[i].y, places[i].z));
        }
        EXPECT_GT(awayFromAxle, 0) << name << " is inside out";
        const float side = name.back() == 'L' ? -1 : 1;
        EXPECT_GT(glm::dot(shown->object().worldRotation() * looks, truck->object().right()) * side, 0) << name;
    }
}

TEST_F(HeavyTruckTest, PurgeDoorAndBrakesAreHeardOnceEach) {
    const std::pair<const char*, const char*> sounds[] = {
        {"isPurging", "PurgeL"}, {"isDoorOpen", "Metres/Container/Inside"}, {"isBraking", "Brakes"}};
    for (const auto& [field, path] : sounds) {
        const auto source = truck->object().Child(path)->Get<SoundSource>();
        EXPECT_FALSE(source->playing()) << field;
        Move(field, 1);
        player.Frames(1);
        EXPECT_TRUE(source->playing()) << field;
        source->Stop();
        player.Frames(3);
        EXPECT_FALSE(source->playing()) << field << " stays on and is silent";
        Move(field, 0);
        player.Frames(1);
        EXPECT_FALSE(source->playing()) << field;
    }
}

#include "engine/space/Space.h"
#include "game/foundation/behaviours/HitColliderManager.h"
#include <gtest/gtest.h>

using namespace game;

namespace {

class Door : public Component, public IHitParent {
public:
    std::string hits;
    void OnTriggerEnterParent(const HitCollider& hit) override { hits += std::to_string(hit.id) + hit.sceneobject->name; }
};

} // namespace

TEST(HitTest, OneObjectHearsOfManyBoxes) {
    Engine engine;
    AddSpaceServices(engine);
    const auto door = NewObject("door")->Add<Door>();
    for (int id = 1; id <= 3; ++id) {
        const auto mat = NewObject("mat");
        mat->position({0, 0, float(id) * 3});
        mat->Add<BoxShape>()->isTrigger = true;
        const auto manager = mat->Add<HitColliderManager>();
        manager->id = id;
        if (id != 2) manager->parentObject = Ref<SceneObject>(&door->object());
    }
    const auto guest = NewObject("guest");
    guest->Add<MovingBody>();
    guest->Add<BoxShape>();
    for (int i = 0; i < 10; ++i) {
        guest->position({0, 0, float(i) * 2});
        engine.Frame(0.02);
    }
    EXPECT_EQ(door->hits, "1guest3guest");
}

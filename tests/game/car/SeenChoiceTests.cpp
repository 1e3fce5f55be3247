#include "engine/assets/Resources.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/Pictures.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "tests/game/car/AssemblerTest.h"

namespace {

/// Whether a player sees what was chosen: three cameras look at a front wheel, the car's nose and its rear window.
class SeenChoiceTest : public AssemblerTest {
protected:
    static constexpr int side = 160;

    SeenChoiceTest() : AssemblerTest({.width = side * 3, .height = side, .display = DisplayMode::Offscreen}) {
        TheLook().reflection = PackagedResources().Get<SkyTexture>("studio");
        for (int i = 0; i < 3; ++i) {
            cameras.push_back(NewObject("Camera")->Add<Camera>());
            cameras.back()->viewport = {float(i) / 3, 0, 1.f / 3, 1};
            cameras.back()->enabled(false);
        }
    }

    void Aim() {
        const Vector3 car = stand->worldPosition(), wheel = parts->GenObj.wheelManager->FL->object().worldPosition();
        const auto look = [&](size_t camera, Vector3 at, Vector3 from, float view) {
            cameras[camera]->fieldOfView = view;
            cameras[camera]->object().worldPosition(at + from);
            cameras[camera]->object().LookAt(at);
        };
        look(0, wheel, {2, 0.2f, -0.5f}, 6);
        look(1, car + Vector3(0, 0.15f, -0.3f), {0, 1, -2}, 12);
        look(2, car + Vector3(0, 0.25f, 0.3f), {0, 0.6f, 2}, 12);
    }
    Pixels Picture(const ExteriorCustomState& look) {
        EXPECT_TRUE(world.Finish(parts->DifferenceApplyCar(look)));
        for (const auto& camera : cameras) camera->enabled(true);
        world.player.Frames(2);
        for (const auto& camera : cameras) camera->enabled(false);
        return ThePictures().ReadPixels();
    }

    using Choose = std::function<void(ExteriorCustomState&, const std::string& id)>;
    /// The car must look otherwise with each of them.
    void ExpectEachIsSeen(const std::vector<std::string>& ids, const Choose& choose) {
        std::vector<Pixels> seen;
        for (const std::string& id : ids) {
            ExteriorCustomState look;
            choose(look, id);
            seen.push_back(Picture(look));
            for (size_t other = 0; other + 1 < seen.size(); ++other) {
                int changed = 0;
                for (size_t i = 0; i < seen.back().colours.size(); ++i) {
                    const Colour8 a = seen[other].colours[i], b = seen.back().colours[i];
                    changed += std::max({std::abs(a.r - b.r), std::abs(a.g - b.g), std::abs(a.b - b.b)}) > 12;
                }
                EXPECT_GT(changed, 60) << parts->Res.carId << ": " << id << " looks like " << ids[other];
            }
        }
    }

    std::vector<Ref<Camera>> cameras;
};

std::vector<std::string> AndOfTheShop(std::vector<std::string> ids, const std::string& kind) {
    for (const auto& part : MasterDataManager::exteriors())
        if (part->id().find("COMMON_" + kind) != std::string::npos) ids.push_back(part->id());
    return ids;
}

} // namespace

TEST_F(SeenChoiceTest, StickersAreSeenOnEveryCar) {
    for (const auto& car : MasterDataManager::cars()) {
        Build(car->id());
        Aim();
        ExpectEachIsSeen(AndOfTheShop({"_None"}, "RD"),
                         [](ExteriorCustomState& look, const std::string& id) { look.wheel_F_Rim_Decal = id; });
        ExpectEachIsSeen(AndOfTheShop({"_None"}, "DC"), [](ExteriorCustomState& look, const std::string& id) { look.windowDecal_R = id; });
    }
}

TEST_F(SeenChoiceTest, NothingInAListLooksLikeAnother) {
    const std::vector<std::string> paints = {"_Gloss", "_Metalic", "_Mad", "_Chrome", "_Candy", "_Maziora"};
    Build("CAR_00000001");
    Aim();
    ExpectEachIsSeen(AndOfTheShop(paints, "WP"), [](ExteriorCustomState& look, const std::string& id) {
        look.wheel_F_Rim_Paint_Material = look.wheel_F_Spork_Paint_Material = id;
    });
    for (const std::string& paint : AndOfTheShop(paints, "WP"))
        ExpectEachIsSeen({paint, paint + " with a yellow lip"}, [&](ExteriorCustomState& look, const std::string& id) {
            look.wheel_F_Rim_Paint_Material = look.wheel_F_Spork_Paint_Material = paint;
            if (id != paint) look.wheel_F_RimRim_Paint_Color = {255, 210, 20, 255};
        });
    ExpectEachIsSeen(AndOfTheShop(paints, "BP"), [](ExteriorCustomState& look, const std::string& id) { look.body_Paint_Material = id; });
    ExpectEachIsSeen(AndOfTheShop({"_Gloss", "_Carbon", "_Resin", "_Metal", "_Rust"}, "BM"),
                     [](ExteriorCustomState& look, const std::string& id) { look.hood_Material = id; });
    ExpectEachIsSeen({"_Default", "_Gloss"}, [](ExteriorCustomState& look, const std::string& id) { look.tailLight_Material = id; });
}

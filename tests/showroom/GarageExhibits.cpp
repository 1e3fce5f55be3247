#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/values/Format.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"
#include "game/car/garage/CarNameBoard.h"
#include "game/car/garage/GarageCarController.h"
#include "game/car/garage/InstancedGarageData.h"
#include "tests/showroom/Showroom.h"

using namespace game;

namespace {

/// A car in a garage as the home screen frames it.
class GarageStage : public Component {
public:
    FrameTask Build(std::string garageId, std::string carId, float turn, bool burns) {
        const auto garage = Instantiate(PackagedResources().Get<InstancedGarageData>("garages/" + garageId));
        garage->SetRenderSetting();
        const auto eye = NewObject("Eye")->Add<Camera>();
        eye->fieldOfView = 34;
        eye->near = 0.1f;
        eye->background = {0.008f, 0.009f, 0.014f, 1};
        eye->object().angles({3, turn, 0});
        eye->object().worldPosition(Vector3(0, 0.4f, 0) - eye->object().forward() * 4.9f);
        garage->SetCameraFollowingRotation(eye->object().worldRotation());

        const auto parts = object().Add<SetParts>();
        parts->Target(garage->target);
        co_await parts->ApplyCustomizeData(carId, ExteriorCustomState());
        co_await parts->CarSetup(true);
        const auto car = parts->Result()->Get<CarManager>();
        car->OnNight = true;
        car->BodyManager->SetupExhaustEffects();
        const auto life = Instantiate(PackagedResources().Get<GarageCarController>("GarageCar"));
        co_await NextFrame();
        life->SetCarEngineAudio(nullptr);
        life->SetCarManager(car);
        CarNameBoard::ShowCar(carId);
        done = true;
        if (!burns) co_return;
        co_await Seconds(2.4);
        life->StartBurnout();
        co_await Seconds(2.6);
        life->StopBurnout();
    }
    bool done = false;
};

} // namespace

void AddGarageExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    static Ref<GarageStage> stage;
    const auto open = [](std::string garage, std::string car, float turn, bool burns) {
        return [=] {
            for (const auto& canvas : FindAll<Canvas>()) Destroy(&canvas->object());
            stage = NewObject("Stage")->Add<GarageStage>();
            stage->Start(stage->Build(garage, car, turn, burns));
        };
    };
    const auto isReady = [] { return !stage || stage->done; };
    for (int i = 1; i <= 4; ++i)
        exhibits.push_back(
            {Format("garage-{0}", i), open(Format("GRG_{0:00000000}", i), Format("CAR_{0:00000000}", i), 33, false), 0, isReady});
    exhibits.push_back({"garage-burnout", open("GRG_00000002", "CAR_00000004", 145, true), 6.5f, isReady});
}

/*
 * Copies the world positions of tyres, engine and head lamps to the places where effects appear.
 * It does so once for each call, so SetPosition has to be called again after wheels or parts have
 * changed. Whatever the car lacks is skipped, and its places stay where they were.
 */
#include "game/car/body/CarEffectPosititioning.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"
#include "game/car/parts/HeadLightPropety.h"
#include "game/car/wheels/TirePropety.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"

namespace game {

void CarEffectPosititioning::SetPosition(const Ref<CarManager>& carManager) {
    if (!carManager) return;
    if (const auto& wheels = carManager->WheelManager) {
        const auto follow = [](const Places& places, const Ref<WheelController>& wheel) {
            if (!wheel || !wheel->tirePropety()) return;
            const Vector3 tire = wheel->tirePropety()->object().worldPosition();
            // A tyre at (1, 0.3, 2) moves a place at height 0.05 to (1, 0.05, 2), so effects near
            // the ground don't rise to the middle of the wheel.
            for (const auto& place : places)
                if (place) place->worldPosition({tire.x, place->worldPosition().y, tire.z});
        };
        follow(carTireFLPosition, wheels->FL);
        follow(carTireFRPosition, wheels->FR);
        follow(carTireRLPosition, wheels->RL);
        follow(carTireRRPosition, wheels->RR);
    }
    // The tyres are done by now, so a car without a body still has its tyre effects in place.
    if (!carManager->BodyManager) return;
    for (const auto& place : carEnginePosition)
        if (place) place->worldPosition(carManager->BodyManager->GetEnginePosition());
    // Places and lamps are paired by index up to the shorter list: with two places and one lamp
    // only the first place moves.
    if (const auto& headLight = carManager->BodyManager->headLightPropety())
        for (size_t i = 0; i < std::min(carHeadLampPosition.size(), headLight->lamps().size()); ++i)
            if (carHeadLampPosition[i] && headLight->lamps()[i])
                carHeadLampPosition[i]->worldPosition(headLight->lamps()[i]->worldPosition());
}

void CarEffectPosititioning::fields(Fields& f) {
    Component::fields(f);
    f("carTireFLPosition", carTireFLPosition)("carTireFRPosition", carTireFRPosition)("carTireRLPosition", carTireRLPosition);
    f("carTireRRPosition", carTireRRPosition)("carEnginePosition", carEnginePosition);
    f("carHeadLampPosition", carHeadLampPosition);
}

} // namespace game

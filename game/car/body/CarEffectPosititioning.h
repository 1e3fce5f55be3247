#pragma once
#include "game/car/Forward.h"
#include "game/foundation/Game.h"

namespace game {

/// Moves the places of effects to the tyres, the engine and the head lamps of the car that they belong to.
class CarEffectPosititioning : public Component {
public:
    void SetPosition(const Ref<CarManager>& carManager);
    void fields(Fields& f) override;

private:
    using Places = std::vector<Ref<SceneObject>>;
    Places carTireFLPosition, carTireFRPosition, carTireRLPosition, carTireRRPosition; // they keep their height
    Places carEnginePosition;
    Places carHeadLampPosition;                               // left, right
};

} // namespace game

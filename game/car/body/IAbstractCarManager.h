#pragma once
#include "game/car/Forward.h"
#include "game/foundation/Game.h"

namespace game {

/// A car in a race, as its effects see it.
class IAbstractCarManager {
public:
    /// None until the car has been built.
    virtual Ref<CarManager> carSetting() const = 0;
    virtual void carSetting(const Ref<CarManager>& car) = 0;
    virtual float GetCarSpeedKMH() const = 0;
    virtual Ref<CarEffectControllerInRace> carEffectController() const = 0;
    virtual void carEffectController(const Ref<CarEffectControllerInRace>& effects) = 0;

protected:
    ~IAbstractCarManager() = default;
};

} // namespace game

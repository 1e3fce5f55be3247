#pragma once
#include "game/menus/customize/MenuGUI_IncludeCar.h"

namespace game {

/// The one car in its garage. Objects go with their scene and read as none from then on.
struct MenuGUI_IncludeCar::Shared {
    Car currentCarState;                                      // the car to show
    Look currentCustomizeState;

    Ref<CarGeneratorCoroutinePlayer> instanceCarCoroutinePlayer;
    Ref<SceneObject> currentCar;
    Ref<CarManager> carManager;
    // Of the build that is held, or of the last one: then the car stands there if `isBuilt`.
    std::string builtCarId;
    Look builtLook;                                           // a copy
    bool isBuilt = false;
    double buildBegan = 0;                                    // seconds of real time

    Ref<SceneObject> currentGarage;
    Ref<InstancedGarageData> garageData;
    std::string garageId;                                     // in place or on its way
    TaskHandle instanceGarageCoroutine;

    Ref<GarageCarController> garageCarController;
    Ref<SceneObject> m_CarViewTarget;
    bool m_IsLighting = true;
    bool m_IsBurnouting = false;

    // A new car comes with sounds that nobody should hear.
    std::optional<float> se3DAudioVolume;                     // while they are muted: what the volume was
    void MuteCar();
    void UnmuteCar();

    bool IsBuiltFor(const Car& car, const Look& look) const;
    /// What is there soon takes the former one's place without more ado.
    bool isLoadingSeen() const;
    void SetLights(bool isLighting);
    void SeatCar();
};

} // namespace game

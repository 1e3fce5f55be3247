#pragma once
#include "game/car/Forward.h"
#include "game/presentation/Forward.h"
#include "game/ui/screens/MenuGUIContentBase.h"

namespace engine {
class SkyTexture;
class TapGesture;
class TouchArea;
}

namespace game {

class CarGeneratorCoroutinePlayer;
class CarState;
class ExteriorCustomState;

/// Base of the screens behind which the player's car stands in its garage. They all show the same car, so it stays where it is while
/// they come and go, and is built anew only when it or its look has changed. Dragging turns it, two taps switch its lamps, and a finger
/// that stays burns its tyres.
class MenuGUI_IncludeCar : public MenuGUIContentBase {
public:
    static constexpr const char* GarageCarControllerResourcePath = "GarageCar";
    using Car = std::shared_ptr<CarState>;
    using Look = std::shared_ptr<ExteriorCustomState>;

    // --- what all these screens share; a scene change takes it away ---------------------------------------------------
    static Ref<CarManager> instancedCar();                    // none while one is being built
    static const Car& currentCarState();
    static Ref<SetParts> setParts();
    static Ref<SceneObject> carViewTarget();                  // what the cameras look at
    static Ref<SkyTexture> GarageCube();
    static bool isInstancingCarOrGarage();
    static bool isInstancingGarage();
    static bool isCompletedInstanceCar();
    static bool isCompletedGarageInstance();
    /// Off while another screen plays a scene of its own.
    static void SetActiveCarAndGarage(bool isActive);
    /// For screens of another kind that look at the car with an eye of their own: it goes on living, and a build that is held goes on.
    static void ShowCarTo(const Ref<SceneObject>& eye);
    /// It rests until another screen shows it.
    static void RestCar();

    // --- the car to show; `LoadCar` brings it in ------------------------------------------------------------------------
    static void ImportCarFromCustomizeState(Look state, Car car);
    static void ImportCarFromCustomizeState(Look state, const std::string& carId);
    /// By their places in the save data.
    static void ImportCarFromSavedata(int CarSlot, int CustomizeStateSlot);
    static void ImportCurrentDrivingCarFromSavedata();
    static void ImportCarFromOriginal(const std::string& car);
    /// The car that stands there already is not built again. `onTheWay`: a build that is held goes on, whatever car it is for.
    static void LoadCar(bool onTheWay);
    /// The files of the one that the player drives arrive before it is built.
    static void ExpectCar();
    static void DestroyCar();
    /// The car was changed where it stands, and wears this look now.
    static void CarWears(const Look& state);

    // --- the garage; a missing one leaves the present one in place --------------------------------------------------------
    /// The one that the player has chosen.
    void LoadGarage();
    void LoadGarage(int garageIndex);                         // among the player's
    void LoadGarage(const std::string& garageId);

    // --- what the player does with the car --------------------------------------------------------------------------
    static void StartBurnout();
    static void StopBurnout();
    static bool isBurnouting();
    void OnOverUIElementCarViewCamera() { m_IsOverUIElementCarViewCamera = true; }
    bool isEnabledCarLightSwitch() const;
    void isEnabledCarLightSwitch(bool enabled);
    /// The player is turning the car, or just was.
    bool isControllingCamera() const;
    const Ref<Camera360>& carViewCamera() const { return m_CarViewCamera; }

    bool hideCommonBackground() const override { return true; }
    void OnPreInitialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask OnHide(bool isDestroy) override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

protected:
    /// Imports the car to show. True: the screen waits until it stands there.
    virtual bool RegisterInitializeLoadCar(bool /*isStart*/, bool /*isTriggerBackButton*/) { return false; }
    virtual void InitializeLoadCarCompleted(bool /*isStart*/, bool /*isTriggerBackButton*/, bool /*isLoadedCar*/) {}
    virtual bool isEnabledMultiTouch() const { return true; }
    /// A garage stands around the car.
    virtual void AttachGarage() {}
    virtual void SetLoadingIndicator(bool active);
    /// From the end of the car to the nearest place of the camera.
    virtual float carViewCameraDistanceDifference() const { return 0.65f; }
    /// The garage turns with it.
    virtual Ref<Camera> garageFollowingCamera() const;

    void AwakeAfter() override;
    void LateUpdateAfter() override;

private:
    struct Shared;
    static Shared& shared();

    FrameTask PrepareStage();
    void ListenToTouches();
    static void SwitchLights();
    void PlaceCarViewCamera();
    void UpdateCarViewTargetPoisition(float lerp);
    static FrameTask LoadCarInternal(Car car, Look look);
    static FrameTask LoadGarageInternal(Ref<MenuGUI_IncludeCar> screen, std::string garageId, std::string former);

    Ref<Camera360> m_CarViewCamera;                           // a template; each screen has one of its own in the scene
    Ref<SceneObject> m_LoadingIndicator;
    Ref<TapGesture> m_CarLightSwitch;
    Ref<TouchArea> m_CarViewCameraCollider;
    float m_CarViewTargetHeightDifference = 0;                // units from the middle of the car up
    Ref<CameraLayerController> m_CameraLayerController;
    bool m_IsOverUIElementCarViewCamera = false;
    bool m_IsLoadingShown = false;
    bool m_IsCarInView = false;                               // the camera has been placed for it
};

} // namespace game

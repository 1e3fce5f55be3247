#pragma once
#include "game/car/Forward.h"
#include "game/foundation/Game.h"

namespace game {

/// What is switched on and off together with its car.
class ICarManager {
public:
    virtual void SetEnable() = 0;
    virtual void SetDisable() = 0;

protected:
    ~ICarManager() = default;
};

/// On the root of every car: seats the body on its wheels, rolls it, and hands lights, smoke and driving on to the parts.
/// Others write the values; they show with the next update.
class CarManager : public Component {
public:
    static constexpr float MaxBodyRollAmount = 5;             // degrees
    static constexpr float minBodyHeightToWorldDifference = 0.004f;

    Ref<SceneObject> Target;                                  // the car stands wherever this stands
    Ref<SceneObject> RollTarget;                              // the body rolls like this
    Ref<game::AnimationCarController> AnimCarController;      // writes the driving values below
    Ref<game::BodyManager> BodyManager;
    Ref<game::WheelManager> WheelManager;
    Ref<ExteriorSpaces> exteriorSpaces;

    float Accell = 0;                                         // 3 for each km/h
    float AccelPower = 1, AccelTireSend = 1;                  // multiply it; the second only for the wheels
    float AccelToMove = 1;                                    // 0: only the driven wheels turn, 1: all roll
    float Steer = 0;                                          // -0.5..0.5
    bool OnNight = false, OnBlurEffect = false, OnBrakeLight = false;
    bool StaringEngine = true;                                // it runs
    float RattingGround = 1;                                  // how rough the ground is
    Colour tireSmokeColor = Colour::White;
    std::vector<Ref<ICarManager>> CarManagerUpdate;

    float FinalAccel() const { return AccelPower * Accell; }
    /// Of the ground below the car.
    float worldYPosition() const { return m_WorldYPosition; }
    void worldYPosition(float height);
    /// Levels: 0 scrapes the road, 1 low, 2 normal, 3 raised.
    void SetCarHeight(float frontHeight, float rearHeight);
    /// Does at once what else happens in the next update.
    void ForceUpdate();

    void OnStart() override;
    void OnEnabled() override { Switch(true); }
    void OnDisabled() override { Switch(false); }
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    struct Axle;

    void Switch(bool on);
    void FollowTargets();
    void FollowAnimation();
    void PlaceBody();
    void FindBodyPose();
    Axle AxleOf(bool rear) const;
    void KeepBodyAboveGround();
    void RollBody();
    void SetAccellAndSteer(float AccellLevel, float AccelToMove);

    float CarHeightFront = 2, CarHeightRear = 2;
    float m_WorldYPosition = 0;
    Vector2 bodyRoll{0};                                      // degrees: of the nose, to the side
    bool updateCarHeight = true;
    Vector3 cachedHeightPosition{0};
    Quaternion cachedHeightRotation = NoRotation;
    float preCarWorldYPosition = std::numeric_limits<float>::infinity();
    Ref<WheelShaftController> wheelShaftController;
};

} // namespace game

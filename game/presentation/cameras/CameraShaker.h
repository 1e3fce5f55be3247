#pragma once
#include "engine/values/Random.h"
#include "game/foundation/Singleton.h"
#include "game/presentation/Forward.h"

namespace game {

class CameraShakerStaticSetting : public SingletonDataAsset<CameraShakerStaticSetting> {
public:
    /// Units at full strength; 2.5 without the record.
    static float maxCameraShakingDistance();
    void fields(Fields& f) override { f("_maxCameraShakingDistance", _maxCameraShakingDistance); }

private:
    float _maxCameraShakingDistance = 2.5f;
};

/// Throws its target about for each picture and puts it back afterwards.
class CameraShaker : public Component {
public:
    static constexpr int order = 410;

    Ref<SceneObject> target;
    float value() const { return _value; }                    // 0..1
    void value(float strength) { _value = strength; }

    void OnEnabled() override;
    void OnDisabled() override { PutBack(); }
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    FrameTask PutBackAfterEachPicture();
    void PutBack();
    float _value = 0;
    Vector3 m_CachedPosition{0};
    bool m_IsMoved = false;
    Random m_Dice{1};
};

/// What the clips of a cinematic move.
class AnimationCameraController : public Component {
public:
    float cameraShakeValue() const { return _cameraShakeValue; }
    float cameraRotationZ() const { return _cameraRotationZ; }              // degrees
    float fixableLevel() const { return _fixableLevel; }                    // 0: a free camera, 1: bound to the car
    void fields(Fields& f) override;

private:
    float _cameraShakeValue = 0, _cameraRotationZ = 0, _fixableLevel = 0;
};

/// Gives the shaker beside it the strongest of what wants to shake: clips, a cinematic, the car's speed.
class CameraShakerReceiver : public Component {
public:
    static constexpr int order = 400;

    float speedValue() const { return _speedValue; }
    void speedValue(float value) { _speedValue = value; }
    bool enabledSpeedValue() const { return _enabledSpeedValue; }
    void enabledSpeedValue(bool isEnabled) { _enabledSpeedValue = isEnabled; }

    /// The one created last.
    static Ref<CameraShakerReceiver> instance();
    /// Of the running cinematic.
    static Ref<AnimationCameraController> animationCameraController();
    static void animationCameraController(const Ref<AnimationCameraController>& controller);

    void OnCreated() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    float _masterValue = 0, _speedValue = 0;
    bool _enabledSpeedValue = true;
};

} // namespace game

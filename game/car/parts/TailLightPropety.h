#pragma once
#include "engine/picture/things/Light.h"
#include "game/car/effects/LensFlareResizer.h"
#include "game/car/parts/BasicLightProperty.h"

namespace game {

/// The tail lights: at half strength at night, at full strength while the car brakes.
class TailLightPropety : public BasicLightProperty, public IReplaceMaterialMesh {
public:
    void SetOnLighting(bool isLighting, bool isBraking);
    /// Streaks of light that a fast car draws behind itself.
    void SetOnBlurEffect(bool isBlur);
    void DestroyMaterial() override;
    void fields(Fields& f) override;

protected:
    void InitializeInternal() override;
    float LightingValue() const override { return onBrake ? 1 : nightTailLightBrightnessMultiply; }
    void SetOnLightingInternal(bool isLighting) override;

private:
    static constexpr float nightTailLightBrightnessMultiply = 0.5f;
    void AddLamp(const Ref<SceneObject>& anchor);
    FrameTask ShowFadeAgain();

    struct Lamp {
        Ref<LensFlareResizer> flare;
        Ref<Light> light;
    };
    std::vector<Ref<SceneObject>> flareTarget, blurTarget;
    std::vector<Lamp> m_Lamps;
    std::vector<Ref<SceneObject>> blurEffect;
    bool onBlurEffect = false;
    bool onBrake = false, onBrakeInternal = false;            // asked for, shown
    float maxIntensityCache = 0, maxBrightnessCache = 0;
    TaskHandle onLightEndOfFrame;
    float fadeSpeed = 3;
};

} // namespace game

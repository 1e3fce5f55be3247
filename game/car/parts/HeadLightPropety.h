#pragma once
#include "engine/picture/things/Flare.h"
#include "engine/picture/things/Light.h"
#include "game/car/parts/BasicLightProperty.h"
#include "game/car/surfaces/LightColorProperty.h"

namespace game {

/// The head lights: with each lamp come a flare and a light that shines on the road.
class HeadLightPropety : public BasicLightProperty, public IReplaceMaterialMesh {
public:
    void SetLightColor(const LightColorProperty& lightColor);
    const LightColorProperty& lightColor() const { return m_LightColor; }
    /// Left, right.
    const std::vector<Ref<SceneObject>>& lamps() const { return flareTarget; }
    void DestroyMaterial() override;
    void fields(Fields& f) override;

protected:
    void InitializeInternal() override;
    void SetOnLightingInternal(bool isLighting) override;

private:
    void AddLamp(const Ref<SceneObject>& anchor);
    FrameTask ShowFadeAgain();

    struct Lamp {                                             // what the content leaves out is none
        Ref<Flare> flare;
        Ref<SceneObject> lighting;
        Ref<Light> light;
    };
    std::vector<Ref<SceneObject>> flareTarget;
    std::vector<Lamp> m_Lamps;                                // one for each of them
    LightColorProperty m_LightColor;
    TaskHandle onLightEndOfFrame;
    float fadeSpeed = 3;                                      // of the flares, when they don't come at once
};

} // namespace game

#pragma once
#include "game/car/effects/CarLightSSAO.h"
#include "game/car/parts/BasicPartProperty.h"

namespace game {

/// A part with a lamp. What is asked before it is initialised is shown with the first request after that.
class BasicLightProperty : public BasicBodyPartProperty {
public:
    void SetOnLighting(bool isLighting);

    void DestroyMaterial() override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

protected:
    void InitializeInternal() override;
    void OnEnableInternal() override { lightMeshSSAO.enabled(CarLightSSAO::OnSSAO()); }
    virtual float LightingValue() const { return 1; }         // glow of the lamp when lit
    virtual void SetOnLightingInternal(bool isLighting);
    void SetLampColor(Colour color);

    static constexpr float atOnce = 999;                      // fade speed of a flare

    bool onLight = false, onLightInternal = false;            // asked for, shown

private:
    MeshOnMaterial lightMesh;
    CarLightSSAO lightMeshSSAO;
};

} // namespace game

#pragma once
#include "engine/space/BoxShape.h"
#include "game/car/effects/CarLightSSAO.h"
#include "game/car/parts/BasicPartProperty.h"
#include "game/car/parts/CarHeightProperty.h"
#include <optional>

namespace game {

class BillboardProjectionAutoSetup;

/// The painted shell of a car. Plates, exhausts, neon and the car's shadow hang on it, and it says how the car stands.
class BodyKitPropety : public BasicBodyUseVinylPartProperty,
                       public IFogLightMesh,
                       public IEmblemMesh,
                       public INumberPlate,
                       public IReplaceMaterialMesh {
public:
    const CarHeightProperty& carHeight() const { return m_CarHeight; }
    float FrontWheelOffset() const { return frontWheelOffset; }
    float RearWheelOffset() const { return rearWheelOffset; }
    float RearSpoilerWidthInBody() const { return rearSpoilerBodyWidth; }
    float underHeight() const { return m_UnderHeight; }
    float underHeightVisual() const { return m_VisualUnderHeight; }

    const std::vector<Ref<SceneObject>>& ExhaustChild() const { return exhaustChild; }
    const std::vector<Ref<ExhaustPropety>>& uniqueExhausts() const { return m_UniqueExhaust; }
    bool UseCenterExhaust() const { return useCenterExhaust; }
    void SetBasedTransformForUniqueExhaust(const Ref<SceneObject>& based);

    Ref<game::NeonFlash> NeonFlash() const { return neonFlash; }
    const NumberPlateMesh& frontNumberPlate() const { return _frontNumberPlate; }
    NumberPlateMesh& rearNumberPlate() { return _rearNumberPlate; }
    void SetNumberPlate(const Ref<Material>& material) override;
    void SetFogLighting(bool isLighting) override;

    /// Lays shadow and neon on the road, which is that high in the world. `up` stands on it.
    void SetShadowHeight(float worldY, Vector3 up = Up);
    /// Added to both sides together.
    void SetShadowWidth(float width);

    // In the world. The lowest point of the body, for the eye or for the way over bumps, and its front and rear ends.
    Vector3 GetUnderHeightPosition(bool isVisual) const;
    Vector3 GetEdgeUnderHeightPosition(bool isRear) const;
    // What becomes of the place for roof scoops.
    Vector3 GetRoofWorldPosition(float defaultX, float defaultZ) const;
    Vector3 GetRoofLocalScale(SceneObject& roofParent) const;

    void SetTrimColor(Colour color) override;
    bool IsUseTrimColor() const override;
    void DestroyMaterial() override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

protected:
    void InitializeInternal() override;
    void OnEnableInternal() override;

private:
    void InitializeNeon();

    std::vector<Ref<SceneObject>> exhaustChild;               // mounts for the exhausts that the player chooses
    std::vector<Ref<ExhaustPropety>> m_UniqueExhaust;         // those that cannot be changed
    bool useCenterExhaust = false;
    NumberPlateMesh _frontNumberPlate, _rearNumberPlate;
    std::vector<MeshOnMaterial> fogLampMesh;
    std::vector<CarLightSSAO> fogLampSSAO;
    std::optional<bool> onLight;                              // of the fog lamps; none: as the model came

    CarHeightProperty m_CarHeight;
    float frontWheelOffset = 0.15f, rearWheelOffset = 0.15f;
    float rearSpoilerBodyWidth = 1.275007f;
    Ref<SceneObject> roofHeight, manualRoofscoupScale;        // markers for the roof scoop
    bool roofXZPositionApply = false;
    float m_UnderHeight = 0, m_VisualUnderHeight = -1;        // above the origin; less than -0.1 = as the other one

    Ref<BillboardProjectionAutoSetup> underNeonBillboard, shadowBillboard;
    Ref<game::NeonFlash> neonFlash;
    Ref<BoxShape> box;
};

} // namespace game

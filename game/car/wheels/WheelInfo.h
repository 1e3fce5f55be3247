#pragma once
#include "game/car/surfaces/MeshOnMaterial.h"
#include "game/car/surfaces/SpinMaterial.h"
#include "game/car/surfaces/WheelColor.h"
#include "game/car/wheels/FloaterConstDatas.h"

namespace game {

// Shapes that all wheels may share; `Custom` keeps the piece's own.
enum class PrimitiveRim : int { Custom = -1, Realistic, Plump, Tight };
enum class PrimitiveSpork : int { Custom = -1, Realistic, Quad, Dent, Swell, Triangle };

/// One painted piece of a wheel.
class WheelInfoBase {
public:
    virtual ~WheelInfoBase() = default;
    const MeshOnMaterial& renderer() const { return _renderer; }

    virtual void LoadMesh() = 0;
    virtual void SetMaterial(const Ref<Material>& material);
    virtual void SetColor(Colour color, Colour rimColor);
    virtual void SetDecal(const Ref<Texture>& texture, Colour decalColor, bool useDecalColor);
    void Paint(const WheelColor& paint);
    virtual void Destroy() { _renderer.DestroyInstancedMaterial(); }

protected:
    void ShowMesh(const Ref<Mesh>& mesh);
    MeshOnMaterial _renderer;
};

class RimInfo : public WheelInfoBase {
public:
    // Where the spokes lie along the axle when they are deepest and flattest.
    float maxRimDepth() const { return _maxRimDepth; }
    float minRimDepth() const { return _minRimDepth; }

    void LoadMesh() override;
    void SetDecalSize(float scale);
    void fields(Fields& f);

private:
    PrimitiveRim _type = PrimitiveRim::Custom;
    float _maxRimDepth = -0.0158f, _minRimDepth = 0.0154f;
};

/// The spokes: they show a blurred picture of themselves when they turn fast.
class SporkInfo : public WheelInfoBase {
public:
    static constexpr float SpinTextureSpeedInterval = 80;

    void LoadMesh() override;
    void SetMaterial(const Ref<Material>& source) override;
    void SetColor(Colour color, Colour rimColor) override;
    void SetDecal(const Ref<Texture>& texture, Colour decalColor, bool useDecalColor) override;

    void SetRootPosition(const RimInfo& rimInfo, float currentDepth);
    void SetRootScale(float scale);
    /// From now on `other` goes as deep into the rim as the spokes do.
    void Carry(const Ref<SceneObject>& other) const;
    void SetSpinTexture(float speed);
    void Destroy() override;
    void fields(Fields& f);

private:
    void InitializeSpinMaterials();

    PrimitiveSpork _type = PrimitiveSpork::Custom;
    Ref<SceneObject> _root;
    float _sporkDepth = 0.002f;
    std::vector<Ref<Material>> _spinMaterials;                // from still to fastest
    std::vector<SpinMaterial> cachedSpinMaterials;
    std::optional<float> cachedSpeed;
    float cachedRimColorMode = 1;
};

/// A cap in the middle that stays upright while the wheel turns.
class FloaterInfo : public WheelInfoBase {
public:
    bool isEnableFloater() const { return bool(_renderer.renderer()); }
    const Ref<SceneObject>& root() const { return _root; }

    void LoadMesh() override;
    void SetMaterial(const Ref<Material>& material) override;
    void UpdateFloaterSpin(const SceneObject& rootWheel);
    void fields(Fields& f);

private:
    PrimitiveSpork _type = PrimitiveSpork::Custom;
    FloaterRotateType _rotateType = FloaterRotateType::Custom;
    Ref<SceneObject> _root;
    std::optional<SpinMaterial> _materialCache;
};

} // namespace game

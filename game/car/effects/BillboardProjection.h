#pragma once
#include "engine/picture/drawers/MeshDrawer.h"
#include "game/foundation/Game.h"

namespace game {

/// Something that a car throws on the road: a flat picture that lies at the ground's height below this object, turns with
/// its heading only, and fades as the object rises.
class BillboardProjection : public Component {
public:
    float groundHeight() const { return _groundHeight; }
    void groundHeight(float height) { _groundHeight = height; }
    /// The ground has its height `at` this place, and `up` stands on it. The picture lies along it, also when the car has gone on.
    void groundPlane(Vector3 at, Vector3 up) {
        m_GroundPlace = at;
        m_GroundUp = up;
    }
    /// How far the picture slides to the side (x) and ahead (y) when the car leans.
    void SetBaseBillboardPropeties(Vector2 deflectionWidth);

    void OnCreated() override { TakeMaterial(); }
    void OnLateUpdate() override { ApplyBillboard(); }
    void fields(Fields& f) override;

protected:
    void ApplyBillboard();
    virtual void ApplyBillboardTransform();
    virtual void ApplyMaterialPropetiesLevel(float level);    // 0..1
    virtual void ApplyMaterialPropeties();
    virtual float TotalGroundHeight() const;

    /// Lays the picture below `from`, moved by the lean.
    void PlaceBelow(Vector3 from);
    /// 1 on the ground, 0 when the picture lies `maxLength` away.
    float InvertBillboardToThisDistance(float maxLength) const;

    // Shares 0..1 of a turn in degrees.
    static float RotationPrecentageHalf(float angle);         // 0.5 when level
    static float RotationPercentageCenterAbs(float angle);    // 0 when level, 1 at a quarter turn
    static float RotationPrecentageUnder(float angle);        // 1 when level, 0 from a quarter turn on

    static constexpr float fadeDistance = 2;
    Ref<SceneObject> _billboardObject;
    Ref<Material> material() const { return _billboardMaterial; }

private:
    void TakeMaterial();
    void LieAlongGround();
    float _groundHeight = 0;
    Vector3 m_GroundPlace{0}, m_GroundUp = Up;
    Vector2 _deflectionWidth{0};
    Ref<Material> _billboardMaterial;                         // an own copy
};

class ShadowBillboard : public BillboardProjection {
public:
    /// The least is what is left when the car lies on its side.
    void SetBillboardPropeties(Vector2 maxSize, Vector2 minSize);
    void SetAdditionalBillboardSize(float width, float forward);
    void fields(Fields& f) override;

protected:
    void ApplyBillboardTransform() override;

private:
    Vector2 _maxBillboardSize{1}, _minBillboardSize{0}, _additionalBillboardSize{0};
};

/// The pool of light before the lamps.
class LightBillboard : public BillboardProjection {
public:
    bool onLight = true;

    /// To the side and ahead of this object.
    void SetBillboardPropeties(Vector2 deflectionPosition);
    void fields(Fields& f) override;

protected:
    void ApplyBillboardTransform() override;
    void ApplyMaterialPropeties() override;

private:
    Vector2 _deflectionPosition{0};
};

/// The glow below a car: one picture under the floor and one at each side.
class UnderNeonBillboard : public BillboardProjection {
public:
    bool onLight = true;

    struct Shape {
        Vector2 maxSize{1}, minSize{0};                       // of the picture under the floor
        float forwardPosition = 0.5f, forwardWidth = 1;
        Vector2 leftRightPosition{0.5f, 0};
        float leftRightWidth = 1;
        float backPosition = 0.5f, backWidth = 1;
    };
    void SetBillboardPropeties(const Shape& shape);
    void SetColor(Colour color) { _color = color; }
    float flashingAlphaLevel() const { return m_FlashingAlphaLevel; }
    void flashingAlphaLevel(float level) { m_FlashingAlphaLevel = level; }
    void fields(Fields& f) override;

protected:
    void ApplyBillboardTransform() override;
    void ApplyMaterialPropetiesLevel(float level) override;
    void ApplyMaterialPropeties() override;

private:
    Ref<SceneObject> _forwardBillboardObject, _leftBillboardObject, _rightBillboardObject, _backBillboardObject;
    Shape m_Shape;
    Colour _color = Colour::Black;
    float m_FlashingAlphaLevel = 1;
    std::vector<Ref<Drawer>> m_Drawers;                       // that show the one material
};

} // namespace game

#pragma once
#include "engine/picture/drawers/SkinnedDrawer.h"
#include "game/foundation/Game.h"

namespace game {

/// On the model of a tyre. Its blend shapes make it flatter, stretched and fuller, in this order.
class TirePropety : public Component {
public:
    static constexpr float TireRadius = 0.075f, TireWidth = 0.054f;                       // of the model, in units
    static constexpr float MaxWheelSize = 1.520877f, CenterWheelSize = 1.242049f, MinWheelSize = 0.801447f;   // of the rim inside

    void SetInch(float size);                                 // 0..1: from much rubber to little
    void SetTension(float tension);                           // 0..1
    void SetTireDecal(const Ref<Texture>& decal, Colour decalColor, bool useColorDecal, float tirePatternCount);
    /// Mirrors the tread.
    void isInvertTire(bool invert);
    /// Where the rim sits.
    const Ref<SceneObject>& WheelHouse() const { return wheelHouse; }
    // In the world.
    float tireRadius() const;
    float tireWidth() const;

    void OnStart() override;
    void fields(Fields& f) override;

private:
    Ref<SkinnedDrawer> TireModule;
    Ref<SceneObject> wheelHouse;
    bool preIsInvertTire = false;
};

} // namespace game

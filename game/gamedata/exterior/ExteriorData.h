#pragma once
#include "engine/assets/Asset.h"
#include "engine/picture/device/Texture.h"
#include "engine/picture/things/Material.h"
#include "game/foundation/Property.h"

namespace game {

using namespace engine;

/// Describes something that the content brings for cars. Found by its identifier, which is the name of the asset.
class BasedData : public Asset {
protected:
    BasedData() = default;
};

/// A colour picture with a mask of its own.
class Texture2DSet {
public:
    Ref<Texture> rgb;
    Ref<Texture> a;

    bool isEmpty() const { return !rgb && !a; }
    void fields(Fields& f) { f("rgb", rgb)("a", a); }
};

class MaterialData : public BasedData {
public:
    Property<Ref<Material>> material;

    void fields(Fields& f) override;
};

class Texture2DData : public BasedData {
public:
    Property<Ref<Texture>> texture2D;
    Property<bool> onColor;                                   // tinted with the paint's colour

    void fields(Fields& f) override;
};

/// A sticker.
class DecalData : public Texture2DData {};

class TirePatternData : public Texture2DData {
public:
    Property<int> tileCount = 1;                              // around the tyre

    void fields(Fields& f) override;
};

/// A picture along the sides of a car and one repeated all over it.
class VinylsData : public BasedData {
public:
    enum class UseColors : int { zero, one, two, three };     // how many colours the player chooses

    Property<Texture2DSet> vinylsTexture;
    Property<Texture2DSet> tiledVinylsTexture;
    bool isVinylsFind() const { return !vinylsTexture().isEmpty() || !tiledVinylsTexture().isEmpty(); }
    Property<Vector2> tiledLevel = Vector2(1);                // repetitions
    Property<UseColors> useColor = UseColors::one;
    Property<bool> isUseColorDecal;
    Property<bool> isUseColorTiledDecal;
    Property<bool> isIgnoreNonColoredDecal;
    Property<bool> isIgnoreNonColoredTiledDecal;

    void fields(Fields& f) override;
};

/// A paint for wheels; its first material is for the spokes.
class WheelPaintMaterialData : public MaterialData {
public:
    Property<Ref<Material>> rimMaterial;

    void fields(Fields& f) override;
};

/// A sticker for rims; its first texture is for the rim itself.
class WheelRimDecalData : public DecalData {
public:
    Property<float> fixedRatioLevel = 1;                      // 0..1
    Property<Ref<Texture>> sporkDecalTexture;
    Property<Ref<Texture>> floaterDecalTexture;

    void fields(Fields& f) override;
};

} // namespace game

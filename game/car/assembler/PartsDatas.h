#pragma once
#include "engine/picture/things/Sprite.h"
#include "engine/sound/SoundClip.h"
#include "game/car/effects/Neon.h"
#include "game/car/surfaces/Emblems.h"
#include "game/car/surfaces/LightColorProperty.h"
#include "game/car/wheels/StancePresetProperty.h"
#include "game/gamedata/exterior/ExteriorData.h"

namespace game {

/// Something that stands in the scene.
class SceneObjectData : public BasedData {
public:
    Property<Ref<SceneObject>> sceneObject;

    void fields(Fields& f) override;
};

// Parts that belong to one car.
class BodyKitData : public SceneObjectData {};
class HoodData : public SceneObjectData {};
class HeadLightData : public SceneObjectData {};
class TailLightData : public SceneObjectData {};
class RearHatchData : public SceneObjectData {};

// Parts for one car or for all.
class RearSpoilerData : public SceneObjectData {};
class RoofscoupData : public SceneObjectData {};
class WheelData : public SceneObjectData {
public:
    // Which edges take a colour of their own; and whether there is a piece that stays upright while the wheel turns.
    Property<bool> useSporkRimColor, useRimRimColor, useFloaterRimColor;
    Property<bool> useFloater;

    void fields(Fields& f) override;
};
class ExhaustData : public SceneObjectData {
public:
    Property<Ref<SceneObject>> centerExhaust;                 // for mounts in the middle of the car

    void fields(Fields& f) override;
};

/// A paint; its first material is for surfaces that can show vinyls.
class BodyPaintMaterialData : public MaterialData {
public:
    Property<Ref<Material>> simpleMaterial;

    void fields(Fields& f) override;
};

/// What a part of the body is made of.
class BodyMaterialData : public BodyPaintMaterialData {
public:
    bool isSimpleOnly() const { return !material(); }
};

class NumberPlateData : public MaterialData {};

class EmblemData : public BasedData {
public:
    Property<EmblemTextureSet> textureSet;

    void fields(Fields& f) override { f("textureSet", *textureSet); }
};

class NeonData : public BasedData {
public:
    Property<NeonPropety> neon;

    void fields(Fields& f) override { f("neon", *neon); }
};

class LightColorData : public BasedData {
public:
    Property<LightColorProperty> lightColor;

    void fields(Fields& f) override { f("lightColor", *lightColor); }
};

class StancePresetData : public BasedData {
public:
    const std::shared_ptr<StancePresetProperty> stancePreset = std::make_shared<StancePresetProperty>();

    void fields(Fields& f) override { f("stancePreset", *stancePreset); }
};

/// A garage for the player's cars.
class GarageData : public Asset {
public:
    std::string id;
    Ref<SceneObject> garage;

    void fields(Fields& f) override { f("id", id)("garage", garage); }
};

/// A piece of music with its cover.
class BgmData : public Asset {
public:
    std::string id;
    Ref<SoundClip> clip;
    Ref<Sprite> artwork;

    void fields(Fields& f) override { f("id", id)("clip", clip)("artwork", artwork); }
};

} // namespace game

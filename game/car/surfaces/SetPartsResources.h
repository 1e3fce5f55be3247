#pragma once
#include "game/car/surfaces/ResourceCaches.h"
#include "game/foundation/Singleton.h"

namespace game {

/// What all cars share: materials, paints, the parts that stand in for missing ones, effects and simple wheels.
class SetPartsResources : public SingletonDataAsset<SetPartsResources> {
public:
    /// An empty one when the content brings none.
    static Ref<SetPartsResources> instance();

    struct SharedMaterials {
        MaterialResources smokeFilm, exhaustPaint, exhaustMask, brakePad, brakeDisc;
        BodyPaintResources carbon;
        MaterialResources numberPlate, metal, blackPaint, blackUnlit, windowRim, blackResin, clearGlass, rust, emblem;
        ArrayMaterialResources mesh{4};

        void UnloadCache();
        void fields(Fields& f);
    } sharedMaterials;

    /// In the order of `CarData::PaintType`.
    struct BodyPaints {
        BodyPaintResources gloss, metalic, mat, chrome, candy, maziora;

        void UnloadCache();
        void fields(Fields& f);
    } bodyPaints;

    struct WheelPaints {
        WheelPaintResources gloss, metalic, mat, chrome, candy, maziora;

        void fields(Fields& f);
    } wheelPaints;

    /// An empty spoiler and an empty scoop stand for "no part".
    struct DefaultParts {
        SceneObjectResources bodyKit, rearSpoiler, roofscoup, exhaust, hood, rearHatch, wheel, headLight, tailLight, tire;
        ArrayMeshResources plate{2};

        void UnloadCache();
        void fields(Fields& f);
    } defaultParts;

    struct Effects {
        SceneObjectResources headLighting, tailLighting, headLightFlare, tailLightFlare, tailLightBlur;
        SceneObjectResources exhaustFire, exhaustSmoke, tireBurnoutSmoke;

        void UnloadCache();
        void fields(Fields& f);
    } effects;

    struct PrimitiveWheels {
        ArrayMeshResources rim{2}, spork{4};

        void UnloadCache();
        void fields(Fields& f);
    } primitiveWheels;

    void fields(Fields& f) override;
};

} // namespace game

/*
 * Holds the access to the resources that all cars share, and the upkeep of their groups. Callers
 * go through instance, pick a group and call Get on an entry, which loads it when needed. The
 * fields methods name the entries for the visitor, and the UnloadCache methods make a group forget
 * what it has loaded.
 */
#include "game/car/surfaces/SetPartsResources.h"

namespace game {

Ref<SetPartsResources> SetPartsResources::instance() {
    // The packaged asset is asked for on each call, so it takes over from the empty one as soon as
    // it exists.
    if (const auto packaged = SingletonDataAsset::instance()) return packaged;
    static PerRun<Ref<SetPartsResources>> empty;
    // Made on first need and then kept, so callers can use the result without a null test. Its
    // arrays have their declared lengths, so plate 0 or mesh 3 is still a valid index here.
    if (!*empty) *empty = NewAsset<SetPartsResources>();
    return *empty;
}

// Calls UnloadCache on each argument from left to right. It is a template because the resource
// classes share no virtual UnloadCache.
static void UnloadAll(auto&... resources) { (resources.UnloadCache(), ...); }

// A new shared material has to be added here as well as in fields, or its cached reference would
// outlive the unloading.
void SetPartsResources::SharedMaterials::UnloadCache() {
    UnloadAll(smokeFilm, exhaustPaint, exhaustMask, brakePad, brakeDisc, carbon, numberPlate, metal, blackPaint, blackUnlit, windowRim,
              blackResin, clearGlass, rust, emblem, mesh);
}

void SetPartsResources::BodyPaints::UnloadCache() { UnloadAll(gloss, metalic, mat, chrome, candy, maziora); }

void SetPartsResources::DefaultParts::UnloadCache() {
    UnloadAll(bodyKit, rearSpoiler, roofscoup, exhaust, hood, rearHatch, wheel, headLight, tailLight, tire, plate);
}

void SetPartsResources::Effects::UnloadCache() {
    UnloadAll(headLighting, tailLighting, headLightFlare, tailLightFlare, tailLightBlur, exhaustFire, exhaustSmoke, tireBurnoutSmoke);
}

void SetPartsResources::PrimitiveWheels::UnloadCache() { UnloadAll(rim, spork); }

void SetPartsResources::SharedMaterials::fields(Fields& f) {
    f("smokeFilm", smokeFilm)("exhaustPaint", exhaustPaint)("exhaustMask", exhaustMask)("brakePad", brakePad)("brakeDisc", brakeDisc);
    f("carbon", carbon)("numberPlate", numberPlate)("metal", metal)("blackPaint", blackPaint)("blackUnlit", blackUnlit);
    f("windowRim", windowRim)("blackResin", blackResin)("clearGlass", clearGlass)("rust", rust)("emblem", emblem)("mesh", mesh);
}

void SetPartsResources::BodyPaints::fields(Fields& f) {
    f("gloss", gloss)("metalic", metalic)("mat", mat)("chrome", chrome)("candy", candy)("maziora", maziora);
}

void SetPartsResources::WheelPaints::fields(Fields& f) {
    f("gloss", gloss)("metalic", metalic)("mat", mat)("chrome", chrome)("candy", candy)("maziora", maziora);
}

void SetPartsResources::DefaultParts::fields(Fields& f) {
    f("bodyKit", bodyKit)("rearSpoiler", rearSpoiler)("roofscoup", roofscoup)("exhaust", exhaust)("hood", hood)("rearHatch", rearHatch);
    f("wheel", wheel)("headLight", headLight)("tailLight", tailLight)("tire", tire)("plate", plate);
}

void SetPartsResources::Effects::fields(Fields& f) {
    f("headLighting", headLighting)("tailLighting", tailLighting)("headLightFlare", headLightFlare)("tailLightFlare", tailLightFlare);
    f("tailLightBlur", tailLightBlur)("exhaustFire", exhaustFire)("exhaustSmoke", exhaustSmoke)("tireBurnoutSmoke", tireBurnoutSmoke);
}

void SetPartsResources::PrimitiveWheels::fields(Fields& f) { f("rim", rim)("spork", spork); }

// Names the groups only; each group names its own entries in its own fields method.
void SetPartsResources::fields(Fields& f) {
    f("sharedMaterials", sharedMaterials)("bodyPaints", bodyPaints)("wheelPaints", wheelPaints)("defaultParts", defaultParts);
    f("effects", effects)("primitiveWheels", primitiveWheels);
}

} // namespace game

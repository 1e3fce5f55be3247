/*
 * Turns the chosen materials, paints and colours of the body into live state, and mixes that state
 * into the BodyColor values for the car. The apply methods write in two places: Res gets the value
 * to show, with defaults filled in, while Res.customizeState keeps the choice as it was made.
 * Paints that do not come with the game are looked up in a cache, so the coroutines wait for the
 * asset list before they read it. The mixing methods at the end read what the apply methods left
 * in Res, and so have to run after them.
 */
#include "game/car/assembler/SetPartsSteps.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/exterior/ExteriorUtility.h"

// Materials, paints and colours of the body.
namespace game {

using CarMaterialType = BodyColor::CarMaterialType;
namespace ID = ConfigDatas::ID;

// The order matters: both converters below cast between a position in this table and a
// CarMaterialType. Moving an entry without moving its enum value would swap materials.
static constexpr std::array<std::string_view, 5> materialIds = {
    ID::reservationKey_Painted, ID::reservationKey_Carbon, ID::reservationKey_Rust, ID::reservationKey_Resin, ID::reservationKey_Metal};

// The id at index 2, Rust, becomes CarMaterialType(2). An id that is not in the table, such as
// that of a bought material, gives Gloss; ApplyMaterial keeps the bought material itself in a
// field of its own.
CarMaterialType SetParts::ConvertMaterialType(std::string_view id) {
    const auto found = std::find(materialIds.begin(), materialIds.end(), id);
    return found == materialIds.end() ? CarMaterialType::Gloss : CarMaterialType(found - materialIds.begin());
}

// The way back by index. A type of 5 or more would read past the table, so it gets the first id,
// the painted one.
std::string SetParts::ConvertMaterialTypeString(CarMaterialType type) {
    const size_t index = size_t(type);
    return std::string(materialIds[index < materialIds.size() ? index : 0]);
}

// Ids that begin with the splitter are reserved words and have no entry to look up in the material
// list; an empty id has none either.
bool SetParts::IsBoughtMaterial(std::string_view id) { return !id.empty() && !id.starts_with(ID::reservation_IdSplitter); }

// Member pointers that tie one body part together: the car's own material type, the surface it
// shows on and the string that stores the choice. They let a single ApplyMaterial serve all the
// parts below.
struct SetParts::MaterialPlace {
    CarMaterialType Status::PartsResources::* own;
    Surface PartsResources::* live;
    std::string Look::* stored;
};

// Sets type and bought material together, because MaterialOf reads both from the surface.
void SetParts::ApplyMaterial(const MaterialPlace& place, std::string id) {
    Surface& surface = Res.*place.live;
    // Default and none mean the same here: the part goes back to the type the car itself has for
    // it.
    surface.materialType = ExteriorUtility::IsDefaultOrNone(id) ? defaults().*place.own : ConvertMaterialType(id);
    // Nothing is awaited here, unlike with the paints, so a bought material shows only if the
    // cache can already supply it.
    const auto bought = IsBoughtMaterial(id) ? AssetListManager::bodyMaterialData->GetDataFromCache(id) : nullptr;
    // Cleared for every choice that is not bought; otherwise the material of an earlier choice
    // would still show through the default branch of MaterialOf. The id is moved away only after
    // this, its last reader.
    surface.bought = bought ? bought->simpleMaterial() : nullptr;
    (*Res.customizeState).*place.stored = std::move(id);
}

using Own = Status::PartsResources;
using Live = PartsResources;
using Stored = ExteriorCustomState;

void SetParts::BodyKitMaterialApplyData(std::string state) {
    ApplyMaterial({&Own::BodyKitMaterialType, &Live::bodySurface, &Stored::bodyKit_Material}, std::move(state));
}
void SetParts::HoodMaterialApplyData(std::string state) {
    ApplyMaterial({&Own::HoodMaterialType, &Live::hoodSurface, &Stored::hood_Material}, std::move(state));
}
void SetParts::RearHatchMaterialApplyData(std::string state) {
    ApplyMaterial({&Own::RearHatchMaterialType, &Live::rearHatchSurface, &Stored::rearHatch_Material}, std::move(state));
}
void SetParts::RearSpoilerMaterialApplyData(std::string state) {
    ApplyMaterial({&Own::RearSpoilerMaterialType, &Live::rearSpoilerSurface, &Stored::rearSpoiler_Material}, std::move(state));
}
void SetParts::RoofscoupMaterialApplyData(std::string state) {
    ApplyMaterial({&Own::RoofscoupMaterialType, &Live::roofScoopSurface, &Stored::roofscoup_Material}, std::move(state));
}
void SetParts::SideMirrorMaterialApplyData(std::string state) {
    ApplyMaterial({&Own::SideMirrorMaterialType, &Live::sideMirrorSurface, &Stored::sideMirror_Material}, std::move(state));
}
void SetParts::HeadLightMaterialApplyData(std::string id) {
    ApplyMaterial({&Own::HeadLightMaterialType, &Live::headLightSurface, &Stored::headLight_Material}, std::move(id));
}
void SetParts::TailLightMaterialApplyData(std::string id) {
    ApplyMaterial({&Own::TailLightMaterialType, &Live::tailLightSurface, &Stored::tailLight_Material}, std::move(id));
}

// --- paints: six come with the game, others from the content ---------------------------------------------------------

static bool IsPackagedPaint(std::string_view id) { return CarData::ConvertPaintToString(CarData::ConvertStringToBodyType(id)) == id; }

// Indexes by body type without a range check, so callers ask IsPackagedPaint first and the entries
// have to stay in enum order. That test converts the id to a type and back: only an id that
// survives the round trip unchanged counts as packaged.
template <class Paints> static auto& PackagedPaint(Paints& paints, std::string_view id) {
    const std::array<decltype(&paints.gloss), 6> all = {&paints.gloss,  &paints.metalic, &paints.mat,
                                                        &paints.chrome, &paints.candy,   &paints.maziora};
    return *all[size_t(CarData::ConvertStringToBodyType(id))];
}

// A paint the cache did not find gives a null material instead of a null access.
static Ref<Material> MaterialOf(const Ref<BodyPaintMaterialData>& paint, bool isAdvanced) {
    return !paint ? nullptr : isAdvanced ? paint->material() : paint->simpleMaterial();
}

// The same null rule for wheels, where the flag chooses between the full material and the rim one.
static Ref<Material> MaterialOf(const Ref<WheelPaintMaterialData>& paint, bool isSpork) {
    return !paint ? nullptr : isSpork ? paint->material() : paint->rimMaterial();
}

// A packaged paint is answered from the shared resources without the asset list. Any other id
// gives null when the cache has no paint for it, so load it first.
Ref<Material> SetParts::GetBodyPaintMaterialFromCache(const std::string& id, bool isAdvanced) {
    if (IsPackagedPaint(id)) return PackagedPaint(SetPartsResources::instance()->bodyPaints, id).Get(isAdvanced);
    return MaterialOf(AssetListManager::bodyPaintData->GetDataFromCache(id), isAdvanced);
}

Ref<Material> SetParts::GetWheelPaintMaterialFromCache(const std::string& id, bool isSpork) {
    if (IsPackagedPaint(id)) return PackagedPaint(SetPartsResources::instance()->wheelPaints, id).Get(isSpork);
    return MaterialOf(AssetListManager::wheelPaintData->GetDataFromCache(id), isSpork);
}

// The id is taken by value because the coroutine still needs it after the wait, when a caller's
// string could be gone.
FrameTask SetParts::GetBodyPaintMaterialAsync(std::string id, bool isAdvanced) {
    if (!IsPackagedPaint(id)) co_await Finished(AssetListManager::bodyPaintData->GetDataAsync(id));
    co_yield GetBodyPaintMaterialFromCache(id, isAdvanced);
}

// Yields the material, but also serves just to load it: LoadWheelPaint awaits this and then reads
// the cache itself.
FrameTask SetParts::GetWheelPaintMaterialAsync(std::string id, bool isSpork) {
    if (!IsPackagedPaint(id)) co_await Finished(AssetListManager::wheelPaintData->GetDataAsync(id));
    co_yield GetWheelPaintMaterialFromCache(id, isSpork);
}

// One paint for several surfaces. `state` stays untouched beside the resolved `id`, since it is
// `state` that gets stored; storing `id` would turn a default into a fixed choice.
FrameTask SetParts::BodyColorMaterialApplyData(std::string state, BodyPaintCategory bodyPaintCategory) {
    const std::string id = ExteriorUtility::IsDefaultOrNone(state) ? defaults().BodyPaintMaterial() : state;
    if (!IsPackagedPaint(id)) co_await Finished(AssetListManager::bodyPaintData->GetDataAsync(id));
    const Ref<Material> material = GetBodyPaintMaterialFromCache(id, true);
    // The category is a set of flags. With Body and Hood set, those two get the material and the
    // stored choice, while rear hatch and rear spoiler keep what they had.
    const auto apply = [&](BodyPaintCategory category, Surface& surface, std::string Look::* stored) {
        if (!Has(bodyPaintCategory, category)) return;
        surface.material = material;
        (*Res.customizeState).*stored = state;
    };
    apply(BodyPaintCategory::Body, Res.bodySurface, &Look::body_Paint_Material);
    apply(BodyPaintCategory::Hood, Res.hoodSurface, &Look::hood_Paint_Material);
    apply(BodyPaintCategory::RearHatch, Res.rearHatchSurface, &Look::rearHatch_Paint_Material);
    apply(BodyPaintCategory::RearSpoiler, Res.rearSpoilerSurface, &Look::rearSpoiler_Paint_Material);
}

// --- colours: one that is not opaque stands for the car's own ----------------------------------------------------------

static Colour ShownColor(Colour state, Colour defaultColor) {
    // Alpha only marks a default, so it is forced to 1 for display; a stored marker never makes a
    // surface see-through.
    return (ExteriorUtility::IsDefault(state) ? defaultColor : state).WithAlpha(1);
}

// Stored as it is, so that a default stays one. Half-bytes are cut off.
static Colour8 StoredColor(Colour state) {
    // 0.5 gives 127.5 + 0.001 and is cut to 127. The small addition is for values that came from a
    // byte: one that rounding left at 199.9999 still returns to 200 instead of dropping to 199.
    const auto byte = [](float value) { return uint8_t(std::clamp(value, 0.f, 1.f) * 255 + 0.001f); };
    return {byte(state.r), byte(state.g), byte(state.b), byte(state.a)};
}

// The one place where a colour choice splits into its stored and its shown form.
void SetParts::ApplyColor(Colour state, Colour defaultColor, Colour8 Look::* stored, Colour& live) {
    (*Res.customizeState).*stored = StoredColor(state);
    live = ShownColor(state, defaultColor);
}

// EachAxle passes 0 for front and 1 for rear, and `stored` has to list its members in that order.
void SetParts::ApplyColor(Colour state, BodyPosition position, Colour defaultColor, OfAxles<Colour8> stored, Colour Axle::* live) {
    EachAxle(position, [&](Axle& axle, size_t index) { ApplyColor(state, defaultColor, stored[index], axle.*live); });
}

// Body, hood, rear spoiler and rear hatch share the car's body colour as default but are stored
// apart, so each can be painted differently.
void SetParts::BodyPaintColorApplyData(Colour state) {
    ApplyColor(state, defaults().BodyColor, &Look::body_Paint_Color, Res.bodySurface.color);
}
void SetParts::HoodPaintColorApplyData(Colour state) {
    ApplyColor(state, defaults().BodyColor, &Look::hood_Paint_Color, Res.hoodSurface.color);
}
void SetParts::RearSpoilerPaintColorApplyData(Colour state) {
    ApplyColor(state, defaults().BodyColor, &Look::rearSpoiler_Paint_Color, Res.rearSpoilerSurface.color);
}
void SetParts::RearHatchPaintColorApplyData(Colour state) {
    ApplyColor(state, defaults().BodyColor, &Look::rearHatch_Paint_Color, Res.rearHatchSurface.color);
}
// This colour also reaches metal surfaces, through SetMaterialFromColorType.
void SetParts::TrimPaintColorApplyData(Colour state) { ApplyColor(state, defaults().TrimColor, &Look::trim_Paint_Color, Res.TrimColor); }

// --- mixing ------------------------------------------------------------------------------------------------------------

static Ref<Material> MaterialOf(const PartsResources::BodySurface& surface) {
    auto& shared = SetPartsResources::instance()->sharedMaterials;
    switch (surface.materialType) {
    case CarMaterialType::Carbon: return shared.carbon.Get(false);
    case CarMaterialType::Rust: return shared.rust.Get();
    case CarMaterialType::Resin: return shared.blackResin.Get();
    case CarMaterialType::Metal: return shared.metal.Get();
    // Painted types end up here too. `bought` is null unless ApplyMaterial found a bought
    // material.
    default: return surface.bought;
    }
}

// Replaces material and colour of an already filled BodyColor, and leaves a painted surface as it
// is.
void SetParts::SetMaterialFromColorType(BodyColor& color, const Surface& surface) const {
    if (surface.isPainted()) return;
    color.bodyMaterial = MaterialOf(surface);
    // Metal takes the trim colour, other materials the colour constant they carry. With no
    // material at all the colour from before stays.
    if (surface.materialType == CarMaterialType::Metal) color.bodyColor = Res.TrimColor;
    else if (color.bodyMaterial) color.bodyColor = color.bodyMaterial->Get<Colour>(MaterialConstValue::Color);
}

BodyColor SetParts::PlainPaintOf(const Surface& surface) const {
    BodyColor paint;
    paint.bodyMaterial = surface.material;
    paint.bodyColor = surface.color;
    return paint;
}

// Adds the vinyls to the plain paint. They come from Res and not from the surface, so all surfaces
// wear the same ones.
BodyColor SetParts::PaintOf(const Surface& surface) const {
    BodyColor paint = PlainPaintOf(surface);
    paint.Vinyls = Res.VinylsTex;
    paint.TiledVinyls = Res.TiledVinylsTex;
    paint.TiledVinylsLevel = Res.TiledVinylsLevel;
    paint.useColorDecal = Res.useColorDecal;
    paint.useColorTiledDecal = Res.useColorTiledDecal;
    // A slot the vinyls do not use turns white. The chosen colour stays in Res and shows again
    // with vinyls that use the slot.
    paint.Vinyls01Color = Res.VinylsUseColor01 ? Res.Vinyls01Color : Colour::White;
    paint.Vinyls02Color = Res.VinylsUseColor02 ? Res.Vinyls02Color : Colour::White;
    paint.Vinyls03Color = Res.VinylsUseColor03 ? Res.Vinyls03Color : Colour::White;
    return paint;
}

// Like PaintOf, but for parts whose material may not be paint: those can lose the vinyls,
// depending on the two ignore flags.
BodyColor SetParts::VinylPaintFor(const Surface& surface) const {
    BodyColor paint = PaintOf(surface);
    if (surface.isPainted()) return paint;
    if (Res.isIgnoreNonColoredDecal) paint.Vinyls = {};
    if (Res.isIgnoreNonColoredTiledDecal) paint.TiledVinyls = {};
    // Has to follow PaintOf, whose material and colour it overwrites.
    SetMaterialFromColorType(paint, surface);
    return paint;
}

// Takes the paint of the body surface whatever its material type is, since PaintOf does not look
// at the type.
void SetParts::BodyColorSetup_Generate() { bodycolor = PaintOf(Res.bodySurface); }

} // namespace game

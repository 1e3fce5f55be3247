/*
 * Gives each material its colour, shine, opacity and glow from one table, in which only the car's
 * paint comes from the caller.
 */
#include "tools/models/Looks.h"

namespace models {

Look LookOf(Material material, glm::vec3 paint) {
    switch (material) {
    case Material::Paint:
    // Both kinds of paint share one entry: metal 0.8, roughness 0.42 and a full coat over the
    // colour passed in.
    case Material::PaintPlain: return {paint, 0.8f, 0.42f, 1};
    case Material::Trim: return {{0.010f, 0.010f, 0.011f}, 0, 0.72f};
    case Material::Gap: return {{0.002f, 0.002f, 0.002f}, 1, 1};
    case Material::BlackGloss: return {{0.004f, 0.004f, 0.005f}, 0, 0.4f, 0.6f};
    case Material::BlackMatte: return {{0.010f, 0.010f, 0.011f}, 0, 0.72f};
    case Material::Kit:
    case Material::Carbon: return {{0.009f, 0.009f, 0.010f}, 0, 0.5f, 0.5f};
    case Material::GlassFront:
    case Material::GlassRear:
    // Opacity 0.55 lets the interior show through, while the lamp glass below, at 0.06, hides
    // almost nothing of the lamp behind it.
    case Material::GlassSide: return {{0.004f, 0.005f, 0.006f}, 0, 0.05f, 1, 0.55f};
    case Material::LampGlass: return {{0.01f, 0.01f, 0.01f}, 0, 0.05f, 1, 0.06f};
    case Material::LampWhite: return {{0.9f, 0.9f, 0.9f}, 0, 0.3f, 0, 1, {2.6f, 2.8f, 3.2f}};
    case Material::LampRed: return {{0.5f, 0.01f, 0.01f}, 0, 0.3f, 1, 1, {1.5f, 0.02f, 0.015f}};
    case Material::LampFog: return {{0.9f, 0.8f, 0.5f}, 0, 0.3f, 0, 1, {2.4f, 2.2f, 1.5f}};
    case Material::Pipe:
    // Values left out at the end keep the defaults of Look, so chrome has no coat, is fully opaque
    // and does not glow.
    case Material::Chrome: return {{0.75f, 0.76f, 0.78f}, 1, 0.08f};
    case Material::Grille: return {{0.006f, 0.006f, 0.007f}, 0, 0.5f};
    case Material::Interior: return {{0.05f, 0.05f, 0.055f}, 0, 0.8f};
    case Material::Tyre: return {{0.007f, 0.007f, 0.008f}, 0, 0.85f};
    case Material::Rim:
    case Material::Spoke: return {{0.17f, 0.175f, 0.185f}, 1, 0.3f, 0.5f};
    case Material::Floater: return {{0.010f, 0.010f, 0.011f}, 0, 0.4f, 0.5f};
    case Material::Disc: return {{0.07f, 0.07f, 0.073f}, 1, 0.45f};
    case Material::Caliper: return {{0.6f, 0.02f, 0.01f}, 0, 0.4f, 1};
    // Materials without an entry of their own end here.
    default: return {{0.72f, 0.73f, 0.72f}, 0, 0.45f, 0.3f};
    }
}

} // namespace models

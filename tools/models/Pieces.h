#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <string_view>

namespace models {

/// What can be exchanged, painted or hidden on its own; each becomes a node of that name.
enum class Piece : uint8_t {
    Body,
    Hood,
    RearHatch,
    Doors,
    FrontBumper,
    RearBumper,
    Mirrors,
    HeadLights,
    TailLights,
    Glass,
    Interior,
    Spoiler,
    RoofScoop,
    Exhaust,
    UnderBody,
    Tyre,
    Rim,
    Disc,
    Caliper,
    Count
};

enum class Material : uint8_t {
    Paint,
    PaintPlain,                                               // the same without vinyls
    Kit,                                                      // lips, blades and skirts, whose material players choose
    Trim,                                                     // frames of the windows
    Gap,                                                      // where nobody should look
    BlackGloss,
    BlackMatte,
    Carbon,
    GlassFront,
    GlassRear,
    GlassSide,
    LampGlass,                                                // clear, over the lamps
    LampWhite,
    LampRed,
    LampFog,
    Chrome,
    Pipe,                                                     // of the exhaust
    Grille,
    Interior,
    Tyre,
    Rim,                                                      // its barrel and edge
    Spoke,
    Floater,                                                  // the cap on the hub
    Disc,
    Caliper,
    Plate,
    Count
};

/// Where players put in another one; all others of the body come and go together.
constexpr bool IsExchanged(Piece piece) {
    return piece == Piece::Hood || piece == Piece::RearHatch || piece == Piece::HeadLights || piece == Piece::TailLights;
}

constexpr std::array<std::string_view, size_t(Piece::Count)> EnumWords(Piece) {
    return {"Body",     "Hood",    "RearHatch", "Doors",   "FrontBumper", "RearBumper", "Mirrors", "HeadLights", "TailLights", "Glass",
            "Interior", "Spoiler", "RoofScoop", "Exhaust", "UnderBody",   "Tyre",       "Rim",     "Disc",       "Caliper"};
}
constexpr std::array<std::string_view, size_t(Material::Count)> EnumWords(Material) {
    return {"Paint",     "PaintPlain", "Kit",       "Trim",      "Gap",     "BlackGloss", "BlackMatte", "Carbon", "GlassFront",
            "GlassRear", "GlassSide",  "LampGlass", "LampWhite", "LampRed", "LampFog",    "Chrome",     "Pipe",   "Grille",
            "Interior",  "Tyre",       "Rim",       "Spoke",     "Floater", "Disc",       "Caliper",    "Plate"};
}
/// As it stands in descriptions and models.
std::string Name(Piece piece);
std::string Name(Material material);
constexpr bool IsGlass(Material material) { return material >= Material::GlassFront && material <= Material::GlassSide; }

} // namespace models

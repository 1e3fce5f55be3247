#pragma once
#include "game/gamedata/exterior/ExteriorData.h"

namespace game {

/// One paint of a body with all that lies on it, handed from the assembler to the parts.
class BodyColor {
public:
    enum class CarMaterialType : int { Gloss, Carbon, Rust, Resin, Metal };

    static const BodyColor Default;

    Ref<Material> bodyMaterial;
    Colour bodyColor = Colour::Black;
    Texture2DSet Vinyls, TiledVinyls;
    Vector2 TiledVinylsLevel{1};                              // repetitions
    bool useColorDecal = false, useColorTiledDecal = false;   // tinted by the colours below
    Colour Vinyls01Color = Colour::Clear, Vinyls02Color = Colour::Clear, Vinyls03Color = Colour::Clear;
};
inline const BodyColor BodyColor::Default;
constexpr std::array<std::string_view, 5> EnumWords(BodyColor::CarMaterialType) { return {"gloss", "carbon", "rust", "resin", "metal"}; }

} // namespace game

#include "tools/models/Pieces.h"
#include <iterator>

namespace models {

const char* Name(Piece piece) {
    static constexpr const char* names[] = {"Body",       "Hood",       "RearHatch", "Doors",    "FrontBumper", "RearBumper", "Mirrors",
                                            "HeadLights", "TailLights", "Glass",     "Interior", "Spoiler",     "RoofScoop",  "Exhaust",
                                            "UnderBody",  "Tyre",       "Rim",       "Disc",     "Caliper"};
    static_assert(std::size(names) == size_t(Piece::Count));
    return names[size_t(piece)];
}

const char* Name(Material material) {
    static constexpr const char* names[] = {"Paint",   "PaintPlain", "Kit",       "Trim",      "Gap",       "BlackGloss", "BlackMatte",
                                            "Carbon",  "GlassFront", "GlassRear", "GlassSide", "LampGlass", "LampWhite",  "LampRed",
                                            "LampFog", "Chrome",     "Pipe",      "Grille",    "Interior",  "Tyre",       "Rim",
                                            "Spoke",   "Floater",    "Disc",      "Caliper",   "Plate"};
    static_assert(std::size(names) == size_t(Material::Count));
    return names[size_t(material)];
}

} // namespace models

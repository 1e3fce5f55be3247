#pragma once

#include <cstdint>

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
    Gap,   // the dark joint between two panels
    BlackGloss,
    BlackMatte,
    Carbon,
    Glass,
    LampGlass,   // clear, over the lamps
    LampWhite,
    LampRed,
    Chrome,
    Grille,
    Interior,
    Tyre,
    Rim,      // its barrel and edge
    Spoke,
    Floater,  // the cap on the hub
    Disc,
    Caliper,
    Plate,
    Count
};

const char* Name(Piece piece);
const char* Name(Material material);

}

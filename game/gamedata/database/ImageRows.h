#pragma once
#include "game/foundation/Game.h"

namespace game {

/// A picture in the local database.
struct ImageRow {
    int Id = 0;                                               // chosen by the database
    std::string Name;
    std::vector<uint8_t> Image;                               // pixels, the lowest row first
    int Width = 0;
    int Height = 0;
    int Format = 0;                                           // a `Texture::Format`
    bool Mipmap = false;
    void fields(Fields& f);
};

struct AgentIcon : ImageRow {};
struct Agent : ImageRow {};

/// A picture found by its name.
struct Photos {
    std::string Name;
    int Id = 0;
    std::vector<uint8_t> Photo;                               // pixels, or the bytes of a PNG file
    int Width = 0;
    int Height = 0;
    int Format = 0;
    bool Mipmap = false;
    void fields(Fields& f);
};

} // namespace game

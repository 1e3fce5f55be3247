#pragma once
#include "game/gamedata/exterior/Texture2DData.h"

namespace game {

class TirePatternData : public Texture2DData {
public:
    Property<int> tileCount = 1;                              // around the tyre

    void fields(Fields& f) override;
};

} // namespace game

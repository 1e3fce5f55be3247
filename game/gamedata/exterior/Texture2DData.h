#pragma once
#include "engine/picture/Texture.h"
#include "game/gamedata/exterior/BasedData.h"

namespace game {

class Texture2DData : public BasedData {
public:
    Property<Ref<Texture>> texture2D;
    Property<bool> onColor;                                   // tinted with the paint's colour

    void fields(Fields& f) override;
};

} // namespace game

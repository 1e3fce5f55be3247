#pragma once
#include "game/gamedata/exterior/DecalData.h"

namespace game {

/// A sticker for rims; its first texture is for the rim itself.
class WheelRimDecalData : public DecalData {
public:
    Property<float> fixedRatioLevel = 1;                      // 0..1
    Property<Ref<Texture>> sporkDecalTexture;
    Property<Ref<Texture>> floaterDecalTexture;

    void fields(Fields& f) override;
};

} // namespace game

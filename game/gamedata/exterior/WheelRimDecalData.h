#pragma once
#include "game/gamedata/exterior/DecalData.h"

namespace game {

/// A sticker for rims; its first texture is for the rim itself.
class WheelRimDecalData : public DecalData {
public:
    RowValue<float> fixedRatioLevel = 1;                      // 0..1
    RowValue<Ref<Texture>> sporkDecalTexture;
    RowValue<Ref<Texture>> floaterDecalTexture;

    void fields(Fields& f) override;
};

} // namespace game

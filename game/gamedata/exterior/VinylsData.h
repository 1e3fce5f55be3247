#pragma once
#include "game/gamedata/exterior/BasedData.h"
#include "game/gamedata/exterior/Texture2DSet.h"

namespace game {

/// A picture along the sides of a car and one repeated all over it.
class VinylsData : public BasedData {
public:
    enum class UseColors : int { zero, one, two, three };     // how many colours the player chooses

    RowValue<Texture2DSet> vinylsTexture;
    RowValue<Texture2DSet> tiledVinylsTexture;
    bool isVinylsFind() const { return !vinylsTexture().isEmpty() || !tiledVinylsTexture().isEmpty(); }
    RowValue<Vector2> tiledLevel = Vector2(1);                // repetitions
    RowValue<UseColors> useColor = UseColors::one;
    RowValue<bool> isUseColorDecal;
    RowValue<bool> isUseColorTiledDecal;
    RowValue<bool> isIgnoreNonColoredDecal;
    RowValue<bool> isIgnoreNonColoredTiledDecal;

    void fields(Fields& f) override;
};

} // namespace game

#pragma once
#include "game/gamedata/exterior/BasedData.h"
#include "game/gamedata/exterior/Texture2DSet.h"

namespace game {

/// A picture along the sides of a car and one repeated all over it.
class VinylsData : public BasedData {
public:
    enum class UseColors : int { zero, one, two, three };     // how many colours the player chooses

    Property<Texture2DSet> vinylsTexture;
    Property<Texture2DSet> tiledVinylsTexture;
    bool isVinylsFind() const { return !vinylsTexture().isEmpty() || !tiledVinylsTexture().isEmpty(); }
    Property<Vector2> tiledLevel = Vector2(1);                // repetitions
    Property<UseColors> useColor = UseColors::one;
    Property<bool> isUseColorDecal;
    Property<bool> isUseColorTiledDecal;
    Property<bool> isIgnoreNonColoredDecal;
    Property<bool> isIgnoreNonColoredTiledDecal;

    void fields(Fields& f) override;
};

} // namespace game

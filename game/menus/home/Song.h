#pragma once
#include "game/assets/AssetRequests.h"
#include "game/gamedata/master/Forward.h"

namespace engine {
class Sprite;
}

namespace game {

class ComponentsPackage;

/// A piece of music as lists show it.
struct Song {
    explicit Song(const Ref<BgmMaster>& music);

    /// Into the parts `Artwork`, `SongTitle` and `ArtistName` of a row.
    void ShowOn(const ComponentsPackage& row) const;

    Ref<BgmMaster> music;
    std::shared_ptr<AssetRequiest<Sprite>> artwork;
};

} // namespace game

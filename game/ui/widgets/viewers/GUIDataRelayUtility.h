#pragma once
#include "game/assets/AssetRequests.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/master/Forward.h"
#include "game/ui/base/SwapSourceType.h"

namespace engine {
class Sprite;
}

namespace game {

/// What an icon shows of a reward.
class GUIDataRelayUtility {
public:
    using SpriteRequiest = std::shared_ptr<AssetRequiest<Sprite>>;

    /// None for an unknown type, and for a thing that the content no longer has.
    static SpriteRequiest GetTypeIDToThumbnailAsync(RewardType type, const std::string& id);
    /// A request that is over; the same for the same picture.
    static SpriteRequiest ToAssetRequiest(const Ref<Sprite>& sprite);
    static SwapSourceType GetTypeIDToFrameType(RewardType type, const std::string& id);

    /// A warning if one of the items is of high rarity; else empty. Rows that have no rarity don't count.
    template <class Row> static std::string GetRarityWarning(const std::vector<Ref<Row>>& items) {
        return RarityWarning(
            std::any_of(items.begin(), items.end(), [](const Ref<Row>& item) { return item && IsHighRarity(item->rarity()); }));
    }

private:
    static bool IsHighRarity(int rarity);
    static std::string RarityWarning(bool isAnyHigh);
};

} // namespace game

#pragma once
#include "game/gamedata/Assortement.h"
#include <functional>
#include <string>

namespace game {

/// What the lotteries give. A draw changes the player's save data at once and leaves in `CurrentDatas` what came, in order, with
/// a mark at what the player knew before. Whoever calls takes the price; see `GachaOffer`.
class GachaLogic {
public:
    /// Keeps tuning parts out of the lottery: true for those that may not come. The guide sets it for its own player.
    static std::function<bool(const std::string& partsId)>& gachaDropExtension();

    /// Something of that rarity or above can come.
    static bool IsPossible(GachaType type, int minRarity);
    /// How many of all draws without a ticket give that rarity, 0..1.
    static float ShareOf(GachaType type, int rarity);

    // Each throws `std::out_of_range`, before anything has changed, when nothing can come.
    static void Play(GachaType type, int playCount, int minRarity);
    static void PlayAgentGachaLogic(int playCount, int minRarity);
    static void PlayExteriorGachaLogic(int playCount, int minRarity);
    static void PlayPerformanceGachaLogic(int playCount, int minRarity);

    static constexpr int minRarity = 2;                       // things of one star are never drawn
};

} // namespace game

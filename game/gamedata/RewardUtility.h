#pragma once
#include "game/gamedata/FixedRewardData.h"

namespace game {

class PointRewardMaster;
class PresentState;
class RankingRewardMaster;

/// All that the player is given comes through here: at once, or as a present that waits in the box.
namespace RewardUtility {

/// An agent or performance part that the player has already is used up for the one that is there. Other things count once.
/// False when the content no longer has such a thing: nothing is given then, and a present shall stay in its box.
bool AddRewardDirect(const FixedRewardData& reward);
bool AddRewardDirect(const PresentState& present);

/// False for items of which the player can't hold so many more: given all the same, the rest would be lost.
bool HasRoomFor(const FixedRewardData& reward);

/// `extended` are the texts that the description needs; see `GetRewardDescriptionName`.
using Rewards = std::vector<FixedRewardData>;
void AddRewardToPresetBox(const FixedRewardData& reward, RewardDescriptionType descriptionType,
                          const std::vector<std::string>& extended = {});
void AddRewardToPresetBox(const Rewards& rewards, RewardDescriptionType descriptionType, const std::vector<std::string>& extended = {});
void AddRewardToPresetBox(const PointRewardMaster& reached);
void AddRewardToPresentBox(const RankingRewardMaster& reached);
/// At once, or as a present while the player can't hold it. False as for `AddRewardDirect`.
bool AddRewardOrPresent(const FixedRewardData& reward, RewardDescriptionType descriptionType,
                        const std::vector<std::string>& extended = {});

/// How many of it the player has; what comes only once, 1 or 0. Presents that still wait do not count.
int GetOwnedCount(const FixedRewardData& reward);

/// Where a present comes from. For a cleared stage it needs the identifiers of the stage group and the stage, for a completed
/// group that of the group.
std::string GetRewardDescriptionName(const PresentState& present);
/// Empty for a thing that the content no longer has. The amount only shows for what is counted.
std::string GetRewardName(const FixedRewardData& reward, bool isAddCount);

} // namespace RewardUtility
} // namespace game

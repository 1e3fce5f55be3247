#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "game/words/CommonWords.h"
#include <unordered_map>

namespace game {

/// None for what has a picture of its own: agents and parts.
static Ref<Sprite> FixedIcon(RewardType type) {
    switch (type) {
    case RewardType::BillingCurrency: return MenuGUIConstDatas::billingCurrencyIcon();
    case RewardType::Cache: return MenuGUIConstDatas::cacheIcon();
    case RewardType::Car: return MenuGUIConstDatas::carIcon();
    case RewardType::PowerUpItemS: return MenuGUIConstDatas::GetPowerUpItemIcon(PowerUpItemType::Small);
    case RewardType::PowerUpItemM: return MenuGUIConstDatas::GetPowerUpItemIcon(PowerUpItemType::Middle);
    case RewardType::PowerUpItemL: return MenuGUIConstDatas::GetPowerUpItemIcon(PowerUpItemType::Large);
    case RewardType::BGM: return MenuGUIConstDatas::bgmIcon();
    case RewardType::StaminaRecovery:
    case RewardType::StaminaRecoveryDirect: return MenuGUIConstDatas::staminaIcon();
    case RewardType::Garage: return MenuGUIConstDatas::garageIcon();
    default: return nullptr;
    }
}

static bool IsTicket(RewardType type) {
    return type >= RewardType::AgentGachaTicketNormal && type <= RewardType::LimitedGachaTicketRarity5;
}

/// Each lottery has its three kinds, one after the other.
static TicketType TicketOf(RewardType type) { return TicketType((int(type) - int(RewardType::AgentGachaTicketNormal)) % 3); }

/// None for a thing that the content no longer has.
template <class Row> static GUIDataRelayUtility::SpriteRequiest ThumbnailOf(const Ref<Row>& row, AssetList<Sprite>& thumbnails) {
    return row ? thumbnails.GetDataAsync(row->thumbnailId()) : nullptr;
}

GUIDataRelayUtility::SpriteRequiest GUIDataRelayUtility::GetTypeIDToThumbnailAsync(RewardType type, const std::string& id) {
    switch (type) {
    case RewardType::Agent: return ThumbnailOf(MasterDataManager::agents()[id], *AssetListManager::agentThumbnail);
    case RewardType::Performance: return ThumbnailOf(MasterDataManager::performances()[id], *AssetListManager::performanceThumbnail);
    case RewardType::Exterior: return ThumbnailOf(MasterDataManager::exteriors()[id], *AssetListManager::exteriorThumbnail);
    default: return ToAssetRequiest(IsTicket(type) ? MenuGUIConstDatas::GetTicketIcon(TicketOf(type)) : FixedIcon(type));
    }
}

GUIDataRelayUtility::SpriteRequiest GUIDataRelayUtility::ToAssetRequiest(const Ref<Sprite>& sprite) {
    static PerRun<std::unordered_map<Ref<Sprite>, SpriteRequiest>> requiests;
    if (!sprite) return nullptr;
    auto& requiest = (*requiests)[sprite];
    if (!requiest) requiest = std::make_shared<WrapAssetRequiest<Sprite>>(sprite);
    return requiest;
}

SwapSourceType GUIDataRelayUtility::GetTypeIDToFrameType(RewardType type, const std::string& id) {
    if (IsTicket(type)) return MenuGUIUtility::GatchaTicketSwapSourceType(TicketOf(type));
    if (type == RewardType::Agent)
        if (const auto row = MasterDataManager::agents()[id]) return MenuGUIUtility::AttributeToSwapSourceType(row->attribute());
    if (type == RewardType::Performance)
        if (const auto row = MasterDataManager::performances()[id]) return MenuGUIUtility::RarityToSwapSourceType(row->rarity());
    if (type == RewardType::Exterior)
        if (const auto row = MasterDataManager::exteriors()[id]) return MenuGUIUtility::RarityToSwapSourceType(row->rarity());
    return MenuGUIUtility::GenericSwapSourceType;
}

bool GUIDataRelayUtility::IsHighRarity(int rarity) { return rarity >= ConfigDatas::warningRarityThreshold; }

std::string GUIDataRelayUtility::RarityWarning(bool isAnyHigh) {
    return isAnyHigh ? Format(CommonWord.ItemObjectCommon.highRarityWarning.text(), ConfigDatas::warningRarityThreshold) : std::string();
}

} // namespace game

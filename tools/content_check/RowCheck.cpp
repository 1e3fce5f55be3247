#include "tools/content_check/RowCheck.h"
#include "engine/files/Files.h"
#include "game/gamedata/AssetListManager.h"
#include "tools/content/Mistake.h"
#include "tools/content/Sources.h"
#include <nlohmann/json.hpp>

namespace content {

using engine::Files;
using game::AssetListManager;

namespace {

struct FieldOfBundles {
    std::string_view table, field;
    std::string folder;
};

const std::vector<FieldOfBundles>& FieldsOfBundles() {
    static const std::vector<FieldOfBundles> fields{
        {"AdRewardMaster", "m_ShopImageId", AssetListManager::infomationImage->parentDirectory()},
        {"AgentMaster", "_overrallImageId", AssetListManager::agentOverrallImage->parentDirectory()},
        {"AgentMaster", "_thumbnailId", AssetListManager::agentThumbnail->parentDirectory()},
        {"BannerMaster", "m_ImageId", AssetListManager::homeBannerImage->parentDirectory()},
        {"BgmMaster", "_artworkImageId", AssetListManager::bgmArtworkData->parentDirectory()},
        {"BgmMaster", "_audioClipId", AssetListManager::bgmClipData->parentDirectory()},
        {"CarMaster", "_engineSeId", AssetListManager::engineSeClipData->parentDirectory()},
        {"ExteriorPartsMaster", "_afterMarketLogoId", AssetListManager::afterMarketLogo->parentDirectory()},
        {"ExteriorPartsMaster", "_thumbnailId", AssetListManager::exteriorThumbnail->parentDirectory()},
        {"PerformancePartsMaster", "_afterMarketLogoId", AssetListManager::afterMarketLogo->parentDirectory()},
        {"PerformancePartsMaster", "_thumbnailId", AssetListManager::performanceThumbnail->parentDirectory()},
    };
    return fields;
}

} // namespace

std::vector<PlacedText> FindMissingBundles(const Source& table, const std::filesystem::path& bundles) {
    std::vector<PlacedText> missing;
    const std::string text = Files::Read(table.file);
    const auto rows = nlohmann::json::parse(text).at("rows");
    for (const auto& [name, field, folder] : FieldsOfBundles()) {
        if (name != table.name()) continue;
        for (const auto& row : rows) {
            const std::string id = row.value(field, "");
            if (id.empty() || Files::Exists(bundles / game::AssetListUtility::BundleName(folder, id))) continue;
            const size_t start = text.find(row["id"].dump());
            missing.push_back({LineAt(text, text.find('"' + id + '"', start)), "there is no " + std::string(field) + " " + id});
        }
    }
    return missing;
}

} // namespace content

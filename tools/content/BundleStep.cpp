#include "tools/content/BundleStep.h"
#include "engine/assets/BundleWriter.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/Classes.h"
#include "game/gamedata/master/MasterTables.h"
#include "tools/content/PictureReader.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"
#include <memory>

namespace content {

using game::AssetListManager;
using game::AssetListUtility::BundleName;

// All tables together, since their rows refer to each other.
static void WriteRows(const std::vector<Source>& sources, Work& work) {
    game::MasterTables tables;
    for (const Source& source : sources) tables.Read(source.file.string(), work.Read(source));
    tables.CheckReferences();
    for (const game::TableMistake& mistake : tables.mistakes()) work.Complain({{}, mistake.file}, mistake.line, mistake.what);
    for (const game::MasterTables::Row& row : tables.rows()) {
        engine::BundleWriter bundle;
        bundle.Add(row.id, row.className, ".json", row.record);
        work.WriteBundle(BundleName(AssetListManager::masterData->parentDirectory(), row.id), bundle.Bytes());
    }
}

static void WritePicture(const Source& source, const std::string& id, const std::string& name, const PictureReader& reader, Work& work) {
    engine::Pixels picture = reader.Read(source, work);
    BleedColours(picture);
    engine::BundleWriter bundle;
    bundle.Add(id, "Sprite", ".png", ToSmallPng(picture));
    work.WriteBundle(name, bundle.Bytes());
}

void BundleStep::AddTasks(const Sources& sources, Plan& plan) const {
    const std::vector<Source> tables = sources.Below("master", {".json"});
    if (!tables.empty()) {
        game::AddGameDataClasses();
        std::string names;
        for (const Source& table : tables) names += table.path + " ";
        plan.Add({"bundles of master rows", [tables](Work& work) { WriteRows(tables, work); }, {}, names});
    }

    const std::pair<std::string, game::Assets<engine::Sprite>&> pictures[] = {
        {"agents/full", AssetListManager::agentOverrallImage},
        {"agents/thumb", AssetListManager::agentThumbnail},
        {"banners/agents", AssetListManager::agentGachaBannerImage},
        {"banners/events", AssetListManager::eventBannerImage},
        {"banners/exterior", AssetListManager::exteriorGachaBannerImage},
        {"banners/home", AssetListManager::homeBannerImage},
        {"banners/logos", AssetListManager::afterMarketLogo},
        {"banners/music", AssetListManager::bgmArtworkData},
        {"banners/notices", AssetListManager::infomationImage},
        {"banners/parts", AssetListManager::performanceGachaBannerImage},
        {"exterior", AssetListManager::exteriorThumbnail},
        {"parts", AssetListManager::performanceThumbnail},
    };
    const auto reader = std::make_shared<const PictureReader>(sources);
    for (const auto& [folder, list] : pictures)
        for (const Source& source : sources.Below("pictures/" + folder, {".svg", ".png"})) {
            const std::string id = source.file.stem().string();
            const std::string name = BundleName(list->parentDirectory(), id);
            plan.Add({"bundle " + name, [source, id, name, reader](Work& work) { WritePicture(source, id, name, *reader, work); }, {}, {}});
        }
}

std::vector<std::string> BundleStep::codeFolders() const { return PictureReader::codeFolders(); }

} // namespace content

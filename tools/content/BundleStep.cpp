#include "tools/content/BundleStep.h"
#include "engine/assets/BundleWriter.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/Classes.h"
#include "game/gamedata/master/MasterTables.h"
#include "tools/content/PictureReader.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"
#include <map>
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

/// A drawing also under the second name, if there is one, twice as large.
static void WritePicture(const Source& source, const std::string& id, const std::vector<std::string>& names, const PictureReader& reader,
                         Work& work) {
    std::vector<engine::Pixels> pictures = reader.ReadSizes(source, work, names.size());
    for (size_t i = 0; i < pictures.size(); ++i) {
        BleedColours(pictures[i]);
        engine::BundleWriter bundle;
        bundle.Add(id, "Sprite", ".png", ToSmallPng(pictures[i]));
        work.WriteBundle(names[i], bundle.Bytes());
    }
}

void BundleStep::AddTasks(const Sources& sources, Plan& plan) const {
    const std::vector<Source> tables = sources.Below("master", {".json"});
    if (!tables.empty()) {
        game::AddGameDataClasses();
        std::string names;
        for (const Source& table : tables) names += table.path + " ";
        plan.Add({"bundles of master rows", [tables](Work& work) { WriteRows(tables, work); }, {}, names});
    }

    struct Pictures {
        std::string folder;
        game::Assets<engine::Sprite>& list;
        bool areInFilms = false;
    };
    const Pictures pictures[] = {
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
        {"exterior", AssetListManager::exteriorThumbnail, true},
        {"parts", AssetListManager::performanceThumbnail, true},
    };
    const auto reader = std::make_shared<const PictureReader>(sources);
    std::map<std::string, Source> inFilms;                    // by their bundles: both kinds lie in one folder
    for (const auto& [folder, list, areInFilms] : pictures)
        for (const Source& source : sources.Below("pictures/" + folder, {".svg", ".png"})) {
            const std::string id = source.file.stem().string();
            std::vector<std::string> names{BundleName(list->parentDirectory(), id)};
            if (areInFilms) {
                names.push_back(BundleName(AssetListManager::partsImage->parentDirectory(), id));
                const auto [other, isNew] = inFilms.emplace(names.back(), source);
                if (!isNew) throw Mistake{source.file.string(), 0, "has the name of " + other->second.file.string()};
            }
            plan.Add({"bundle " + names[0], [=](Work& work) { WritePicture(source, id, names, *reader, work); }, {}, {}});
        }
}

std::vector<std::string> BundleStep::codeFolders() const { return PictureReader::codeFolders(); }

} // namespace content

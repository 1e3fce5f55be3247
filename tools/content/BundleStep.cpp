#include "tools/content/BundleStep.h"

#include <utility>

#include <zlib.h>

#include "engine/assets/BundleWriter.h"
#include "game/foundation/assets/AssetListManager.h"
#include "game/gamedata/Classes.h"
#include "game/gamedata/master/MasterTables.h"
#include "tools/content/Picture.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"

namespace content {

using game::AssetListDependencies;
using game::AssetListManager;
using game::BundleList;
namespace paths = game::AssetListUtility;

static void WriteBundle(const std::string& name, const engine::BundleWriter& bundle, BundleList& list, Work& work) {
    std::string bytes = bundle.Bytes();
    work.WriteDownload(paths::CombinePath({paths::PlatformName, name}), bytes);
    list.Put(name, {{}, static_cast<std::uint32_t>(crc32_z(0, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size()))});
}

// The rows of all tables together, since they refer to each other.
static void WriteRows(const std::vector<Source>& sources, const std::string& listFile, Work& work) {
    game::MasterTables tables;
    for (const Source& source : sources) {
        tables.Read(source.file.string(), work.Read(source));
    }
    tables.CheckReferences();
    for (const game::TableMistake& mistake : tables.mistakes()) {
        work.Complain({{}, mistake.file}, mistake.line, mistake.what);
    }
    BundleList list;
    for (const game::MasterTables::Row& row : tables.rows()) {
        engine::BundleWriter bundle;
        bundle.Add(row.id, row.className, ".json", row.record);
        WriteBundle(paths::BundleName(AssetListManager::masterData->parentDirectory(), row.id), bundle, list, work);
    }
    work.WriteAside(listFile, AssetListDependencies::ToJson(list));
}

static void WritePicture(const Source& source, const std::string& name, const std::string& listFile, Work& work) {
    std::string bytes = work.Read(source);
    Picture picture = source.extension() == ".svg" ? DrawSvg(source, bytes) : ReadPng(source, bytes);
    BleedColours(picture);
    engine::BundleWriter bundle;
    bundle.Add(source.file.stem().string(), "Sprite", ".png", WritePng(picture));
    BundleList list;
    WriteBundle(name, bundle, list, work);
    work.WriteAside(listFile, AssetListDependencies::ToJson(list));
}

static void WriteList(const std::vector<std::string>& listFiles, Work& work) {
    BundleList all;
    for (const std::string& file : listFiles) {
        for (const auto& [name, info] : AssetListDependencies::ToDictionary(work.ReadAside(file))) {
            all.Put(name, info);
        }
    }
    work.WriteDownload(paths::CombinePath({paths::PlatformName, paths::dependenciesListName}), AssetListDependencies::ToJson(all));
}

void BundleStep::AddTasks(const Sources& sources, Plan& plan) const {
    std::vector<std::size_t> tasks;
    std::vector<std::string> listFiles;
    std::string settings;
    auto add = [&](const std::string& name, std::string taskSettings, auto write) {
        std::string listFile = "bundles/" + name + ".json";
        auto run = [write, listFile](Work& work) { write(listFile, work); };
        tasks.push_back(plan.Add({"bundle " + name, run, {}, std::move(taskSettings)}));
        listFiles.push_back(listFile);
        settings += name + " ";
    };

    std::vector<Source> tables = sources.Below("master", {".json"});
    if (!tables.empty()) {
        game::AddGameDataClasses();
        std::string names;
        for (const Source& table : tables) {
            names += table.path + " ";
        }
        add("masterdatas", names, [tables](const std::string& listFile, Work& work) { WriteRows(tables, listFile, work); });
    }

    const std::pair<const char*, game::Assets<engine::Sprite>&> pictures[] = {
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
    for (const auto& [folder, list] : pictures) {
        for (const Source& source : sources.Below(std::string("pictures/") + folder, {".svg", ".png"})) {
            std::string name = paths::BundleName(list->parentDirectory(), source.file.stem().string());
            add(name, {}, [source, name](const std::string& listFile, Work& work) { WritePicture(source, name, listFile, work); });
        }
    }
    plan.Add({"bundle list", [listFiles](Work& work) { WriteList(listFiles, work); }, tasks, settings});
}

}

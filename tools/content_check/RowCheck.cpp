#include "tools/content_check/RowCheck.h"
#include "engine/files/Files.h"
#include "game/gamedata/AssetListManager.h"
#include "tools/content/Mistake.h"
#include "tools/content/Sources.h"
#include "tools/courses/CourseDescription.h"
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
        {"CarMaster", "id", AssetListManager::carData->parentDirectory()},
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
            missing.push_back({LineAt(text, text.find('"' + id + '"', start)),
                               "there is no " + std::string(field == "id" ? "shape of" : field) + " " + id});
        }
    }
    return missing;
}

std::vector<PlacedText> FindWrongCourses(const Source& table, const Sources& sources) {
    std::vector<PlacedText> wrong;
    if (table.name() != "StageMaster") return wrong;
    const std::string text = Files::Read(table.file);
    const auto rows = nlohmann::json::parse(text).at("rows");
    for (const auto& row : rows) {
        const auto tell = [&](std::string_view field, const std::string& what) {
            const size_t start = text.find(row["id"].dump()), place = text.find(field, start);
            const bool isInRow = place < text.find("\"id\": ", start);
            wrong.push_back({LineAt(text, isInRow ? place : start), what});
        };
        const std::string name = row.value("_objectId", "");
        const Source* description = sources.Find("courses/" + name + ".txt");
        if (!description) {
            tell("_objectId", "there is no course " + name);
            continue;
        }
        const courses::CourseDescription course = courses::ReadCourse(Files::Read(description->file));
        const float goal = row.value("_raceLength", 0.f);
        const auto goals = std::ranges::count(course.goals, goal);
        if (goals != 1) tell("_raceLength", (goals == 0 ? "no race ends there in " : "two races end there in ") + description->path);
        size_t curves = 0;
        float at = 0;
        for (size_t i = 0; i < course.stretches.size() && at < goal; ++i) {
            curves += course.stretches[i].turn != 0 && course.stretches[i - 1].turn == 0;
            at += course.stretches[i].length;
        }
        if (row.value("_speedDownCurve", nlohmann::json::array()).size() != curves)
            tell("_speedDownCurve", "this race has " + std::to_string(curves) + " curves");
    }
    return wrong;
}

} // namespace content

#include "game/gamedata/master/TableReferences.h"
#include "engine/data/JsonText.h"
#include "engine/device/Device.h"
#include "engine/values/Text.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/BaseMaster.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/ServerSaveData.h"
#include <nlohmann/json.hpp>

namespace game {

using Json = nlohmann::ordered_json;

namespace ID = ConfigDatas::ID;
namespace Header = ConfigDatas::ID::Header;

namespace {

/// Where the rows of a class belong, as `GetTableFromId` tells it.
constexpr std::pair<std::string_view, std::string_view> tablesOfClasses[] = {
    {"CarMaster", Header::car},
    {"AgentMaster", Header::agent},
    {"PerformancePartsMaster", Header::parts},
    {"ExteriorPartsMaster", Header::parts},
    {"SkillMaster", Header::skill},
    {"StageParentMaster", Header::stage},
    {"StageMaster", Header::stage},
    {"BgmMaster", Header::bgm},
    {"TipsMaster", Header::tips},
    {"RivalCarMaster", Header::rivalCar},
    {"PointRewardMaster", Header::pointReward},
    {"ExchangeRewardMaster", Header::exchangeReward},
    {"BannerMaster", Header::banner},
    {"RankingRewardMaster", Header::rankingReward},
    {"FlickGameMaster", ID::flickGame},
    {"EventMaster", ID::eventMain},
    {"PvAIMaster", ID::pvaiMain},
    {"TutorialUserMaster", ID::tutorialUser},
    {"AdRewardMaster", ID::adReward},
    {"ConfigMaster", ID::config},
};

std::string_view TableOfClass(std::string_view className) {
    for (const auto& [known, table] : tablesOfClasses)
        if (known == className) return table;
    throw std::logic_error("The master data has no place for a " + std::string(className) + ".");
}

/// Fields that name rows of one table.
struct FieldOfIds {
    std::string_view className, field, table;
    bool mayBeEmpty = false;
};
constexpr FieldOfIds fieldsOfIds[] = {
    {"AgentMaster", "_skillIds", Header::skill},       {"RivalCarMaster", "_carId", Header::car},
    {"StageMaster", "_rivalCarId", Header::rivalCar},  {"StageMaster", "_optionalBgmId", Header::bgm, true},
    {"StageParentMaster", "_stageIds", Header::stage}, {"PointRewardMaster", "_nextEventRewardId", Header::pointReward},
};

/// What is paid and what is given; below zero, paying would give and giving take.
constexpr std::string_view amounts[] = {"_requiredExchangePoint", "_exchangePoint", "_useGas",
                                        "_rewardNumber",          "_rewardMoney",   "_rewardExp"};

/// The header of what a reward names; empty for rewards that are only counted.
std::string_view HeaderOfReward(RewardType type) {
    switch (type) {
    case RewardType::Car: return Header::car;
    case RewardType::Agent: return Header::agent;
    case RewardType::Performance:
    case RewardType::Exterior: return Header::parts;
    case RewardType::BGM: return Header::bgm;
    case RewardType::Garage: return Header::garage;
    default: return {};
    }
}

std::string_view FirstWord(std::string_view id) { return id.substr(0, id.find(ID::reservation_IdSplitter)); }

/// `CAR_00000001`, but not a sentence that happens to hold `CAR`.
bool NamesARow(std::string_view text) {
    const std::string_view header = FirstWord(text);
    return !header.empty() && header != text && header == ConfigDatas::GetTableFromId(text) && text.find(' ') == text.npos;
}

PartsType KindOfParts(const std::string& id) {
    try {
        return ConfigDatas::PartsIdToPartsType(id);
    } catch (const std::out_of_range&) {
        return PartsType::Empty;
    }
}

} // namespace

TableReferences::TableReferences(MasterTables& tables) : m_Tables(tables) {
    for (const Row& row : tables.rows()) m_ById.emplace(Lower(row.id), &row);
}

void TableReferences::Check() {
    for (const Row& row : m_Tables.rows()) {
        CheckIdentifier(row);
        CheckFields(row);
        CheckRecord(row, {}, Json::parse(row.record));
        CheckStage(row);
        CheckDates(row);
    }
    CheckRowsOfTheGame();
}

void TableReferences::CheckIdentifier(const Row& row) {
    // Bundles are named in small letters.
    if (m_ById[Lower(row.id)] != &row) m_Tables.Report(row, {}, "there are two rows of this name");

    const std::string_view own = TableOfClass(row.className);
    const std::string_view table = ConfigDatas::GetTableFromId(row.id);
    if (table != own || FirstWord(row.id) != FirstWord(table)) {
        std::string what = "a " + row.className + " has an identifier with " + std::string(own);
        if (!table.empty() && table != own) what += " and without " + std::string(table);
        return m_Tables.Report(row, {}, what);
    }
    if (table != Header::parts) return;
    const PartsType kind = KindOfParts(row.id);
    if (kind == PartsType::Empty || ConfigDatas::IsPerformanceParts(kind) != (row.className == "PerformancePartsMaster"))
        m_Tables.Report(row, {}, "this is no identifier of such a part");
}

void TableReferences::CheckFields(const Row& row) {
    const Json fields = Json::parse(ToJson(*row.master));     // with what the table leaves out
    for (const FieldOfIds& reference : fieldsOfIds) {
        if (reference.className != row.className) continue;
        const Json& value = fields[std::string(reference.field)];
        for (const Json& id : value.is_array() ? value : Json::array({value}))
            if (id != "" || !reference.mayBeEmpty) CheckReference(row, reference.field, reference.table, id);
    }
    for (const auto& [field, value] : fields.items())
        if (field.ends_with("Multi")) CheckWords(row, field, value);
}

void TableReferences::CheckReference(const Row& row, std::string_view field, std::string_view table, const std::string& id) {
    if (id.empty()) return m_Tables.Report(row, {field}, std::string(field) + " is missing");
    // Whether there is such a row shows with all other identifiers.
    if (FirstWord(id) != table) m_Tables.Report(row, {field, id}, std::string(field) + " cannot be " + id);
}

void TableReferences::CheckWords(const Row& row, const std::string& field, const Json& texts) {
    for (const auto& [language, name] : {std::pair(SystemLanguage::Japanese, "Japanese"), std::pair(SystemLanguage::English, "English")}) {
        const auto has = [&](const Json& text) { return text["_language"] == int(language) && text["_value"] != ""; };
        if (std::none_of(texts.begin(), texts.end(), has)) m_Tables.Report(row, {field}, field + " has no words in " + name);
    }
}

void TableReferences::CheckRecord(const Row& row, const std::string& field, const Json& value) {
    if (value.is_object() && (value.contains("_rewardType") || value.contains("_rewardId"))) CheckReward(row, value);
    if (value.is_object())
        for (const auto& [name, inner] : value.items()) CheckRecord(row, name, inner);
    else if (value.is_array())
        for (const Json& inner : value) CheckRecord(row, field, inner);
    else if (value.is_string()) {
        const auto text = value.get<std::string>();
        const auto found = m_ById.find(Lower(text));
        if (NamesARow(text) && (found == m_ById.end() || found->second->id != text))
            m_Tables.Report(row, {field, text}, "there is no " + text);
    } else if (value.is_number() && value < 0 && std::ranges::count(amounts, field) > 0)
        m_Tables.Report(row, {field}, field + " cannot be " + value.dump());
}

void TableReferences::CheckReward(const Row& row, const Json& record) {
    FixedRewardData reward;
    FromJson(record.dump(), reward);
    const std::string& id = reward.rewardId();
    const std::string_view header = HeaderOfReward(reward.rewardType());
    const bool isPerformance = header == Header::parts && ConfigDatas::IsPerformanceParts(KindOfParts(id));
    const bool fits = id.empty() ? header.empty() : FirstWord(id) == header;
    if (fits && isPerformance == (reward.rewardType() == RewardType::Performance)) return;
    const std::string type = std::to_string(int(reward.rewardType()));
    m_Tables.Report(row, {id.empty() ? "_rewardType" : std::string_view(id)}, "a reward of type " + type + " cannot be \"" + id + "\"");
}

void TableReferences::CheckStage(const Row& row) {
    if (auto* stage = dynamic_cast<StageMaster*>(row.master.get())) {
        const auto group = m_ById.find(Lower(stage->GetStageParentId()));
        const auto* listed = group == m_ById.end() ? nullptr : dynamic_cast<StageParentMaster*>(group->second->master.get());
        if (!listed || std::count(listed->stageIds().begin(), listed->stageIds().end(), row.id) != 1)
            m_Tables.Report(row, {}, "the stage group " + stage->GetStageParentId() + " does not list it once");
    } else if (auto* stages = dynamic_cast<StageParentMaster*>(row.master.get())) {
        for (const std::string& id : stages->stageIds())
            if (!id.starts_with(row.id + ID::reservation_IdSplitter))
                m_Tables.Report(row, {"_stageIds", id}, id + " belongs to another group");
    }
}

void TableReferences::CheckDates(const Row& row) {
    try {
        bool isBackwards = false;
        if (auto* period = dynamic_cast<PeriodMaster*>(row.master.get()))
            isBackwards = period->startEventDuration() > period->endEventDuration();
        else if (auto* banner = dynamic_cast<BannerMaster*>(row.master.get()))
            isBackwards = banner->showStartDate() > banner->showFinishDate();
        if (isBackwards) m_Tables.Report(row, {}, "it ends before it starts");
    } catch (const std::invalid_argument& error) {
        m_Tables.Report(row, {}, error.what());
    }
}

/// Every text in a record.
static void CollectTexts(const Json& value, std::set<std::string>& texts) {
    if (value.is_string()) texts.insert(value.get<std::string>());
    if (value.is_structured())
        for (const Json& inner : value) CollectTexts(inner, texts);
}

void TableReferences::CheckRowsOfTheGame() {
    if (m_ById.empty()) return;
    const std::string folder = std::filesystem::path(m_Tables.rows().front().file).parent_path().string();
    const auto tell = [&](const std::string& what) { m_Tables.m_Mistakes.push_back({folder, 0, "the game needs " + what}); };

    std::set<std::string> ids = {ID::menuBgmId, ID::raceWonBgmId, ID::raceLostBgmId, ID::titleBgmId,   ID::pvAiRace, ID::eventRace,
                                 ID::flickGame, ID::eventMain,    ID::pvaiMain,      ID::tutorialUser, ID::adReward, ID::config};
    for (int day = 0; day < 7; ++day) ids.insert(ConfigDatas::GetDailyRaceId(day));
    ServerSaveData newGame;
    newGame.SetNewGame();
    std::set<std::string> owned;
    CollectTexts(Json::parse(ToJson(newGame)), owned);
    std::copy_if(owned.begin(), owned.end(), std::inserter(ids, ids.end()), NamesARow);
    for (const std::string& id : ids)
        if (!m_ById.contains(Lower(id))) tell("a row named " + id);

    for (const auto& [start, least] : {std::pair("STG_B_", 2), {"POR_EV_", 1}, {"POR_PA_", 1}, {"TIPS_", 2}}) {
        const auto isOne = [&](const auto& entry) { return entry.second->id.starts_with(start); };
        if (std::count_if(m_ById.begin(), m_ById.end(), isOne) < least) tell(std::to_string(least) + " rows of the kind " + start);
    }
}

} // namespace game

#include "engine/data/JsonNode.h"
#include "engine/values/Text.h"
#include "game/gamedata/status/ApiUtility.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/status/ServerWords.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/net/ApiRequests.h"

namespace game {

namespace {

DateTime DateOf(const JsonNode& node) { return node.asText().empty() ? DateTime() : ApiUtility::StringToDateTime(node.asText()); }
bool FlagOf(const JsonNode& node) { return ApiUtility::IntToBool(node.asInt()); }

// --- each part: made anew from the answer, with what only the device knows ------------------------------------------

bool IsTutorialState(int number) {
    return (number >= 0 && number <= int(TutorialState::AllClearPhase)) || number == int(TutorialState::OnFinishedTutorial);
}

/// An answer without a state of the tutorial or without the room for agents must not lead back into the one or take the other away: the
/// player could not go on.
PlayerState ReadPlayer(const JsonNode& node, const PlayerState& known) {
    PlayerState player = known;
    ServerWords::Read(player, node, ServerWords::Missing::Empties);
    if (int state = 0; ParseNumber(node["tutorial_state"].asText(), state) && IsTutorialState(state))
        player.tutorialState(TutorialState(state));
    if (!node.Has("max_agent_box")) player.MaxAgentBox(known.MaxAgentBox());
    player.continuousLoginDays(node["continuous_login_days"].asInt());
    player.totalLoginDays(node["total_login_days"].asInt());
    player.lastGetAdRewardDate(DateOf(node["last_ad_date"]));
    return player;
}

AgentDeckListState ReadDecks(const JsonNode& node) {
    AgentDeckListState decks;
    decks.currentDeckIndex(node["current_agent_deck"].asInt());
    const JsonNode& list = node["agent_deck"];
    for (int i = 0; i < std::min(decks.Length(), int(list.size())); ++i)
        for (const int slot : {0, 1, 2}) decks[i]->currentAgentId[size_t(slot)] = list[i]["agente_id" + std::to_string(slot + 1)].asText();
    return decks;
}

/// A state for each entry. Of those that the player had before, what the server doesn't know stays.
template <class List, class Read> List ReadList(const JsonNode& node, const List& known, std::string_view idKey, Read read) {
    List list;
    for (const auto& [none, entry] : node.items()) {
        const std::string id = idKey.empty() ? entry.asText() : entry[idKey].asText();
        const auto former = known[id];
        const auto state = former ? Clone(*former) : std::make_shared<typename List::Element::element_type>(id);
        read(*state, entry);
        list.Add(state);
    }
    return list;
}

/// The patterns of a car by their numbers, which have to run from 0.
template <class Pattern>
void ReadPatterns(const JsonNode& node, std::string_view numberKey, std::vector<std::shared_ptr<Pattern>>& patterns) {
    while (patterns.size() < node.size()) patterns.push_back(std::make_shared<Pattern>());
    std::set<int> numbers;
    for (const auto& [none, entry] : node.items()) {
        const int number = entry[numberKey].asInt();
        if (size_t(number) >= node.size() || !numbers.insert(number).second) throw std::invalid_argument("wrong numbers of patterns");
        *patterns[size_t(number)] = Pattern();
        patterns[size_t(number)]->SetJson(entry);
    }
}

CarListState ReadCars(const JsonNode& node, const CarListState& known) {
    CarListState cars;
    cars.currentRideCarId(node["car_select_id"].asText());
    for (const auto& [none, entry] : node["my_car"].items()) {
        const auto car = cars.Add(known.MakeCar(entry["car_id"].asText()));
        car->currentCustomizeState(entry["current_exterior_id"].asInt());
        car->currentPerformanceCustomStateIndex(entry["current_performance_id"].asInt());
        ReadPatterns(entry["exterior"], "exterior_id", car->customizeState);
        ReadPatterns(entry["car_performance"], "performance_id", car->performanceCustomStates);
    }
    return cars;
}

PerformancePartsListState ReadPerformanceParts(const JsonNode& node, const PerformancePartsListState& known) {
    PerformancePartsListState parts;
    for (const char* key : {"car_engine", "car_airfilter", "car_turbo", "car_transmission", "car_suspension", "car_tire"})
        for (const auto& part : ReadList(node[key], known, "", [](auto&, const JsonNode&) {})) parts.Add(part);
    return parts;
}

PresentListState ReadPresents(const JsonNode& node) {
    return ReadList(node, PresentListState(), "present_id", [](PresentState& present, const JsonNode& entry) {
        present.receiptDate(DateOf(entry["receipt_date"]));
        present.deadlineDate(DateOf(entry["deadline_date"]));
        present.descriptionType(RewardDescriptionType(entry["description_flag"].asInt()));
        present.descriptionExtend(entry["description_text"].asText());
        present.reward({RewardType(entry["reward_type"].asInt()), entry["reward_id"].asText(), entry["reward_number"].asInt()});
    });
}

GarageListState ReadGarages(const JsonNode& node) {
    GarageListState garages = ReadList(node["garage_list"], GarageListState(), "garage_id", [](auto&, const JsonNode&) {});
    garages.currentSelectGarageId(node["garage_id"].asText());
    return garages;
}

BgmListState ReadMusic(const JsonNode& node, const BgmListState& known) {
    BgmListState music = ReadList(node["bgm_list"], known, "bgm_id",
                                  [](BgmState& bgm, const JsonNode& entry) { bgm.playListCategory(entry["play_category"].asInt()); });
    music.playTypeOnMenu(BGMPlayType(node["play_type_on_menu"].asInt()));
    music.playTypeOnRace(BGMPlayType(node["play_type_on_race"].asInt()));
    return music;
}

PvAI_State ReadBattles(const JsonNode& node, const PvAI_State& known) {
    PvAI_State battles = known;
    battles.winCount(node["win_count"].asInt());
    battles.loseCount(node["lose_count"].asInt());
    battles.winningStreak(node["winning_streak"].asInt());
    battles.challengingPlayCount(node["challenging_play_count"].asInt());
    battles.lastRecoveryDate(DateOf(node["last_recovery_date"]));
    battles.pointRewards.SetJson(node);
    return battles;
}

} // namespace

// --- the request ----------------------------------------------------------------------------------------------------

void Api_GetPlayerStatus::SetRequiest(JsonNode& json) const {
    ApiLoginnedBase::SetRequiest(json);
    json.Set("last_update_date", ApiUtility::DateTimeToString(DateTimeUtility::Now(), true));
}

// Nothing is put in force before all could be read.
void Api_GetPlayerStatus::SetResponse(const JsonNode& json) {
    if (!ApiUtility::GetResultStatus(json["result_status"].asInt())) return;
    const JsonNode& node = json["player_status"];
    if (node.kind() != JsonNode::Kind::Object) throw std::invalid_argument("no player status");

    ServerSaveData& save = *StatusDataBase::current();
    ServerSaveData read;
    read.playerState = ReadPlayer(node, save.playerState);
    read.playerState.id(node["player_id"].asText());          // copies have none
    read.dailyState.playCount(node["daily_raceplay_count"].asInt());
    read.agentDeckState = ReadDecks(node);
    read.agentState =
        ReadList(node["agente_data"], save.agentState, "agente_id", [](AgentState& agent, const JsonNode& entry) { agent.SetJson(entry); });
    read.pictureBookState =
        ReadList(node["picture_book"], save.pictureBookState, "agente_id", [](PictureBookState& page, const JsonNode& entry) {
        page.isUnlock(FlagOf(entry["is_unlock"]));
        page.isUnlockDescription(FlagOf(entry["is_unlock_description"]));
    });
    read.garageState = ReadGarages(node);
    read.carState = ReadCars(node, save.carState);
    read.exteriorState = ReadList(node["car_exterior_parts"], save.exteriorState, "", [](auto&, const JsonNode&) {});
    read.performanceState = ReadPerformanceParts(node, save.performanceState);
    read.eventState.rewards.SetJson(node["campain_status"]);
    read.presentState = ReadPresents(node["present_status"]);
    read.itemState = save.itemState;
    read.itemState.Reset();
    read.itemState.SetJson(node["item_status"]);
    read.bgmState = ReadMusic(node["bgm_state"], save.bgmState);
    read.pvAIState = ReadBattles(node["pva_status"], save.pvAIState);
    if (read.carState.Length() == 0) throw std::invalid_argument("nobody is without a car");
    read.DeSerializedReflesh();

    const auto take = [&](auto... parts) { ((save.*parts = read.*parts), ...); };
    using Data = ServerSaveData;
    take(&Data::playerState, &Data::dailyState, &Data::agentDeckState, &Data::agentState, &Data::pictureBookState, &Data::garageState,
         &Data::carState, &Data::exteriorState, &Data::performanceState, &Data::eventState, &Data::presentState, &Data::itemState,
         &Data::bgmState, &Data::pvAIState);
}

} // namespace game

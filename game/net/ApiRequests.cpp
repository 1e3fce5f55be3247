#include "game/net/ApiRequests.h"
#include "engine/data/JsonNode.h"
#include "game/gamedata/status/ApiUtility.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/net/ApiData.h"

namespace game {

void ApiTelling::SetRequiest(JsonNode& json) const {
    ApiLoginnedBase::SetRequiest(json);
    if (m_Words) m_Words(json);
}

static ServerSaveData& Save() { return *StatusDataBase::current(); }

// --- account --------------------------------------------------------------------------------------------------------

static void AddAccount(JsonNode& json) {
    json.Set("user_id", Save().playerState.loginId());
    json.Set("password", Save().playerState.loginPassword());
}

Api_Login::Api_Login()
    : ApiTelling("login", [](JsonNode& json) {
          json.Set("session_token", ApiData::sessionToken());
          AddAccount(json);
      }) {}

Api_Logout::Api_Logout() : ApiTelling("logout", [](JsonNode& json) { json.Set("session_token", ApiData::sessionToken()); }) {}

Api_RegistPlayerID::Api_RegistPlayerID() : ApiTelling("regist_player_id", AddAccount) {}

Api_ChangePlayerId::Api_ChangePlayerId(std::string oldID, std::string newID)
    : ApiTelling("change_player_id", [=](JsonNode& json) {
          json.Set("old_user_id", oldID);
          json.Set("new_user_id", newID);
          json.Set("password", Save().playerState.loginPassword());
      }) {}

Api_ChangePassword::Api_ChangePassword(std::string oldPassword, std::string newPassword)
    : ApiTelling("change_password", [=](JsonNode& json) {
          json.Set("user_id", Save().playerState.loginId());
          json.Set("old_password", oldPassword);
          json.Set("new_password", newPassword);
      }) {}

// --- the player -----------------------------------------------------------------------------------------------------

/// `{}` when nothing differs.
static JsonNode OrEmptyObject(JsonNode changes) { return changes.isNone() ? JsonNode::EmptyObject() : changes; }

Api_UpdatePlayerStatus::Api_UpdatePlayerStatus(const PlayerState& earlier)
    : ApiTelling("update_player_status",
                 [earlier](JsonNode& json) { json.Set("player_status", OrEmptyObject(Save().playerState.GetJson(&earlier))); }) {}

Api_UpdateItem::Api_UpdateItem(const ItemState& earlier)
    : ApiTelling("update_item", [earlier](JsonNode& json) { json.Set("item_status", OrEmptyObject(Save().itemState.GetJson(&earlier))); }) {
}

Api_UpdateBgm::Api_UpdateBgm()
    : ApiTelling("update_bgm", [](JsonNode& json) {
          const BgmListState& bgms = Save().bgmState;
          const auto music = [](const auto& bgm) {
              return JsonNode::ObjectOf({{"bgm_id", bgm->id()}, {"play_category", bgm->playListCategory()}});
          };
          json.Set("bgm_status", JsonNode::ObjectOf({{"play_type_on_menu", int(bgms.playTypeOnMenu())},
                                                     {"play_type_on_race", int(bgms.playTypeOnRace())},
                                                     {"bgm_list", JsonNode::ListOf(bgms, music)}}));
      }) {}

Api_UpdateCampain::Api_UpdateCampain()
    : ApiTelling("update_campain", [](JsonNode& json) { json.Set("campain_status", Save().eventState.rewards.GetJson()); }) {}

Api_UpdatePresent::Api_UpdatePresent(bool isAdd)
    : ApiTelling("update_present", [=](JsonNode& json) {
          const PresentListState& box = Save().presentState;
          if (box.Length() == 0) return;
          json.Set("present_status", JsonNode::ListOf(box, [&](const auto& present) {
              const FixedRewardData& reward = present->reward();
              const JsonNode content = JsonNode::ObjectOf(
                  {{"reward_type", int(reward.rewardType())}, {"reward_id", reward.rewardId()}, {"reward_number", reward.rewardNumber()}});
              return JsonNode::ObjectOf({{"present_flag", ApiUtility::BoolToInt(isAdd)},
                                         {"present_id", present->id()},
                                         {"receipt_date", DateTimeUtility::ToSerializedString(present->receiptDate())},
                                         {"deadline_date", DateTimeUtility::ToSerializedString(present->deadlineDate())},
                                         {"description_flag", int(present->descriptionType())},
                                         {"description_text", present->descriptionExtend()},
                                         {"reward_status", content}});
          }));
      }) {}

Api_GetPlayerFriend::Api_GetPlayerFriend(std::string lastCatchDays, std::string uniqueID, std::string beforeCatchDays)
    : ApiTelling("get_player_friend", [=](JsonNode& json) {
          json.Set("last_update_date", lastCatchDays);
          json.Set("friend_list", JsonNode::ObjectOf({{"unique_id", uniqueID}, {"update_date", beforeCatchDays}}));
      }) {}

Api_UpdatePlayerFriend::Api_UpdatePlayerFriend(std::string updateDays, int friendState, std::string friendPlayerID)
    : ApiTelling("update_player_friend", [=](JsonNode& json) {
          json.Set("friend_status",
                   JsonNode::ObjectOf({{"update_date", updateDays}, {"state", friendState}, {"player_id", friendPlayerID}}));
      }) {}

// --- cars and their parts -------------------------------------------------------------------------------------------

Api_AddCar::Api_AddCar(std::string carID) : ApiTelling("add_car", [=](JsonNode& json) { json.Set("car_id", carID); }) {}

Api_UpdateCar::Api_UpdateCar(std::string carID, int currentExteriorID, int currentPerformanceID)
    : ApiTelling("update_car", [=](JsonNode& json) {
          json.Set("my_car",
                   JsonNode::ObjectOf(
                       {{"car_id", carID}, {"current_exterior_id", currentExteriorID}, {"current_performance_id", currentPerformanceID}}));
      }) {}

enum class LookGroup { Body, Visual, Setting };

/// The server counts looks from 1.
static auto WordsOfLook(std::string carID, int index, LookGroup group) {
    return [=](JsonNode& json) {
        json.Set("car_id", carID);
        const auto car = Save().carState[carID];
        if (!car || size_t(index) >= car->customizeState.size()) return;
        JsonNode look =
            car->customizeState[size_t(index)]->GetJson(group == LookGroup::Body, group == LookGroup::Visual, group == LookGroup::Setting);
        look.Set("exterior_id", index + 1);
        json.Set("exterior", std::move(look));
    };
}

Api_UpdateExteriorBody::Api_UpdateExteriorBody(std::string carID, int exteriorIndex)
    : ApiTelling("update_exterior_body", WordsOfLook(carID, exteriorIndex, LookGroup::Body)) {}
Api_UpdateExteriorVisual::Api_UpdateExteriorVisual(std::string carID, int exteriorIndex)
    : ApiTelling("update_exterior_visual", WordsOfLook(carID, exteriorIndex, LookGroup::Visual)) {}
Api_UpdateExteriorSetting::Api_UpdateExteriorSetting(std::string carID, int exteriorIndex)
    : ApiTelling("update_exterior_setting", WordsOfLook(carID, exteriorIndex, LookGroup::Setting)) {}

Api_UpdateExteriorParts::Api_UpdateExteriorParts(PartsType partsType, std::string partsID)
    : ApiTelling("update_exterior_parts", [=](JsonNode& json) {
          json.Set("update_parts", JsonNode::ObjectOf({{"parts_type", int(partsType)}, {"parts_id", partsID}}));
      }) {}

/// Of each state that is new or has changed, its identifier and what is new.
template <class State>
static JsonNode ChangedStates(const ListStateBase<State>& now, const ListStateBase<State>& earlier, std::string_view idKey) {
    return JsonNode::ListOf(now, [&](const std::shared_ptr<State>& state) {
        const auto former = earlier[state->id()];
        if (!former) return state->GetJson();
        const JsonNode changes = state->GetJson(former.get());
        if (changes.isNone()) return changes;
        JsonNode element = JsonNode::ObjectOf({{idKey, state->id()}});
        for (const auto& [key, value] : changes.items()) element.Set(key, value);
        return element;
    });
}

Api_UpdatePerformanceParts::Api_UpdatePerformanceParts(const PerformancePartsListState& earlier)
    : ApiTelling("update_performance_parts",
                 [earlier](JsonNode& json) { json.Set("update_parts", ChangedStates(Save().performanceState, earlier, "parts_id")); }) {}

Api_UpdatePerformanceSetting::Api_UpdatePerformanceSetting(std::string carID)
    : ApiTelling("update_performance_setting", [=](JsonNode& json) {
          json.Set("car_id", carID);
          const auto car = Save().carState.currentSelectRideCar();
          const auto parts = car ? car->currentSelectPerformanceCustomState() : nullptr;
          const JsonNode fitted = parts ? parts->GetJson() : JsonNode();
          for (const auto& [key, part] : fitted.items()) json.Set(key, part);
      }) {}

// --- agents, power-ups, lotteries -----------------------------------------------------------------------------------

Api_UpdateAgente::Api_UpdateAgente(const AgentListState& earlier)
    : ApiTelling("update_agente", [earlier](JsonNode& json) {
          int position = 0;
          json.Set("agent_update_deck", JsonNode::ListOf(Save().agentDeckState, [&](const auto& deck) {
              const auto& [first, second, third] = deck->currentAgentId;
              return JsonNode::ObjectOf({{"agent_deck_id", position++}, {"agent_id1", first}, {"agent_id2", second}, {"agent_id3", third}});
          }));
          json.Set("agente_data", ChangedStates(Save().agentState, earlier, "agente_id"));
          json.Set("picture_book", JsonNode::ListOf(Save().pictureBookState, [](const auto& page) {
              return JsonNode::ObjectOf({{"agent_id", page->id()},
                                         {"is_unlock", ApiUtility::BoolToInt(page->isUnlock())},
                                         {"is_unlock_description", ApiUtility::BoolToInt(page->isUnlockDescription())}});
          }));
      }) {}

Api_SellAgente::Api_SellAgente(std::vector<std::string> sellAgentID, int sellCash, int fixCash)
    : ApiTelling("sell_agente", [=](JsonNode& json) {
          if (sellAgentID.empty()) return;
          const auto sale = [&](const std::string& id) { return JsonNode::ObjectOf({{"agente_id", id}, {"sell_cash", sellCash}}); };
          json.Set("agente_sell_list", JsonNode::ListOf(sellAgentID, sale));
          json.Set("cash", fixCash);
      }) {}

/// `category` is the server's word for what is powered up.
static void AddSynthesis(JsonNode& json, const std::string& category, const std::string& targetID,
                         const std::vector<std::string>& materialID, UsedPowerUpItems items) {
    json.Set("synthesis_" + category + "_id", targetID);
    for (size_t i = 0; i < materialID.size(); ++i) json.Set("material_" + category + "_id" + std::to_string(i + 1), materialID[i]);
    json.Set("power_up_item_s", items.small);
    json.Set("power_up_item_m", items.middle);
    json.Set("power_up_item_l", items.large);
}

Api_SynthesisAgente::Api_SynthesisAgente(std::string targetID, std::vector<std::string> materialID, UsedPowerUpItems items)
    : ApiTelling("synthesis_agente", [=](JsonNode& json) {
          AddSynthesis(json, "agente", targetID, materialID, items);
          json.Set("agent_data", JsonNode::ListOf(Save().agentState, [](const auto& agent) { return agent->GetJson(); }));
      }) {}

Api_SynthesisPerformance::Api_SynthesisPerformance(std::string targetID, std::vector<std::string> materialID, UsedPowerUpItems items)
    : ApiTelling("synthesis_performance", [=](JsonNode& json) {
          AddSynthesis(json, "parts", targetID, materialID, items);
          json.Set("parts_data", JsonNode::ListOf(Save().performanceState, [](const auto& part) { return part->GetJson(); }));
      }) {}

static void AddLottery(JsonNode& json, GachaType type, TicketType approach, int usedTickets) {
    json.Set("gacha_type", int(type));
    json.Set("gacha_approach", int(approach));
    json.Set("gacha_ticket_use", usedTickets);
    json.Set("gacha_ticket_status", Save().itemState.GetGachaTicketState(type).GetGachaTicketCount(approach));
}

Api_PlayGachaAgent::Api_PlayGachaAgent(GachaType gachaType, TicketType gachaApproach, int useGachaTicketCount,
                                       DrawnStates<AgentState> drawn)
    : ApiTelling("play_gacha", [=](JsonNode& json) {
          AddLottery(json, gachaType, gachaApproach, useGachaTicketCount);
          const auto data = [](const auto& agent) { return JsonNode::ObjectOf({{"agent_data", agent->GetJson(nullptr, false)}}); };
          json.Set("gacha_data", JsonNode::ListOf(drawn, data));
      }) {}

Api_PlayGachaPerformance::Api_PlayGachaPerformance(GachaType gachaType, TicketType gachaApproach, int useGachaTicketCount,
                                                   DrawnStates<PerformancePartsState> drawn)
    : ApiTelling("play_gacha", [=](JsonNode& json) {
          AddLottery(json, gachaType, gachaApproach, useGachaTicketCount);
          const auto data = [](const auto& part) { return JsonNode::ObjectOf({{"performance_data", part->GetJson(nullptr, false)}}); };
          json.Set("gacha_data", JsonNode::ListOf(drawn, data));
      }) {}

Api_PlayGachaExterior::Api_PlayGachaExterior(GachaType gachaType, TicketType gachaApproach, int useGachaTicketCount,
                                             DrawnStates<ExteriorPartsState> drawn)
    : ApiTelling("play_gacha", [=](JsonNode& json) {
          AddLottery(json, gachaType, gachaApproach, useGachaTicketCount);
          const auto data = [](const auto& part) { return JsonNode::ObjectOf({{"exterior_data", part->GetJson()}}); };
          json.Set("gacha_data", JsonNode::ListOf(drawn, data));
      }) {}

} // namespace game

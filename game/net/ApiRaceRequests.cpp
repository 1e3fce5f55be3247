#include "engine/data/JsonNode.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/ApiUtility.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/net/ApiData.h"
#include "game/net/ApiRequests.h"
#include "game/race/driver/LevelGameManager.h"
#include <variant>

namespace game {

// --- the car in which the player races ------------------------------------------------------------------------------

namespace {

using Look = ExteriorCustomState;
using LookValue = std::variant<std::string Look::*, Colour8 Look::*, int Look::*>;

struct LookWord {
    const char* key;
    LookValue value;
};
constexpr LookWord lookWords[] = {
    {"body_kit_id", &Look::bodyKit},
    {"body_kit_Material", &Look::bodyKit_Material},
    {"rear_spoiler", &Look::rearSpoiler},
    {"rear_spoiler_Material", &Look::rearSpoiler_Material},
    {"hood", &Look::hood},
    {"hood_material", &Look::hood_Material},
    {"head_light", &Look::headLight},
    {"tail_light", &Look::tailLight},
    {"exhaust", &Look::exhaust},
    {"roofscoup", &Look::roofscoup},
    {"roofscoup_material", &Look::roofscoup_Material},
    {"rear_hatch", &Look::rearHatch},
    {"rear_hatch_material", &Look::rearHatch_Material},
    {"side_mirror_material", &Look::sideMirror_Material},
    {"emblem", &Look::emblem},
    {"number_plate", &Look::numberPlate},
    {"front_window_decal", &Look::windowDecal_F},
    {"front_window_decal_color", &Look::windowDecal_F_Paint_Color},
    {"rear_window_decal_01", &Look::windowDecal_R},
    {"rear_window_decal_01_color", &Look::windowDecal_R_Paint_Color},
    {"vinyls", &Look::vinyls},
    {"vinyls_01_color", &Look::vinyls_01_Paint_Color},
    {"vinyls_02_color", &Look::vinyls_02_Paint_Color},
    {"vinyls_03_color", &Look::vinyls_03_Paint_Color},
    {"vinyls_hood", &Look::vinyls},
    {"vinyls_hood_01_color", &Look::vinyls_01_Paint_Color},
    {"vinyls_hood_02_color", &Look::vinyls_02_Paint_Color},
    {"vinyls_hood_03_color", &Look::vinyls_03_Paint_Color},
    {"vinyls_rear_hatch", &Look::vinyls},
    {"body_paint_material", &Look::body_Paint_Material},
    {"body_color", &Look::body_Paint_Color},
    {"rear_spoiler_paint_material", &Look::rearSpoiler_Paint_Material},
    {"rear_spoiler_color", &Look::rearSpoiler_Paint_Color},
    {"hood_paint_material", &Look::hood_Paint_Material},
    {"hood_color", &Look::hood_Paint_Color},
    {"rear_hatch_paint_material", &Look::rearHatch_Paint_Material},
    {"rear_hatch_color", &Look::rearHatch_Paint_Color},
    {"neon", &Look::neon},
    {"light_color", &Look::lightColor},
    {"exhaust_color", &Look::exhaust_Paint_Color},
    {"smoke_paint_color", &Look::smoke_Paint_Color},
    {"emblem_paint_color", &Look::emblem_Paint_Color},
    {"trim_paint_color", &Look::trim_Paint_Color},
    {"tire_smoke_paint_color", &Look::tireSmoke_Color},
    {"stance", &Look::stance},
    {"car_front_wheel", &Look::wheel_F},
    {"car_rear_wheel", &Look::wheel_R},
};

struct AxleWord {
    const char* key;
    LookValue front, rear;
};
constexpr AxleWord axleWords[] = {
    {"car_height", &Look::carHeight_F, &Look::carHeight_R},
    {"width", &Look::wheel_Width_F, &Look::wheel_Width_R},
    {"camber_angle", &Look::wheel_CamberAngle_F, &Look::wheel_CamberAngle_R},
    {"offset", &Look::wheel_Offset_F, &Look::wheel_Offset_R},
    {"depth", &Look::wheel_Depth_F, &Look::wheel_Depth_R},
    {"inch", &Look::wheel_Inch_F, &Look::wheel_Inch_R},
    {"radius", &Look::wheel_Radius_F, &Look::wheel_Radius_R},
    {"paint_color", &Look::wheel_F_Rim_Decal_Paint_Color, &Look::wheel_R_Rim_Decal_Paint_Color},
    {"rim_decal", &Look::wheel_F_Rim_Decal, &Look::wheel_R_Rim_Decal},
    {"rim_paint_material", &Look::wheel_F_Rim_Paint_Material, &Look::wheel_R_Rim_Paint_Material},
    {"rim_01_paint_color", &Look::wheel_F_Rim_Paint_Color, &Look::wheel_R_Rim_Paint_Color},
    {"rim_02_paint_color", &Look::wheel_F_RimRim_Paint_Color, &Look::wheel_R_RimRim_Paint_Color},
    {"spork_paint_material", &Look::wheel_F_Spork_Paint_Material, &Look::wheel_R_Spork_Paint_Material},
    {"spork_01_paint_color", &Look::wheel_F_Spork_Paint_Color, &Look::wheel_R_Spork_Paint_Color},
    {"spork_02_paint_color", &Look::wheel_F_SporkRim_Paint_Color, &Look::wheel_R_SporkRim_Paint_Color},
    {"floater_paint_material", &Look::wheel_F_Floater_Paint_Material, &Look::wheel_R_Floater_Paint_Material},
    {"floater_01_paint_color", &Look::wheel_F_Floater_Paint_Color, &Look::wheel_R_Floater_Paint_Color},
    {"floater_02_paint_color", &Look::wheel_F_FloaterRim_Paint_Color, &Look::wheel_R_FloaterRim_Paint_Color},
    {"brake_size", &Look::brake_Size_F, &Look::brake_Size_R},
    {"brake_paint_color", &Look::brakePad_F_Paint_Color, &Look::brakePad_R_Paint_Color},
    {"tire_tension", &Look::tire_Tension_F, &Look::tire_Tension_R},
    {"tire_pattern_paint_color", &Look::tirePattern_F_Paint_Color, &Look::tirePattern_R_Paint_Color},
    {"tire_smoke_color", &Look::tireSmoke_Color, &Look::tireSmoke_Color},
};

struct LookWriter {
    const Look& look;
    JsonNode operator()(std::string Look::* text) const { return look.*text; }
    JsonNode operator()(int Look::* setting) const { return look.*setting; }
    JsonNode operator()(Colour8 Look::* colour) const {
        // Stickers on windows may let light through, which the server's other form of a colour cannot say.
        const Colour8 c = look.*colour;
        if (colour != &Look::windowDecal_F_Paint_Color && colour != &Look::windowDecal_R_Paint_Color) return ApiUtility::Color32ToHexInt(c);
        return Format("RGBA({0}, {1}, {2}, {3})", int(c.r), int(c.g), int(c.b), int(c.a));
    }
};

JsonNode LookOf(const Look& look) {
    JsonNode json, front, rear;
    for (const LookWord& word : lookWords) json.Set(word.key, std::visit(LookWriter{look}, word.value));
    for (const AxleWord& word : axleWords) {
        front.Set(word.key, std::visit(LookWriter{look}, word.front));
        rear.Set(word.key, std::visit(LookWriter{look}, word.rear));
    }
    json.Set("front_wheel_setting", std::move(front));
    json.Set("rear_wheel_setting", std::move(rear));
    return json;
}

void AddCar(JsonNode& player, const CarState& car) {
    player.Set("car_id", car.id());
    if (const auto look = car.currentSelectExteriorCustomState()) player.Set("car_exterior", LookOf(*look));
    const auto parts = car.currentSelectPerformanceCustomState();
    if (!parts) return;
    const char* const keys[] = {"car_engine", "car_airfilter", "car_turbo", "car_transmission", "car_suspension", "car_tire"};
    const auto states = parts->AllStateToArray();
    for (size_t i = 0; i < states.size(); ++i) {
        if (!states[i]) continue;
        player.Set(keys[i],
                   JsonNode::ObjectOf(
                       {{"parts_id", states[i]->id()}, {"parts_level", states[i]->level()}, {"parts_plus_value", states[i]->plusValue()}}));
    }
}

// --- who races ------------------------------------------------------------------------------------------------------

ServerSaveData& Player() { return *StatusDataBase::current(); }

JsonNode AgentOnBoard(const std::shared_ptr<AgentState>& agent) {
    if (!agent) return {};
    JsonNode json = JsonNode::ObjectOf({{"agent_id", agent->id()}, {"level", agent->level()}, {"plus_value", agent->plusValue()}});
    for (size_t i = 0; i < agent->skillLevel.size(); ++i) json.Set("skill_level" + std::to_string(i + 1), agent->skillLevel[i]);
    return json;
}

std::string HelperAgentId() {
    const auto& helper = MainManagements::GetCurrentDatas()->helperAgent;
    return helper ? helper->id() : "";
}

/// `helperUserID` is told in battles only.
JsonNode RacingPlayer(const std::string* helperUserID) {
    const PlayerState& player = Player().playerState;
    const auto deck = Player().agentDeckState.mainDeck();
    JsonNode json = JsonNode::ObjectOf({{"player_id", player.loginId()}, {"name", player.name()}, {"level", player.level()}});
    for (size_t slot = 0; slot < deck->currentAgentId.size(); ++slot)
        json.Set("agent_id" + std::to_string(slot + 1), deck->currentAgentId[slot]);
    if (helperUserID) json.Set("helper_player_id", *helperUserID);
    json.Set("helper_agent_id", HelperAgentId());
    json.Set("agent_data", JsonNode::ListOf(deck->GetAgents(), AgentOnBoard));
    if (const auto car = Player().carState.currentSelectRideCar()) AddCar(json, *car);
    return json;
}

} // namespace

// --- the requests ---------------------------------------------------------------------------------------------------

Api_RegistStageRaceStart::Api_RegistStageRaceStart(RaceType raceType)
    : ApiTelling("regist_stage_race_start", [=](JsonNode& json) {
          const auto current = MainManagements::GetCurrentDatas();
          json.Set("race_type", int(raceType));
          json.Set("stage_id", current->currentStageData);
          json.Set("difficulty_level", int(current->currentStageDifficulty));
          json.Set("player_status", RacingPlayer(nullptr));
      }) {}

Api_RegistBattleRaceStart::Api_RegistBattleRaceStart(std::string helperUserID, std::string battlePlayerID)
    : ApiTelling("regist_battle_race_start", [=](JsonNode& json) {
          json.Set("race_token", ApiData::raceToken());
          json.Set("helper_player_id", helperUserID);
          json.Set("helper_agent_id", HelperAgentId());
          json.Set("battle_player_id", battlePlayerID);
          json.Set("player_status", RacingPlayer(&helperUserID));
      }) {}

ApiRegistRaceResult::ApiRegistRaceResult(bool raceResult)
    : ApiTelling("regist_race_result", [=](JsonNode& json) {
          const auto race = LevelGameManager::instance();
          json.Set("race_token", ApiData::raceToken());
          json.Set("race_result", raceResult);
          json.Set("race_time", ApiUtility::FloatTimeToInt(race ? race->raceTime() : 0));     // its clock stands since the goal
      }) {}

Api_GetBattleRaceStatus::Api_GetBattleRaceStatus(RaceType raceType)
    : ApiTelling("get_battle_race_status", [=](JsonNode& json) { json.Set("race_type", int(raceType)); }) {}

Api_SelectBattleRace::Api_SelectBattleRace(RaceType raceType, CourseType courceType, std::string carID)
    : ApiTelling("select_battle_race", [=](JsonNode& json) {
          json.Set("race_type", int(raceType));
          json.Set("course_type", int(courceType));
          json.Set("car_id", carID);
      }) {}

Api_RegistBattleRaceResult::Api_RegistBattleRaceResult(int raceResult, float raceTime)
    : ApiTelling("regist_battle_race_result", [=](JsonNode& json) {
          const PvAI_State& battles = Player().pvAIState;
          json.Set("race_token", ApiData::raceToken());
          json.Set("race_result", raceResult);
          json.Set("race_time", ApiUtility::FloatTimeToInt(raceTime));
          json.Set("win_count", battles.winCount());
          json.Set("lose_count", battles.loseCount());
          json.Set("winning_streak", battles.winningStreak());
          json.Set("challenging_play_count", battles.challengingPlayCount());
          json.Set("last_recovery_date", ApiUtility::DateTimeToString(battles.lastRecoveryDate(), true));
          json.Set("point_status", battles.pointRewards.GetJson());
      }) {}

} // namespace game

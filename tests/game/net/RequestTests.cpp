/*
 * Compares the bodies that API requests build with the words expected, then feeds a player's
 * status back into the save. No server is asked: requests are only built, and answers are handed
 * to SetResponse as parsed JSON. Requests draw on the save, ApiData and the current datas besides
 * their own arguments, so a test fills those before it reads a body.
 */
#include "engine/data/JsonNode.h"
#include "engine/data/JsonText.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/net/ApiData.h"
#include "game/net/ApiRequests.h"
#include "game/net/ServerSettings.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

namespace {

class RequestTest : public testing::Test {
protected:
    RequestTest() {
        world.engine.Add<GameServers>();
        ApiData::loginToken("T");
        save().playerState.loginId("me");
        save().playerState.loginPassword("pw");
    }
    static ServerSaveData& save() { return GameWorld::save(); }
    /// What follows the token that every request has.
    static std::string WordsOf(const ApiBase& request) {
        // The text in start stops before the closing brace, so a body without words of its own is
        // just one character longer. Otherwise the cut skips the comma and space after start and
        // the brace at the end, 3 characters in all: logout has 22 characters after start, and 19
        // of them are its words.
        const std::string body = request.GetBody(), start = R"({"api_version":"01.00", "logint_token":"T")";
        EXPECT_TRUE(body.starts_with(start)) << body;
        return body.size() <= start.size() + 3 ? "" : body.substr(start.size() + 2, body.size() - start.size() - 3);
    }
    static JsonNode BodyOf(const ApiBase& request) { return JsonNode::Parse(request.GetBody()); }

    GameWorld world;
};

struct PlayerStatusAnswer : Api_GetPlayerStatus {
    using Api_GetPlayerStatus::SetResponse;
};

} // namespace

TEST_F(RequestTest, EachTellsItsWordsInOrder) {
    ApiData::sessionToken("S");
    const auto expect = [](const ApiBase& request, const std::string& url, const std::string& words) {
        EXPECT_TRUE(request.GetApiUrl().ends_with("/" + url + ".php")) << request.GetApiUrl();
        EXPECT_EQ(WordsOf(request), words) << url;
    };
    expect(Api_Login(), "login", R"("session_token":"S", "user_id":"me", "password":"pw")");
    expect(Api_Logout(), "logout", R"("session_token":"S")");
    expect(Api_RegistPlayerID(), "regist_player_id", R"("user_id":"me", "password":"pw")");
    expect(Api_ChangePlayerId("a", "b"), "change_player_id", R"("old_user_id":"a", "new_user_id":"b", "password":"pw")");
    expect(Api_ChangePassword("a", "b"), "change_password", R"("user_id":"me", "old_password":"a", "new_password":"b")");
    // The argument is the earlier state to compare with. Here it is the present one, so nothing
    // differs and the object stays empty.
    expect(Api_UpdatePlayerStatus(save().playerState), "update_player_status", R"("player_status":{})");
    expect(Api_UpdateItem(save().itemState), "update_item", R"("item_status":{})");
    expect(Api_UpdateFuelRefueling(), "update_fuel_refueling", "");
    expect(Api_UpdatePresent(true), "update_present", "");
    expect(Api_GetPlayerFriend("d", "u", "b"), "get_player_friend",
           R"("last_update_date":"d", "friend_list":{"unique_id":"u", "update_date":"b"})");
    expect(Api_UpdatePlayerFriend("d", 2, "p"), "update_player_friend",
           R"("friend_status":{"update_date":"d", "state":"2", "player_id":"p"})");
    expect(Api_AddCar("CAR_1"), "add_car", R"("car_id":"CAR_1")");
    expect(Api_UpdateCar("CAR_1", 1, 2), "update_car",
           R"("my_car":{"car_id":"CAR_1", "current_exterior_id":"1", "current_performance_id":"2"})");
    expect(Api_UpdateExteriorBody("CAR_00000001", 99), "update_exterior_body", R"("car_id":"CAR_00000001")");
    expect(Api_UpdateExteriorParts(Api_UpdateExteriorParts::PartsType::RearHacchi, "P"), "update_exterior_parts",
           R"("update_parts":{"parts_type":"21", "parts_id":"P"})");
    // With nothing to sell, the two numbers are dropped as well. Below, the first is repeated for
    // each agent and the second is sent once.
    expect(Api_SellAgente({}, 5, 6), "sell_agente", "");
    expect(Api_SellAgente({"A", "B"}, 5, 10), "sell_agente",
           R"("agente_sell_list":[ {"agente_id":"A", "sell_cash":"5"}, {"agente_id":"B", "sell_cash":"5"} ], "cash":"10")");
    expect(Api_GetBattleRaceStatus(Api_GetBattleRaceStatus::RaceType::OUTLAW), "get_battle_race_status", R"("race_type":"2")");
    expect(Api_SelectBattleRace(Api_SelectBattleRace::RaceType::REGULAR, Api_SelectBattleRace::CourseType::DRIFT, "C"),
           "select_battle_race", R"("race_type":"1", "course_type":"3", "car_id":"C")");
    EXPECT_EQ(Api_GetPresent().GetBody(), R"({"api_version":"01.00"})");
    EXPECT_EQ(BodyOf(Api_UpdateBgm())["bgm_status"]["bgm_list"].size(), size_t(save().bgmState.Length()));
    EXPECT_EQ(BodyOf(Api_UpdateCampain())["campain_status"].Text(), R"({"point":"0", "current_reward_id":"", "reward_status":[  ]})");
}

TEST_F(RequestTest, ChangedStatesAreNamed) {
    // These copies are the earlier state that the requests compare with the save. They must hold
    // agents of their own: if the pointers were shared, the new level would be in both and go
    // unnoticed.
    const AgentListState agents = save().agentState;
    const PerformancePartsListState parts = save().performanceState;
    // Agents have to be matched by identifier: by position, those after the gap would look
    // changed. The removed one isn't listed among the changes either.
    save().agentState.RemoveAt(0);                            // the others move up
    save().agentState["AGE_00000003"]->level(9);
    save().agentState.Add(std::make_shared<AgentState>("AGE_00000010"));
    const JsonNode body = BodyOf(Api_UpdateAgente(agents));
    ASSERT_EQ(body["agente_data"].size(), 2u);
    EXPECT_EQ(body["agente_data"][0].Text(), R"({"agente_id":"AGE_00000003", "level":"9"})");
    EXPECT_EQ(body["agente_data"][1]["agente_id"].asText(), "AGE_00000010");
    EXPECT_EQ(body["agent_update_deck"][4]["agent_deck_id"].asInt(), 4);
    EXPECT_EQ(body["picture_book"][0].Text(), R"({"agent_id":"AGE_00000001", "is_unlock":"1", "is_unlock_description":"0"})");
    EXPECT_EQ(BodyOf(Api_UpdatePerformanceParts(parts))["update_parts"].size(), 0u);
}

TEST_F(RequestTest, PowerUpsAndLotteries) {
    // Materials are numbered from 1 in the order given. Sizes left out of the braces are 0 and are
    // sent all the same.
    const std::string words = WordsOf(Api_SynthesisPerformance("P", {"a", "b"}, {.middle = 3}));
    EXPECT_TRUE(words.starts_with(R"("synthesis_parts_id":"P", "material_parts_id1":"a", "material_parts_id2":"b", )"
                                  R"("power_up_item_s":"0", "power_up_item_m":"3", "power_up_item_l":"0", "parts_data":[ {)"))
        << words;
    const auto agent = std::make_shared<AgentState>("AGE_00000001");
    const Api_PlayGachaAgent lottery(GachaType::Agent, TicketType::RarityOver4, 1, {agent, agent});
    // Set after the request was made and still found in its body: the tickets are counted when
    // GetBody is called, not in the constructor.
    save().itemState.agentGachaTickets.rarity4Confirm(7);
    const JsonNode body = BodyOf(lottery);
    EXPECT_EQ(body["gacha_ticket_status"].asInt(), 7);
    EXPECT_EQ(body["gacha_data"].size(), 2u);
    EXPECT_FALSE(body["gacha_data"][1]["agent_data"].Has("is_lock"));
    EXPECT_EQ(BodyOf(Api_UpdateExteriorVisual("CAR_00000001", 0))["exterior"]["exterior_id"].asInt(), 1);
}

TEST_F(RequestTest, ARaceBeginsWithItsCrewAndCar) {
    const auto deck = save().agentDeckState.mainDeck();
    // An agent the player doesn't own keeps its place in the deck, so agent_id2 names it, but
    // agent_data has only the two that are owned.
    deck->currentAgentId = {"AGE_00000002", "AGE_00000099", "AGE_00000003"};       // the second is not the player's
    save().agentState["AGE_00000002"]->skillLevel = {1, 4, 2};
    const auto look = save().carState.currentSelectRideCar()->currentSelectExteriorCustomState();
    // The body's colour goes out as one number with a byte for each part: 255, 128, 0 are ff, 80,
    // 00. The decal's colour has an alpha and goes out as text.
    look->body_Paint_Color = {255, 128, 0};
    look->windowDecal_F_Paint_Color = {255, 0, 0, 100};
    look->vinyls = "V";
    look->wheel_Inch_R = 700;
    MainManagements::GetCurrentDatas()->currentStageData = "STG_B_00000001_01";

    const JsonNode stage = BodyOf(Api_RegistStageRaceStart(Api_RegistStageRaceStart::RaceType::EVENT));
    EXPECT_EQ(stage["race_type"].asInt(), 3);
    EXPECT_EQ(stage["stage_id"].asText(), "STG_B_00000001_01");
    const JsonNode& player = stage["player_status"];
    EXPECT_EQ(player["agent_id2"].asText(), "AGE_00000099");
    ASSERT_EQ(player["agent_data"].size(), 2u);
    EXPECT_EQ(player["agent_data"][0]["skill_level2"].asInt(), 4);
    EXPECT_EQ(player["car_engine"]["parts_id"].asText(), "PRT_COMMON_EN_00000001");
    const JsonNode& car = player["car_exterior"];
    EXPECT_EQ(car["body_color"].asInt(), 0xff8000);
    EXPECT_EQ(car["front_window_decal_color"].asText(), "RGBA(255, 0, 0, 100)");
    EXPECT_EQ(car["vinyls"].asText() + car["vinyls_hood"].asText() + car["vinyls_rear_hatch"].asText(), "VVV");
    EXPECT_EQ(car["rear_wheel_setting"]["inch"].asInt(), 700);

    const JsonNode battle = BodyOf(Api_RegistBattleRaceStart("helper", "rival"));
    EXPECT_EQ(battle["player_status"]["helper_player_id"].asText(), "helper");
    EXPECT_EQ(battle["player_status"].size(), player.size() + 1);
    // Race times are sent in hundredths and cut off, not rounded: 61.239 gives 6123. But 32.01f is
    // stored slightly below 32.01, and a plain cut of its hundredfold would give 3200, so that
    // small error has to be evened out first.
    EXPECT_EQ(BodyOf(Api_RegistBattleRaceResult(1, 61.239f))["race_time"].asInt(), 6123);
    EXPECT_EQ(BodyOf(Api_RegistBattleRaceResult(1, 32.01f))["race_time"].asInt(), 3201) << "as the clock showed it";
}

TEST_F(RequestTest, ThePlayersStatusComesWholeOrNotAtAll) {
    save().stageState["STG_B_00000001_01"]->SetBestTime(Difficulty::Easy, 33);
    save().performanceState["PRT_COMMON_EN_00000001"]->level(12);
    save().playerState.MaxExteriorPattern(4);
    const std::string before = ToJson(save());
    const auto answer = [](const std::string& status, int result = 1) {
        PlayerStatusAnswer().SetResponse(
            JsonNode::Parse(R"({"result_status":")" + std::to_string(result) + R"(", "player_status":)" + status + "}"));
    };
    // With a result of 0 the status doesn't matter: the same {} that throws below is passed over
    // here and changes nothing.
    answer("{}", 0);
    // A wrong type, nothing at all, a bad date, an agent named twice, and a car whose only
    // exterior is number 5. The answer has to be checked before the save is touched, as the
    // comparison after the loop shows.
    for (const char* nonsense :
         {"7", "{}", R"({"last_start_date":"yesterday"})", R"({"agente_data":[{"agente_id":"A"},{"agente_id":"A"}]})",
          R"({"my_car":[{"car_id":"CAR_00000001","exterior":[{"exterior_id":"5"}]}]})"})
        EXPECT_ANY_THROW(answer(nonsense)) << nonsense;
    EXPECT_EQ(ToJson(save()), before);

    // The exteriors come out of order, 1 before 0, and have to be found by number.
    // current_exterior_id 1 then means the one with the hood, where the second position would give
    // a bare one.
    answer(R"({"player_id":"77","name":"涼","cash":"5","max_agent_box":"40","tutorial_state":"3","level":"7","current_agent_deck":"1",
        "agent_deck":[{"agente_id1":"AGE_00000004"},{"agente_id1":"AGE_00000005","agente_id2":"x"},{},{},{},{},{}],
        "agente_data":[{"agente_id":"AGE_00000005","level":"9","skill_level1":"2"}], "garage_list":[{"garage_id":"GRG_00000002"}],
        "car_select_id":"CAR_00000002", "my_car":[{"car_id":"CAR_00000002","current_exterior_id":"1",
            "exterior":[{"exterior_id":"1","parts":{"hood":"H"}},{"exterior_id":"0"}],"car_performance":[{"performance_id":"0","current_turbo_parts_id":"T"}]}],
        "car_engine":["PRT_COMMON_EN_00000001","PRT_COMMON_EN_00000002"], "item_status":{"power_up_item_s":"3"},
        "campain_status":{"point":"50","reward_status":[{"reward_id":"POR_EV_00000001","is_got":"1","acquisitions_count":"1"}]},
        "present_status":[{"present_id":"9","reward_type":"1","reward_number":"100"}],
        "bgm_state":{"play_type_on_race":"1","bgm_list":[{"bgm_id":"BGM_SS_00000001","play_category":"3"}]}, "pva_status":{"win_count":"6"}})");
    const ServerSaveData& now = save();
    EXPECT_EQ(now.playerState.id() + now.playerState.name(), "77涼");
    EXPECT_EQ(now.playerState.Cash(), 5);
    EXPECT_EQ(now.playerState.freeBillingCurrency(), 0) << "what the answer could tell and doesn't";
    EXPECT_EQ(now.playerState.loginId(), "me") << "what it can't tell";
    EXPECT_EQ(now.playerState.MaxExteriorPattern(), 4);
    EXPECT_EQ(save().stageState["STG_B_00000001_01"]->GetBestTime(Difficulty::Easy), 33);
    // The answer holds seven decks and the save keeps five. current_agent_deck counts from 0, so 1
    // is the deck with x in second place.
    EXPECT_EQ(now.agentDeckState.Length(), 5);
    EXPECT_EQ(now.agentDeckState.currentSelectDeck()->currentAgentId[1], "x");
    EXPECT_EQ(now.agentState.Length(), 1);
    EXPECT_EQ(now.agentState[0]->level(), 9);
    const auto car = now.carState.currentSelectRideCar();
    EXPECT_EQ(car->currentSelectExteriorCustomState()->hood, "H");
    EXPECT_EQ(car->currentSelectPerformanceCustomState()->turbo(), "T");
    EXPECT_EQ(now.performanceState.Length(), 2);
    // The answer's car_engine gives bare identifiers, so a part the save knows keeps its level and
    // the other is new.
    EXPECT_EQ(now.performanceState[0]->level(), 12) << "only its identifier was told";
    EXPECT_EQ(now.itemState.powerUpItemS(), 3);
    EXPECT_TRUE(now.eventState.rewards[0]->isGot());
    EXPECT_TRUE(now.presentState[0]->isUnlimited());
    EXPECT_EQ(now.bgmState[0]->playListCategory(), 3);
    EXPECT_EQ(now.pvAIState.winCount(), 6);

    save().playerState.SetTutorialClear(true);
    // Absent, 15, -1 and empty: none of them is a state to go back to, so the cleared tutorial has
    // to outlast the answer.
    for (const char* noState : {"", R"("tutorial_state":"15",)", R"("tutorial_state":"-1",)", R"("tutorial_state":"",)"}) {
        // An empty object was refused above, so a car is sent along to make the answer pass.
        answer("{" + std::string(noState) + R"("my_car":[{"car_id":"CAR_00000002"}]})");
        EXPECT_FALSE(now.playerState.isTutorial()) << noState << " sends the player back";
    }
    // The size still comes from the long answer. Unlike the currency above, which a missing entry
    // sets to 0, it is left as it was.
    EXPECT_EQ(now.playerState.MaxAgentBox(), 40) << "else the player's own agents would be too many for a race";
}

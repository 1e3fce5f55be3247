/*
 * Checks the player's money, stamina, experience and the JSON that goes to the server. Time passes
 * only through Wait(), and recovery is then collected by calling UpdateStaminaManager() until it
 * has nothing more to give, or by running frames of the engine. For the JSON, a state is copied
 * first and later handed to GetJson(), which then tells only what differs from that copy.
 */
#include "engine/data/JsonNode.h"
#include "game/gamedata/status/StaminaManager.h"
#include "tests/game/gamedata/status/StatusTest.h"

class PlayerTest : public StatusTest {
protected:
    // Belongs to the game that runs when the test begins. After Restart() a test must go through
    // save() again, as RestIsCreditedWhileTheGameIsClosed does.
    PlayerState& player = save().playerState;

    // One successful update counts as one point, so the sum tells how much was due at this moment.
    // It also leaves nothing due for the next call.
    int RecoverAll() {
        int points = 0;
        while (save().UpdateStaminaManager()) ++points;
        return points;
    }
};

TEST_F(PlayerTest, MoneyStaysWithinItsLimits) {
    player.Cash(-5);
    EXPECT_EQ(player.Cash(), 0);
    player.Cash(999'999'990);
    // The plain sum would be 2,999,999,990, more than an int holds, so the limit has to work
    // before the addition can overflow.
    player.Cash.Add(2'000'000'000);
    EXPECT_EQ(player.Cash(), 999'999'999);
    player.totalGettedCash(INT_MAX);
    player.totalGettedCash.Add(500);
    EXPECT_EQ(player.totalGettedCash(), INT_MAX);

    struct Purchase {
        int free, paid, price;
        bool onlyPaid;
        int freeLeft, paidLeft;
    };
    // Free currency goes first: of a price of 100, 30 come from the free part and 70 from the paid
    // one, 500 - 70 = 430. With onlyPaid the free part is left alone. In the last row 50 cannot
    // pay 100, and both end at 0 instead of below it.
    for (const Purchase& purchase : {Purchase{30, 500, 100, false, 0, 430},
                                     {150, 500, 100, false, 50, 500},
                                     {150, 500, 100, true, 150, 400},
                                     {30, 20, 100, false, 0, 0}}) {
        player.freeBillingCurrency(purchase.free);
        player.compensationBillingCurrency(purchase.paid);
        player.UseForBillingCurrency(purchase.price, purchase.onlyPaid);
        EXPECT_EQ(player.freeBillingCurrency(), purchase.freeLeft);
        EXPECT_EQ(player.compensationBillingCurrency(), purchase.paidLeft);
    }
}

TEST_F(PlayerTest, StaminaComesBack) {
    EXPECT_EQ(player.maxStamina(), 15);
    EXPECT_EQ(player.GetRemaingStaminaRecoverySeconds(), -1);
    Wait(100'000);
    // At 5 this count has nothing left to recover, so RecoverAll() counts stamina alone.
    save().pvAIState.challengingPlayCount(5);
    player.Stamina(14);                                       // the clock starts here, not long ago
    EXPECT_EQ(player.GetRemaingStaminaRecoverySeconds(), 180);
    Wait(179);
    EXPECT_EQ(RecoverAll(), 0);
    Wait(1);
    EXPECT_EQ(RecoverAll(), 1);
    EXPECT_TRUE(player.isMaxStamina());

    player.Stamina(10);
    // 600 seconds are three points of 180 and 60 seconds over, which leaves 120 until the next
    // one.
    Wait(600);
    EXPECT_EQ(RecoverAll(), 3);
    EXPECT_EQ(player.GetRemaingStaminaRecoverySeconds(), 120) << "the rest of the time counts on";

    player.Stamina(1200);
    EXPECT_EQ(player.Stamina(), 999);
    EXPECT_TRUE(player.isOverStamina());

    player.Stamina(3);
    Wait(-86'400);                                            // the device's clock was corrected
    // Lets the manager see the earlier time. The point 180 seconds later is due although the clock
    // is still 86,220 seconds behind the moment when stamina was set to 3.
    RecoverAll();
    Wait(180);
    EXPECT_EQ(RecoverAll(), 1);
}

TEST_F(PlayerTest, ScreensHearOfEachPoint) {
    const auto manager = Find<StaminaManager>();
    int heard = 0;
    manager->onUpdateStamina().Add([&] { ++heard; });
    save().pvAIState.challengingPlayCount(5);
    player.Stamina(10);
    Wait(400);
    // 400 seconds are worth two points. Five frames give room for more, so a point announced twice
    // would show in the count.
    for (int i = 0; i < 5; ++i) game->engine.Frame(0.1);
    EXPECT_EQ(heard, 2);
    EXPECT_EQ(player.Stamina(), 12);
}

TEST_F(PlayerTest, RestIsCreditedWhileTheGameIsClosed) {
    player.Stamina(2);
    // Makes the 3 a drop from the full count, as the 2 above is one from the full 15.
    save().pvAIState.challengingPlayCount(5);
    save().pvAIState.challengingPlayCount(3);
    game->holder().ForceSave();
    Wait(1300);
    Restart();
    game->holder().LoadSavedatas();
    while (save().UpdateStaminaManager()) {}
    // Whole points only: 1300 / 180 is 7, so 9 stamina, and 1300 / 600 is 2, so 5 challenges,
    // which is full and leaves no time to wait for.
    EXPECT_EQ(save().playerState.Stamina(), 2 + 1300 / 180);
    EXPECT_EQ(save().pvAIState.challengingPlayCount(), 3 + 1300 / 600);
    EXPECT_EQ(save().pvAIState.GetRemaingChallengePointRecoverySeconds(), -1);
}

TEST_F(PlayerTest, ExperienceLeadsThroughLevels) {
    player.Stamina(1);
    EXPECT_FALSE(player.AddExp(64));
    // The 1 completes the 65 of the first level, 130 pass the second, and 20 remain as experience.
    // The total keeps all of it: 64 + 151 = 215.
    EXPECT_TRUE(player.AddExp(1 + 130 + 20));                 // 65 to level 2, 130 to level 3
    EXPECT_EQ(player.level(), 3);
    EXPECT_EQ(player.exp(), 20);
    EXPECT_EQ(player.Stamina(), player.maxStamina());
    EXPECT_EQ(player.totalGettedExp(), 215u);

    player.Stamina(200);                                      // of presents
    EXPECT_TRUE(player.AddExp(1000));
    EXPECT_EQ(player.Stamina(), 200) << "a new level takes nothing away";

    player.level(299);
    // Far more than the last level needs; what is left over is dropped and not kept as experience.
    EXPECT_TRUE(player.AddExp(1'000'000));
    EXPECT_TRUE(player.isMaxLevel());
    EXPECT_EQ(player.exp(), 0);
    player.level(0);
    EXPECT_EQ(player.level(), 1);
}

TEST_F(PlayerTest, TellsTheServerWhatChanged) {
    // A copy, so later changes to the player do not reach it and show up as differences.
    const PlayerState before = player;
    EXPECT_EQ(before.id(), "");
    EXPECT_EQ(before.MaxExteriorPattern(), 2);
    EXPECT_TRUE(player.GetJson(&before).isNone());
    EXPECT_EQ(player.GetJson().size(), 17u);
    player.Cash(123);
    EXPECT_EQ(player.GetJson(&before).Text(), R"({"cash":"123"})");

    player.SetJson(JsonNode::Parse(
        R"({"cash":"-4","level":"12","last_start_date":"2026-01-02 03:04:05","garage_id":"GRG_00000002","garage_list":[]})"));
    // Values from the server pass the same limits as others: -4 becomes 0.
    EXPECT_EQ(player.Cash(), 0);
    EXPECT_EQ(player.level(), 12);
    EXPECT_EQ(player.lastAppRunDate(), DateTime(2026, 1, 2, 3, 4, 5));
    EXPECT_EQ(player.id(), "--------");

    // Items: a group of tickets is sent when one of them changed.
    ItemState& items = save().itemState;
    const ItemState former = items;
    EXPECT_TRUE(items.IsEmpty());
    EXPECT_TRUE(items.GetJson(&former).isNone());
    EXPECT_EQ(items.GetJson().size(), 9u);
    items.exchangePoints(50);
    items.powerUpItemS(1000);
    EXPECT_EQ(items.powerUpItemS(), 999);
    // Clears the items but not the exchange points, and IsEmpty() does not count those either.
    items.Reset();
    EXPECT_TRUE(items.IsEmpty());
    EXPECT_EQ(items.exchangePoints(), 50);
    // Back to the former value, so that the tickets are the only difference below.
    items.exchangePoints(0);
    items.GetGachaTicketState(GachaType::Exterior).rarity5Confirm(2);
    EXPECT_FALSE(items.IsEmpty());
    EXPECT_EQ(items.GetJson(&former).Text(), R"({"exterior_gacha_ticket_status":{"rarity5_confirm":"2"}})");
    ItemState copy;
    copy.SetJson(items.GetJson());
    EXPECT_EQ(copy.exteriorGachaTickets.GetGachaTicketCount(TicketType::RarityOver5), 2);

    // Agents: skills by number; the lock only where it is wanted.
    AgentState& agent = *save().agentState["AGE_00000001"];
    const AgentState earlier = agent;
    agent.plusValue(1);
    // An agent starts with two skills, so the one added is the third and is sent as skill_level3.
    agent.skillLevel.push_back(4);
    agent.isLock(true);
    EXPECT_EQ(agent.GetJson(&earlier).Text(), R"({"plus_value":"1", "skill_level3":"4", "is_lock":"1"})");
    EXPECT_FALSE(agent.GetJson(nullptr, false).Has("is_lock"));
    AgentState read;
    read.SetJson(agent.GetJson());
    EXPECT_TRUE(read.GetJson(&agent).isNone());

    PerformancePartsState& part = *save().performanceState[0];
    const PerformancePartsState worn = part;
    part.plusValue(3);
    EXPECT_EQ(part.GetJson(&worn).Text(), R"({"parts_plus_value":"3"})");
    EXPECT_EQ(part.GetJson()["performance_type"].asInt(), int(PartsType::Engine));
}

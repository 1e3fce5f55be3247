/*
 * Tests the lottery's rules without any screen, by calling GachaLogic and GachaOffer directly on a
 * fresh GameWorld. A draw leaves its results in the current data as pairs of a state and whether
 * it was known before, and it changes the save as well. The tests compare these two with each
 * other and with the master rows: the odds, what repeated copies do, what counts as known, and
 * what is paid. Most of them first clear or fill parts of the save, so that the outcome can be
 * foretold.
 */
#include "engine/values/Random.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/menus/gacha/GachaLogic.h"
#include "game/menus/gacha/GachaOffer.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

namespace {

/// A player with one car, who has drawn nothing yet.
class DrawTest : public testing::Test {
protected:
    // A fixed seed repeats the same draws in each run, so the odds cannot fail by bad luck now and
    // then. It is set after world is built, so nothing drawn during that shifts the sequence.
    DrawTest() { Dice().Seed(20261225); }

    static ServerSaveData& save() { return GameWorld::save(); }
    static CurrentDatas& current() { return GameWorld::current(); }

    GameWorld world;
};

using Times = std::map<std::string, int>;
// Counts copies by id, whether or not they were known.
template <class Results> Times Count(const Results& results) {
    Times times;
    for (const auto& [state, wasKnown] : results) ++times[state->id()];
    return times;
}

/// Each row comes as often as its drop rate says, give or take what chance does.
template <class Store, class Comes> void ExpectOdds(const Store& store, const Times& times, int draws, Comes comes) {
    // Only rows that can come share the sum, so a row's chance is its rate among those and not
    // among the whole store.
    double sum = 0;
    for (const auto& row : store) sum += comes(*row) ? double(row->gachaDropRate()) : 0;
    for (const auto& row : store) {
        const double chance = comes(*row) ? double(row->gachaDropRate()) / sum : 0;
        const auto found = times.find(row->id());
        // Allows five standard deviations of a binomial count. With 100,000 draws and a chance of
        // 0.01, 1000 are expected and about 157 more or fewer will pass. A row that cannot come
        // has a chance of 0 and no leeway at all, so a single copy of it fails.
        EXPECT_NEAR(found == times.end() ? 0 : found->second, draws * chance, 5 * std::sqrt(draws * chance * (1 - chance))) << row->id();
    }
}

} // namespace

TEST_F(DrawTest, TheOddsAreThoseOfTheRows) {
    constexpr int draws = 100'000;
    // One car is left, because the exterior parts that can come depend on the cars owned, and the
    // condition below asks about cars[0] alone.
    auto& cars = save().carState;
    while (cars.Length() > 1) cars.RemoveAt(1);
    for (const int minRarity : {2, 4, 5}) {
        const auto isRareEnough = [minRarity](const auto& row) { return row.rarity() >= minRarity; };
        GachaLogic::PlayAgentGachaLogic(draws, minRarity);
        ExpectOdds(MasterDataManager::agents(), Count(current().gachaOperatorsStatusList), draws, isRareEnough);
        GachaLogic::PlayPerformanceGachaLogic(draws, minRarity);
        ExpectOdds(MasterDataManager::performances(), Count(current().gachaPerformancePartsStateList), draws, isRareEnough);

        GachaLogic::PlayExteriorGachaLogic(draws, minRarity);
        ExpectOdds(MasterDataManager::exteriors(), Count(current().gachaExteriorPartsStateList), draws, [&](const auto& row) {
            return isRareEnough(row) && (ConfigDatas::IsCommonId(row.id()) || ConfigDatas::IsMatchCarFromPartsId(row.id(), cars[0]->id()));
        });
    }
    for (const GachaType type : {GachaType::Agent, GachaType::Parts, GachaType::Exterior}) {
        float all = 0;
        for (int rarity = 1; rarity <= 5; ++rarity) all += GachaLogic::ShareOf(type, rarity);
        // The shares are added up as floats, hence the small tolerance.
        EXPECT_NEAR(all, 1, 1e-5);
        EXPECT_EQ(GachaLogic::ShareOf(type, 1), 0);
    }
}

TEST_F(DrawTest, TheGuideKeepsPartsOut) {
    // The extension says what to keep out: true bars a row. Here ids without "EN" are barred, so
    // only those with it may come.
    GachaLogic::gachaDropExtension() = [](const std::string& id) { return id.find("EN") == std::string::npos; };
    GachaLogic::PlayPerformanceGachaLogic(200, 2);
    for (const auto& [id, times] : Count(current().gachaPerformancePartsStateList)) EXPECT_NE(id.find("EN"), std::string::npos) << id;
    GachaLogic::gachaDropExtension() = [](const std::string&) { return true; };
    EXPECT_FALSE(GachaLogic::IsPossible(GachaType::Parts, 2));
    // With all rows barred the draw throws before it touches the results, so the 200 of the draw
    // above are still there.
    EXPECT_THROW(GachaLogic::PlayPerformanceGachaLogic(1, 2), std::out_of_range);
    EXPECT_EQ(current().gachaPerformancePartsStateList.size(), 200u) << "nothing has changed";
}

/// With fewer rows than draws, some things come again.
TEST_F(DrawTest, WhatComesAgainMakesTheFirstOneStronger) {
    // Emptied so that the first copy of anything is new, and the rest of the 30 draws can only
    // strengthen it.
    save().agentState.Clear();
    save().pictureBookState.Clear();
    save().performanceState.Clear();
    GachaLogic::PlayAgentGachaLogic(30, 5);
    const auto agents = Count(current().gachaOperatorsStatusList);
    EXPECT_EQ(save().agentState.Length(), int(agents.size()));
    for (const auto& [id, times] : agents) {
        const auto agent = save().agentState[id];
        // The first copy makes the agent and each further one adds a plus. Three copies give a
        // plus of 2 and skill level 3, unless maxSkillLevel is lower.
        EXPECT_EQ(agent->plusValue(), times - 1);
        EXPECT_EQ(agent->GetSkillLevel(0), std::min(times, ConfigDatas::maxSkillLevel));
        EXPECT_EQ(agent->level() > 1 || agent->exp() > 0, times > 1);
        EXPECT_TRUE(save().pictureBookState[id]->isUnlock());
    }
    // Holds for the later copies in the same draw too: known means known before the draw began.
    for (const auto& [agent, wasKnown] : current().gachaOperatorsStatusList) EXPECT_FALSE(wasKnown) << "new with its first copy";

    GachaLogic::PlayPerformanceGachaLogic(50, 5);
    for (const auto& [id, times] : Count(current().gachaPerformancePartsStateList))
        EXPECT_EQ(save().performanceState[id]->plusValue(), times - 1);

    GachaLogic::PlayAgentGachaLogic(5000, 5);                 // enough for the highest level
    for (const auto& [id, times] : agents) {
        EXPECT_TRUE(save().agentState[id]->isMaxLevel());
        EXPECT_TRUE(save().pictureBookState[id]->isUnlockDescription()) << "the book tells all about " << id;
    }
}

// Sets up the same rule in three different records: rarity 5 was had before and nothing else was.
// Agents are remembered by the picture book, performance parts by their history and exterior parts
// by being owned. Drawing from rarity 4 up then brings both kinds.
TEST_F(DrawTest, KnownIsWhatThePlayerEverHad) {
    save().pictureBookState.Clear();
    for (const auto& agent : MasterDataManager::agents())
        save().pictureBookState.Add(std::make_shared<PictureBookState>(agent->id(), agent->rarity() == 5));
    // With no agent owned, only the picture book can make one known.
    save().agentState.Clear();                                // all have left
    for (const auto& parts : MasterDataManager::performances())
        if (parts->rarity() == 5) save().performanceHistory.AddOrIgnore(std::make_shared<PerformanceHistoryState>(parts->id()));
    save().exteriorState.Clear();
    for (const auto& parts : MasterDataManager::exteriors())
        if (parts->rarity() == 5) save().exteriorState.Add(std::make_shared<ExteriorPartsState>(parts->id()));
    save().itemState.exchangePoints(0);

    const auto expectKnown = [](const auto& results) {
        for (const auto& [state, wasKnown] : results) {
            EXPECT_EQ(wasKnown, state->GetMaster()->rarity() == 5) << state->id();
            EXPECT_EQ(state->isNew(), !wasKnown) << state->id();
        }
    };
    GachaLogic::PlayAgentGachaLogic(200, 4);
    expectKnown(current().gachaOperatorsStatusList);
    GachaLogic::PlayPerformanceGachaLogic(200, 4);
    expectKnown(current().gachaPerformancePartsStateList);
    GachaLogic::PlayExteriorGachaLogic(200, 4);
    expectKnown(current().gachaExteriorPartsStateList);

    int points = 0;
    for (const auto& [id, times] : Count(current().gachaExteriorPartsStateList)) {
        const auto row = MasterDataManager::exteriors()[id];
        // A part that was owned already pays points for each copy, a new one for each copy after
        // the first. Three copies pay three times at rarity 5, but twice at rarity 4.
        points += (row->rarity() == 5 ? times : times - 1) * row->exchangePoint();
    }
    EXPECT_EQ(save().itemState.exchangePoints(), points);
}

TEST_F(DrawTest, NothingIsPaidForNothing) {
    PlayerState& player = save().playerState;
    // Made before the balance is set, yet an offer goes by what the player has at the time it is
    // asked.
    const auto offers = GachaOffer::Of(GachaType::Agent);
    player.freeBillingCurrency(200);
    // 200 and 99 make 299, one short of the price of 300.
    player.compensationBillingCurrency(99);
    EXPECT_TRUE(offers[0].isOffered()) << "the question tells what is missing";
    EXPECT_FALSE(offers[0].PayAndPlay());
    EXPECT_EQ(player.totalBillingCurrency(), 299);
    EXPECT_TRUE(current().gachaOperatorsStatusList.empty());

    player.compensationBillingCurrency(500);
    EXPECT_TRUE(offers[0].PayAndPlay());
    // The free currency goes first: 300 is paid with its 200 and 100 of the other, which leaves
    // 400 of 500.
    EXPECT_EQ(player.freeBillingCurrency(), 0);
    EXPECT_EQ(player.compensationBillingCurrency(), 400);
    EXPECT_EQ(current().gachaOperatorsStatusList.size(), 1u);

    auto& tickets = save().itemState.agentGachaTickets;
    tickets.rarity5Confirm(1);
    // A ticket of one kind opens only its own offer, so the two before it stay closed.
    EXPECT_FALSE(offers[2].isOffered() || offers[3].isOffered());
    EXPECT_TRUE(offers[4].PayAndPlay());
    EXPECT_EQ(current().gachaOperatorsStatusList[0].first->GetMaster()->rarity(), 5);
    // PayAndPlay is reached only when isOffered is false, so this also proves that paying without
    // a ticket fails.
    EXPECT_FALSE(offers[4].isOffered() || offers[4].PayAndPlay());

    auto& others = save().itemState.performanceGachaTickets;
    others.normal(1);
    others.rarity4Confirm(20);
    const GachaOffer rare = GachaOffer::Of(GachaType::Parts)[3];
    // Twenty tickets pay for twenty draws, with left as the count after each. The twenty-first
    // fails and does not fall back on the normal ticket.
    for (int left = 19; left >= 0; --left) {
        EXPECT_TRUE(rare.PayAndPlay());
        EXPECT_GE(current().gachaPerformancePartsStateList[0].first->GetMaster()->rarity(), 4);
        EXPECT_EQ(others.rarity4Confirm(), left);
    }
    EXPECT_FALSE(rare.PayAndPlay());
    EXPECT_EQ(others.normal(), 1);

    player.freeBillingCurrency(5000);
    save().itemState.limitedGachaTickets.normal(5);
    // Neither currency nor a matching ticket opens the limited lottery, and trying to pay takes
    // nothing.
    for (const GachaOffer& limited : GachaOffer::Of(GachaType::Limited)) EXPECT_FALSE(limited.isOffered() || limited.PayAndPlay());
    EXPECT_EQ(player.freeBillingCurrency(), 5000);
    EXPECT_EQ(save().itemState.limitedGachaTickets.normal(), 5);
}

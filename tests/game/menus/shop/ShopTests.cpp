/*
 * Buys everything the shop has to give: refills, room and looks for neon, rewards for adverts,
 * goods for points. The tests start without neon, set the purse they need, tap through the dialogs
 * and compare purse and goods before and after. Refusals, double taps, a moved clock and kills
 * must never cost anything twice or take payment for nothing. PlayerState holds neon in two parts,
 * given and paid for, and the total is what a price is held against.
 */
#include "engine/device/Adverts.h"
#include "game/foundation/DateTimeUtility.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RewardUtility.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

class ShopTest : public HomeTest {
protected:
    ShopTest() { Neon(0, 0); }
    static PlayerState& state() { return save().playerState; }
    static void Neon(int free, int paid) {
        state().freeBillingCurrency(free);
        state().compensationBillingCurrency(paid);
    }
    // For the last tap of a chain: it lets the game settle before the values are read.
    void Press(const std::string& button) {
        player().Tap(button).Wait(1);
        world->Settle();
    }
};

/// An advert that never comes.
struct AbsentAdverts : LocalAdverts {
    // Everything else is as in LocalAdverts, so the game asks for an advert as usual but is never
    // told that one is there.
    bool ready() const override { return false; }
};

} // namespace

// --- for neon -------------------------------------------------------------------------------------------------------

TEST_F(ShopTest, ARefillIsPaidForWhereItHelps) {
    Neon(0, 300);
    state().Stamina(3);
    world->Open("Menu_Shop");
    for (int visit = 0; visit < 2; ++visit) {                 // the second time the tank is full
        player().Tap("List/Rows/0").Wait(1);
        Press("Dialog_Basic/Button2");
        Press("Dialog_Basic/Button1");
        // The refill comes on top of what is left: 3 and a full tank. On the second visit the tank
        // is above its maximum, so neither this sum nor the 200 neon may change.
        EXPECT_EQ(state().Stamina(), 3 + state().maxStamina());
        EXPECT_EQ(state().totalBillingCurrency(), 200);
    }
}

TEST_F(ShopTest, RoomIsPaidForWhenItIsThere) {
    state().MaxAgentBox(97);
    Neon(60, 140);
    world->Open("Menu_Shop");
    player().DoubleTap("List/Rows/1").Wait(1);
    // The double tap has only opened the question; nothing is paid before the answer.
    EXPECT_EQ(state().totalBillingCurrency(), 200);
    Press("Dialog_UseItem/Button2");
    player().DoubleTap("Dialog_Basic/Button1").Wait(1);
    // A purchase adds five places, but 100 is the most there can be, so 97 goes to 100 and not to
    // 102.
    EXPECT_EQ(state().MaxAgentBox(), 100);
    EXPECT_EQ(state().freeBillingCurrency(), 0) << "what was given goes first";
    // The price of 100 takes all 60 of the given neon and then 40 of the 140 paid for.
    EXPECT_EQ(state().compensationBillingCurrency(), 100);

    player().Tap("List/Rows/1").Wait(1);                      // no more room: nothing is asked
    Press("Dialog_Basic/Button1");
    EXPECT_EQ(state().totalBillingCurrency(), 100);

    const int looks = save().carState.GetExteriorPatternCount();
    player().Tap("List/Rows/2").Wait(1);
    Press("Dialog_UseItem/Button2");
    Press("Dialog_Basic/Button1");
    // This costs the last 100, so the next try with the same answers must change nothing.
    EXPECT_EQ(save().carState.GetExteriorPatternCount(), looks + 1);
    player().Tap("List/Rows/2").Wait(1);                      // out of neon
    Press("Dialog_UseItem/Button2");
    Press("Dialog_Basic/Button1");
    EXPECT_EQ(save().carState.GetExteriorPatternCount(), looks + 1);
    EXPECT_EQ(state().totalBillingCurrency(), 0);
    ExpectSound("the shop");
}

TEST_F(ShopTest, NothingIsForSaleWithoutAPaymentService) {
    EXPECT_FALSE(player().Find("Neon/BuyNeon"));
    // Without the button the page can still be opened by its key, so its own buttons have to cope
    // with the lack of a service too.
    world->Open("Menu_Shop_BillingCurrency");
    Press("Menu_Shop_BillingCurrency/List/Rows/5/Buy");
    Press("Dialog_Basic/Button1");
    EXPECT_FALSE(MenuGUIDialogParameter::isOpen());
    EXPECT_EQ(state().totalBillingCurrency(), 0);
    player().Press(Key::Escape);
    world->Arrive("Menu_Shop");
}

// --- for adverts ----------------------------------------------------------------------------------------------------

TEST_F(ShopTest, AdvertsRewardWhoWatchesThemAFewTimesADay) {
    const auto& rewards = MasterDataManager::adReward()->rewards();
    // Adverts owns the service from the next line on. The plain pointer is kept only to choose how
    // the next advert ends, and holds as long as this service is in use.
    auto* const adverts = new LocalAdverts;
    world->engine.Get<Adverts>().Use(std::unique_ptr<AdvertService>(adverts));
    const DateTime today = DateTimeUtility::Now();
    // The last reward is dated today with a count of 0, so all of the day's rewards are still
    // open.
    state().lastGetAdRewardDate(today);
    state().adRewardGetCount(0);
    world->Open("Menu_Shop");

    adverts->result = AdvertResult::Skipped;
    player().Tap("Below/Gift").Wait(4);
    ExpectSound("a skipped advert");
    // A skipped advert uses up none of the day's rewards.
    EXPECT_EQ(state().adRewardGetCount(), 0);

    adverts->result = AdvertResult::Finished;
    for (size_t i = 0; i < rewards.size(); ++i) {
        player().DoubleTap("Below/Gift");
        player().Tap("Dialog_GetReward/Close").Wait(1);
        // One advert per double tap: the count goes up by one each time.
        EXPECT_EQ(state().adRewardGetCount(), int(i) + 1);
    }
    const int neon = state().totalBillingCurrency();
    // The fixture starts with no neon, so 50 is what all rewards of a day bring together.
    EXPECT_EQ(neon, 50);
    for (const Duration change : {Duration::Days(0), Duration::Days(-3)}) {         // today, and with the clock set back
        // The lambda holds copies of the day and the change, because the game goes on asking the
        // clock after this statement.
        DateTime::Clock([today, change] { return today + change; });
        player().Tap("Below/Gift").Wait(1);
        Press("Dialog_Basic/Button1");
        EXPECT_EQ(state().totalBillingCurrency(), neon);
    }
    // A date ahead of the clock still refuses a reward today, but must not block the next 400
    // days: one day later an advert pays again.
    state().lastGetAdRewardDate(today + Duration::Days(400)); // the clock was ahead, and has been set right
    DateTime::Clock([today] { return today; });
    player().Tap("Below/Gift").Wait(1);
    Press("Dialog_Basic/Button1");
    DateTime::Clock([today] { return today + Duration::Days(1); });
    player().Tap("Below/Gift");
    player().Tap("Dialog_GetReward/Close").Wait(1);
    // A new day starts over with the first reward.
    EXPECT_EQ(state().totalBillingCurrency(), neon + rewards[0].rewardNumber());
    // The clock is static and would stay set for the tests that follow, so it is handed back at
    // the end.
    DateTime::Clock({});
}

TEST_F(ShopTest, AnAdvertThatNeverComesGivesTheTouchesBack) {
    world->engine.Get<Adverts>().Use(std::make_unique<AbsentAdverts>());
    state().adRewardGetCount(0);
    world->Open("Menu_Shop");
    player().Tap("Below/Gift").Wait(5);
    // While the game waits for an advert, no touch gets through.
    EXPECT_FALSE(GameWorld::isTouchable());
    player().Wait(14);
    ExpectSound("an advert that never came");
    EXPECT_EQ(state().adRewardGetCount(), 0);
}

TEST_F(ShopTest, WithoutAdvertsTheirPlaceIsGone) {
    world->Open("Menu_Shop");
    EXPECT_FALSE(player().Find("Below/Gift"));
}

// --- for points -----------------------------------------------------------------------------------------------------

TEST_F(ShopTest, AnExchangePaysOnceForWhatArrives) {
    save().presentState.Clear();
    save().itemState.exchangePoints(100);
    world->Open("Menu_Shop");
    player().Tap("List/Rows/3");
    world->Arrive("Menu_Shop_Exchange");
    const std::string row = "Menu_Shop_Exchange/List/Rows/3/Exchange";      // fuel tickets, 40 points each, five a month
    // Stopped at the first dialog and then, with two tickets chosen, at the second: neither may
    // take a point.
    player().Tap(row).Wait(1);
    Press("Dialog_ExchangeSpecify/Cancel");
    player().DoubleTap(row).Wait(1);
    player().Tap("Dialog_ExchangeSpecify/Stepper/Increase").Frames(2).Tap("Dialog_ExchangeSpecify/Exchange").Wait(1);
    Press("Dialog_ExchangeConfirm/Cancel");
    EXPECT_EQ(save().itemState.exchangePoints(), 100);

    player().Tap(row).Wait(1);
    player().Tap("Dialog_ExchangeSpecify/Stepper/Increase").Frames(2).Tap("Dialog_ExchangeSpecify/Exchange").Wait(1);
    player().Tap("Dialog_ExchangeConfirm/Exchange").Wait(1);
    player().DoubleTap("Dialog_ExchangeComplete/Close").Wait(1);
    EXPECT_EQ(save().presentState.Length(), 2);
    // The stepper starts at one, so a single increase makes two: 100 - 2 * 40 = 20, and 5 - 2 = 3
    // are left for the month.
    EXPECT_EQ(save().itemState.exchangePoints(), 20);
    EXPECT_EQ(world->TextOf("Rows/3/Counts/Limit"), "あと3回");
    EXPECT_NE(world->TextOf("Purse/Points").find("20"), std::string::npos);

    save().itemState.exchangePoints(9000);
    player().Tap(row).Wait(1);
    // Five increases would make six, but the stepper ends at the three still allowed. They cost
    // 120, and the box has 2 + 3 = 5 presents.
    for (int i = 0; i < 5; ++i) player().Tap("Dialog_ExchangeSpecify/Stepper/Increase").Frames(2);
    player().Tap("Dialog_ExchangeSpecify/Exchange").Wait(1).Tap("Dialog_ExchangeConfirm/Exchange").Wait(1);
    player().Tap("Dialog_ExchangeComplete/Close").Wait(1);
    EXPECT_EQ(save().presentState.Length(), 5) << "no more than five";
    EXPECT_EQ(save().itemState.exchangePoints(), 9000 - 3 * 40);

    player().Press(Key::Escape);
    world->Arrive("Menu_Shop");
    Kill();
    EXPECT_EQ(save().presentState.Length(), 5);
    EXPECT_EQ(save().itemState.exchangePoints(), 9000 - 3 * 40);
    EXPECT_EQ(save().exchangeItemState["EXR_00000004"]->exchangedCount(), 5);
}

TEST_F(ShopTest, WhatIsCalledDoneOutlivesAKill) {
    // Kills the game while the dialog that reports success is still open, so the purchase has to
    // be saved before that dialog appears. A failed ASSERT_TRUE leaves only this lambda, and the
    // test goes on after it.
    const auto killAtTheWord = [&](const std::string& word) {
        player().Wait(1);
        ASSERT_TRUE(player().Find(word)) << word;
        Kill();
        world->Open("Menu_Shop");
    };
    save().presentState.Clear();
    save().itemState.exchangePoints(100);
    state().MaxAgentBox(50);
    state().Stamina(0);
    Neon(200, 0);
    world->Open("Menu_Shop");
    player().Tap("List/Rows/0").Wait(1).Tap("Dialog_Basic/Button2");
    killAtTheWord("Dialog_Basic/Button1");
    EXPECT_EQ(state().Stamina(), state().maxStamina());
    // The 200 neon pays for exactly two purchases of 100, the refill here and the room below.
    EXPECT_EQ(state().totalBillingCurrency(), 100);

    player().Tap("List/Rows/1").Wait(1).Tap("Dialog_UseItem/Button2");
    killAtTheWord("Dialog_Basic/Button1");
    EXPECT_EQ(state().MaxAgentBox(), 55);
    EXPECT_EQ(state().totalBillingCurrency(), 0);

    world->Open("Menu_Shop_Exchange");
    player().Tap("Menu_Shop_Exchange/List/Rows/3/Exchange").Wait(1);        // a fuel ticket, 40 points
    player().Tap("Dialog_ExchangeSpecify/Exchange").Wait(1).Tap("Dialog_ExchangeConfirm/Exchange");
    killAtTheWord("Dialog_ExchangeComplete/Close");
    EXPECT_EQ(save().presentState.Length(), 1);
    // One ticket without touching the stepper: 100 - 40 = 60.
    EXPECT_EQ(save().itemState.exchangePoints(), 60);
}

TEST_F(ShopTest, WhatAPlayerHasOnlyOnceIsOfferedOnce) {
    const std::string car = "CAR_00000008";
    // Opening the shop first makes the exchange list anew. The result is false both when the
    // button is disabled and when no row made so far has the name.
    const auto isOffered = [&] {
        world->Open("Menu_Shop");
        world->Open("Menu_Shop_Exchange");
        for (int row = 0; row < MasterDataManager::exchangeReward().Length(); ++row) {
            const std::string path = "Menu_Shop_Exchange/List/Rows/" + std::to_string(row);
            if (!player().Find(path)) break;                  // further rows are not made yet
            if (world->TextOf(path + "/OfferName") == "朧") return isInteractable(path + "/Exchange");
        }
        return false;
    };
    // A count of 99 is far above a limit such as the five fuel tickets a month, so the other
    // offers are used up and the car's row is among those that are made.
    for (const auto& offer : MasterDataManager::exchangeReward())           // so that it comes first
        if (offer->reward().rewardId() != car)
            save().exchangeItemState.AddOrIgnore(std::make_shared<ExchangedItemState>(offer->id()))->exchangedCount(99);
    save().itemState.exchangePoints(9000);
    EXPECT_TRUE(isOffered());
    RewardUtility::AddRewardToPresetBox({RewardType::Car, car, 1}, RewardDescriptionType::ExchangeRaremetal);
    EXPECT_FALSE(isOffered()) << "one waits in the present box";
    // The box is emptied before the car is given directly, so the last check rests on owning it
    // and not on a present.
    save().presentState.Clear();
    RewardUtility::AddRewardDirect({RewardType::Car, car, 1});
    EXPECT_FALSE(isOffered());
}

/*
 * Drives test races into curves and checks the swipe game there: how a swipe is judged, how points
 * become a grade, and what a grade gives the car in speed and coolness. EnterCurve() brings a race
 * to its first sign, and Answer() has that sign judged at a time the test chooses; frames must run
 * before the next sign can be answered. The last test ranks plain counters without a race.
 */
#include "engine/values/Numbers.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/race/driver/FlickGameManager.h"
#include "tests/game/race/driver/TestRace.h"
#include <gtest/gtest.h>

using enum ActionPerformance;

/// Into the first curve, with a swipe asked for.
static void EnterCurve(const TestRace& race) {
    race.PassCountDown();
    race.pedal(true);
    race.Until([&] { return !race.spectator().notes.empty(); });
}

/// Answers the first sign so many game seconds after it was shown.
static void Answer(const TestRace& race, double after, bool isRight = true) {
    // The notes must hold a sign, as the first one is read. The delay isn't waited for: now plus
    // after is handed over as the moment of the swipe, so a late answer needs no frames.
    const auto asked = race.spectator().notes.front();
    const auto other = asked == RequiredActionType::SwipeUp ? RequiredActionType::SwipeDown : RequiredActionType::SwipeUp;
    race.driver().CheckInputAction(isRight ? asked : other, Time().now() + after);
}

TEST(CurveGameTest, EachSwipeIsJudgedByDirectionAndTime) {
    const TestRace race;
    const auto rules = MasterDataManager::flickGame();
    const float perfect = rules->perfectTime()[0], great = rules->greatTime()[0], good = rules->goodTime()[0];
    EnterCurve(race);
    LevelGameManager& driver = race.driver();
    // A miss is priced as a share of the stage's clear points, so this number follows the master
    // data, while 15, 10 and 5 are fixed.
    const int miss = Round(rules->missPercentage() * float(MasterDataManager::stages()["STG_B_00000001_01"]->clearPoint()[1]));
    int points = 0;
    struct Case {
        float after;                                          // in the middle of what a grade allows
        bool isRight;
        int worth;
    };
    for (const auto& [after, isRight, worth] : {Case{0, false, miss},
                                                {perfect / 2, true, 15},
                                                {(perfect + great) / 2, true, 10},
                                                {(great + good) / 2, true, 5},
                                                {good + 0.1f, true, miss},
                                                {0, false, miss}}) {
        Answer(race, after, isRight);
        // Points stop at zero: the first miss finds none to take, then the three hits climb to 15,
        // 25 and 30 before two more misses take from them.
        points = std::max(0, points + worth);
        EXPECT_EQ(driver.flickGame()->points(), points) << after;
        Answer(race, 0);                                      // nothing is asked for: a miss without a price
        EXPECT_EQ(driver.flickGame()->points(), points);
        race.Frames(8);
    }
    EXPECT_EQ(driver.PerfectCount(), 1);
    EXPECT_EQ(driver.GreatCount(), 1);
    EXPECT_EQ(driver.GoodCount(), 1);
    // Three of the six cases are misses, and the six answers to nothing count as well: 3 + 6 = 9.
    EXPECT_EQ(driver.MissCount(), 9);
}

TEST(CurveGameTest, WhoHasAllPointsOfAGradeHasTheGrade) {
    const TestRace race;
    FlickGameManager game(*MasterDataManager::flickGame(), Difficulty::Easy);
    const auto play = [&game](int clearPoint, int perfect) {  // and one that is only good
        game.StartFrickGame(clearPoint);
        // The last round, i == perfect, is judged 0.5 s late and brings 5 points, the others 15
        // each, so play(110, 7) makes 7 * 15 + 5 = 110.
        for (int i = 0; i <= perfect; ++i) {
            FrameTask swipe = game.StartQuickTimeEvent();
            // The task has to run one step before its action can be read from RequiredActions().
            swipe.Step();
            game.QteJudgement(game.RequiredActions().front(), Time().now() + (i < perfect ? 0 : 0.5));
            game.ReloadAction();
        }
        return std::pair(game.points(), game.GamePerformanceIndex());
    };
    EXPECT_EQ(play(110, 7), std::pair(110, FlickEvaluation::Amazing));
    // The grade goes by the share of the clear points: 80 of 100 is Cool, 65 of 90, about 0.72, is
    // Good, and 65 of 100 is Poor.
    EXPECT_EQ(play(100, 5), std::pair(80, FlickEvaluation::Cool));
    EXPECT_EQ(play(90, 4), std::pair(65, FlickEvaluation::Good));
    EXPECT_EQ(play(100, 4), std::pair(65, FlickEvaluation::Poor));
}

TEST(CurveGameTest, TheGradeGivesABoostToWhoWantsIt) {
    for (const bool keepsPedal : {true, false}) {
        const TestRace race;
        EnterCurve(race);
        const PlayerCarManager& car = race.player();
        EXPECT_LT(Time().scale(), 1);
        const double began = Time().realNow();
        // Each pass answers without delay, and eight frames let the next sign come. The notes run
        // empty when the curve's game is over.
        while (!race.spectator().notes.empty()) {
            Answer(race, 0);
            race.Frames(8);
        }
        // Measured by the real clock, since the game's clock runs slower in the curve.
        EXPECT_NEAR(Time().realNow() - began, 5, 0.3);
        EXPECT_EQ(race.spectator().curves, std::vector{FlickEvaluation::Amazing});
        EXPECT_EQ(Time().scale(), 1);
        race.Until([&] { return car.isRewardBoost(); });
        race.pedal(keepsPedal);
        race.Frames(1);
        EXPECT_EQ(car.isNonHeated, keepsPedal);
        race.Frames(80);                                      // after a second and a half
        EXPECT_EQ(car.isRewardBoost(), keepsPedal);
        EXPECT_FLOAT_EQ(car.accelManager()->gradualDownRate, 0) << "the car brakes as before the curve";
    }
}

TEST(CurveGameTest, TheNextBoostHasItsWholeTimeWithoutHeat) {
    const TestRace race;
    race.PassCountDown();
    race.pedal(true);
    const PlayerCarManager& car = race.player();
    const float seconds = MasterDataManager::stages()["STG_B_00000001_01"]->nonHeatedBoostTimeTriple() + car.nonHeatedBonus;
    const auto drive = [&](float part) { race.Frames(Round(seconds * part / 0.02f)); };
    race.driver().StartRewardOfGame(FlickEvaluation::Amazing);
    drive(0.7f);
    // The second boost starts at 0.7 of the first. At 1.4 the first would be over, but the second
    // has run only 0.7 of its time; at 2.0 it has run 1.3 and the heat is back.
    race.driver().StartRewardOfGame(FlickEvaluation::Amazing);
    drive(0.7f);
    EXPECT_TRUE(car.isNonHeated);
    drive(0.6f);
    EXPECT_FALSE(car.isNonHeated);
}

TEST(CurveGameTest, EachGradeIsWorthMoreThanTheOneBelow) {
    using enum FlickEvaluation;
    // Both hold the result of the grade before, so the grades must go from the worst to the best.
    // The speed has to rise each time, while the cool time may stay equal.
    float slower = 0, shorter = 0;
    for (const FlickEvaluation grade : {Poor, Good, Cool, Awesome, Amazing}) {
        SCOPED_TRACE(int(grade));
        const TestRace race;
        race.PassCountDown();
        race.pedal(true);
        race.Frames(50);
        race.driver().StartRewardOfGame(grade);
        race.Frames(25);
        EXPECT_GT(race.player().carSpeed(), slower);
        slower = race.player().carSpeed();
        const float began = race.time();
        while (race.player().isNonHeated) race.Frames(1);
        const float cool = race.time() - began;
        EXPECT_GE(cool, shorter);
        EXPECT_LT(cool, 3);
        shorter = cool;
    }
    EXPECT_GT(shorter, 1.5f) << "the engine stays cool for a while";
}

TEST(CurveGameTest, NobodyIsFasterThroughACurveWithoutThePedal) {
    const auto drive = [](bool keepsPedal) {
        const TestRace race;
        EnterCurve(race);
        const float speed = race.player().carSpeed();
        race.pedal(keepsPedal);
        race.Frames(50);
        EXPECT_LT(race.player().carSpeed(), speed * 0.85f);
        return race.player().lengthPassed;
    };
    EXPECT_LE(drive(false), drive(true));
}

TEST(CurveGameTest, NoCurveHurriesASlowCar) {
    const TestRace race;
    race.PassCountDown();
    race.player().lengthPassed = 100;                         // it has hardly begun to roll
    race.Until([&] { return race.player().intoCurve; });
    EXPECT_LE(Time().scale(), 1);
}

TEST(CurveGameTest, AnOverheatedCarRollsThroughTheCurve) {
    const TestRace race;
    race.PassCountDown();
    race.pedal(true);
    PlayerCarManager& car = race.player();
    race.Until([&] { return car.lengthPassed > 105; });
    // Set shortly before the curve with the pedal held, so the last hundredth up to 100 is gained
    // on the way into it.
    car.temperature = 99.99f;
    race.Until([&] { return car.lengthPassed > 200; });
    EXPECT_TRUE(race.spectator().curves.empty());
    EXPECT_TRUE(race.spectator().notes.empty());
    EXPECT_FALSE(car.isRewardBoost());
}

TEST(CurveGameTest, AGoalWithinACurveEndsTheGameWithoutAGrade) {
    const TestRace race({.course = MakeCourse({{120}, {64, 90}})});
    EnterCurve(race);
    // The car is put beyond the goal while the swipe game is still running; this route of 120 + 64
    // units has nothing after its curve.
    race.player().lengthPassed = race.driver().racelength + 1;
    race.Until([&] { return race.isOver(); });
    race.Frames(300);
    EXPECT_TRUE(race.spectator().curves.empty());
    EXPECT_EQ(race.player().carSpeed(), 0);
    EXPECT_EQ(Time().scale(), 1);
}

TEST(JudgementTest, RanksOfARace) {
    struct Case {
        int perfect, great, good, miss;
        FlickRank rank;
    };
    // All rows but the last add up to ten swipes, so they compare directly: six perfect and four
    // great make S, five and five only A, and a single miss beside nine perfect costs the S too.
    for (const auto& [perfect, great, good, miss, rank] : {Case{10, 0, 0, 0, FlickRank::S},
                                                           {6, 4, 0, 0, FlickRank::S},
                                                           {5, 5, 0, 0, FlickRank::A},
                                                           {9, 0, 0, 1, FlickRank::A},
                                                           {0, 5, 4, 1, FlickRank::A},
                                                           {1, 0, 7, 2, FlickRank::B},
                                                           {0, 0, 8, 2, FlickRank::C},
                                                           {0, 0, 7, 3, FlickRank::C},
                                                           {3, 0, 3, 4, FlickRank::D},
                                                           {5, 0, 0, 5, FlickRank::E},
                                                           {0, 0, 0, 0, FlickRank::E}}) {
        JudgementCounters counters;
        counters.SetPerfect(perfect);
        counters.SetGreat(great);
        counters.SetGood(good);
        counters.SetMiss(miss);
        EXPECT_EQ(counters.resultFlickRank(), rank) << perfect << " " << great << " " << good << " " << miss;
        // Clearing must bring back the state of the last row, with no swipes at all.
        counters.InitializeJudgement();
        EXPECT_EQ(counters.resultFlickRank(), FlickRank::E);
    }
}

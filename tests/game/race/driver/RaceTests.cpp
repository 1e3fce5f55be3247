/*
 * Runs whole races and checks their outcome: time and place at different frame lengths, winning
 * and losing, pauses, giving up, the strength of the car and the time scale. Several tests wrap a
 * race in a drive lambda that builds a new TestRace for each call, so the runs start alike and can
 * be compared. The spectator records curves and results and holds the pause menu's answer, where
 * false goes on with the race and true gives it up.
 */
#include "engine/core/Log.h"
#include "engine/values/Numbers.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "tests/game/race/driver/TestRace.h"
#include <gtest/gtest.h>

TEST(RaceTest, TheSameTouchesGiveTheSameRaceAtAnyFrameRate) {
    const auto drive = [](double frame, int hitchAt = -1) {
        const TestRace race;
        race.pedal(true);
        race.Until([&] { return race.player().accelManager()->engineRPM() > 6500; });
        race.pedal(false);
        race.PassCountDown();
        for (int i = 0; !race.isOver(); ++i) {
            const PlayerCarManager& car = race.player();
            // The touches depend on the car's state, which is read once a frame. With other frame
            // lengths a touch can therefore come a little earlier or later, and those times are
            // compared within 0.1 s.
            race.pedal(car.temperature < 80 || car.intoCurve);
            // A single frame of a whole second is the hitch; the default of -1 matches no frame.
            race.Frames(1, i == hitchAt ? 1 : frame);
        }
        EXPECT_EQ(race.spectator().curves.size(), 3);         // nobody jumps a mark
        EXPECT_FLOAT_EQ(race.player().raceProgress, race.player().lengthPassed / 696);
        return race.time();
    };
    const float usual = drive(1 / 30.0);
    // At the same frame length a race must repeat exactly; the test that loses by one hundredth of
    // a second relies on this.
    EXPECT_EQ(drive(1 / 30.0), usual);
    for (const double frame : {1 / 20.0, 1 / 60.0, 1 / 144.0}) EXPECT_NEAR(drive(frame), usual, 0.1) << 1 / frame << " frames a second";
    for (const int frame : {30, 240, 600, 1000}) EXPECT_NEAR(drive(1 / 30.0, frame), usual, 0.1) << "a hitch in frame " << frame;
}

TEST(RaceTest, TheClockStopsAsTheCarCrossesTheLine) {
    for (const double frame : {1 / 20.0, 1 / 144.0}) {
        const TestRace race;
        race.pedal(true);
        float place = 0, time = 0;
        while (race.player().lengthPassed < race.driver().racelength) {
            place = race.player().lengthPassed;
            time = race.time();
            race.Frames(1, frame);
        }
        // The crossing lies between two frames, in proportion to the way covered: from 695 at
        // 30.00 s to 697 at 30.05 s, a line at 696 is crossed at 30.025 s.
        const float crossed = Lerp(time, race.time(), InverseLerp(place, race.player().lengthPassed, race.driver().racelength));
        race.Until([&] { return race.isOver(); });
        EXPECT_NEAR(race.time(), crossed, 0.01) << 1 / frame << " frames a second";
    }
}

TEST(RaceTest, WhoIsAtTheGoalBeforeTheRivalsTimeWins) {
    for (const bool isWon : {true, false}) {
        // The player's own time has to lie between 30 and 60 s, so that the rival's time alone
        // decides who wins.
        const TestRace race({.rivalTime = isWon ? 60.f : 30.f});
        race.pedal(true);
        race.Until([&] { return race.isOver(); });
        EXPECT_EQ(race.spectator().isWon, isWon);
        EXPECT_EQ(race.spectator().results, 1);
        race.Until([&] { return race.rival().isCarReachedFinish(); });
        race.Frames(3);
        EXPECT_EQ(race.rival().carSpeed(), 0);
        EXPECT_GE(race.rival().raceProgress, 1);
        const float time = race.time(), place = race.player().lengthPassed;
        race.Frames(50);                                      // with the thumb still on the pedal
        EXPECT_EQ(race.time(), time);
        EXPECT_EQ(race.player().lengthPassed, place);
        EXPECT_EQ(race.player().carSpeed(), 0);
        if (!isWon) EXPECT_LT(race.driver().VehicularGap(), -10) << "who lost sees the rival ahead";
    }
}

TEST(RaceTest, WhoNeedsAsLongAsTheRivalByTheClockWins) {
    const auto drive = [](float rivalTime) {
        const TestRace race({.rivalTime = rivalTime});
        race.pedal(true);
        race.Until([&] { return race.isOver(); });
        return std::pair(race.time(), race.spectator().isWon);
    };
    // Times count in whole hundredths: after 41.237 s a rival with 41.23 is level and the player
    // wins, while one with 41.22 has won.
    const float shown = std::floor(drive(60).first * 100) / 100;
    EXPECT_TRUE(drive(shown).second);
    EXPECT_FALSE(drive(shown - 0.01f).second);
}

TEST(RaceTest, APauseTakesNoTime) {
    const auto drive = [](bool pauses) {
        const TestRace race;
        race.pedal(true);
        int frame = 0;
        for (; !race.isOver(); ++frame) {
            if (pauses && frame % 97 == 0) {
                race.driver().OnPauseEvent();
                race.driver().OnPauseEvent();                 // a second one changes nothing
                const float time = race.time(), place = race.player().lengthPassed;
                // These frames are left out of the count in frame, so both runs should need about
                // the same number.
                race.Frames(20);
                EXPECT_EQ(race.time(), time);
                EXPECT_EQ(race.player().lengthPassed, place);
                race.spectator().pauseMenu(false);
            }
            race.Frames(1);
        }
        return std::pair(race.time(), frame);
    };
    const auto [time, frames] = drive(false);
    const auto [pausedTime, pausedFrames] = drive(true);      // the first pause falls into the countdown, others into bends
    EXPECT_NEAR(pausedTime, time, 0.05);
    EXPECT_NEAR(pausedFrames, frames, 5);
}

/// In the frame in which the menu opens, a bend's game may end or the car may arrive.
TEST(RaceTest, NothingHappensBehindThePauseMenu) {
    std::vector<int> moments;
    const auto drive = [&moments](int pausedFrame) {
        const TestRace race;
        race.pedal(true);
        for (int frame = 0; !race.isOver(); ++frame) {
            // Taken before the frame runs, so that a curve ending within it can be told by the
            // larger count.
            const size_t bends = race.spectator().curves.size();
            if (frame == pausedFrame) race.engine->Pause(true);
            race.Frames(1);
            // Filled only by the first run, which has no pause. The later runs are started from a
            // loop over this list, so it must not grow under them.
            if (pausedFrame < 0 && (race.isOver() || race.spectator().curves.size() > bends)) moments.push_back(frame);
            if (frame != pausedFrame) continue;
            race.engine->Pause(false);
            // The engine goes on here, but the menu keeps time at zero until it is answered.
            race.Frames(20);
            EXPECT_EQ(Time().scale(), 0) << frame;
            EXPECT_FALSE(race.isOver()) << frame;
            race.spectator().pauseMenu(false);
        }
        return race.time();
    };
    const float usual = drive(-1);
    EXPECT_GT(moments.size(), 1u);
    for (const int frame : moments) EXPECT_NEAR(drive(frame), usual, 0.05) << frame;
}

TEST(RaceTest, WhoIsGoneBeforeTheMenuHasClosedFindsItOpen) {
    const TestRace race;
    const auto leave = [&race] {
        race.engine->Pause(true);
        race.Frames(1);
        // The answer is taken out before it is called, because the call may put a new one in its
        // place, and the checks after leave() look for just that.
        std::exchange(race.spectator().pauseMenu, nullptr)(false);
    };
    leave();
    EXPECT_FALSE(race.spectator().pauseMenu) << "a menu that can't be shown answers at once";
    EXPECT_EQ(Time().scale(), 1);
    race.driver().OnPauseEvent();
    leave();
    EXPECT_TRUE(race.spectator().pauseMenu);
    EXPECT_EQ(Time().scale(), 0);
}

TEST(RaceTest, AFinishedRaceCannotBeGivenUp) {
    const TestRace race;
    race.pedal(true);
    race.Until([&] { return race.isOver(); });
    race.driver().OnPauseEvent();
    EXPECT_FALSE(race.spectator().pauseMenu);
    EXPECT_EQ(Time().scale(), 1);
}

TEST(RaceTest, WhoGivesUpHasLost) {
    const TestRace race;
    race.PassCountDown();
    race.driver().OnPauseEvent();
    race.spectator().pauseMenu(true);
    EXPECT_TRUE(race.spectator().isRetired);
    EXPECT_FALSE(race.spectator().isWon);
    EXPECT_EQ(race.spectator().results, 1);
}

TEST(RaceTest, ARouteThatIsTooShortEndsTheRaceAtItsEnd) {
    const TestRace race({.course = MakeCourse({{120}, {64, 90}, {80}})});
    // The pieces give 120 + 64 + 80 = 264, so the goal is drawn in to where the route ends.
    EXPECT_FLOAT_EQ(race.driver().racelength, 264);
    race.pedal(true);
    race.Until([&] { return race.isOver(); });
    EXPECT_EQ(race.spectator().results, 1);
}

/// When a race is left, its course goes some frames before the cars.
TEST(RaceTest, CarsOutliveTheirCourse) {
    const TestRace race;
    race.pedal(true);
    race.Until([&] { return race.player().intoCurve; });
    int errors = 0;
    // Counts log entries of whatever kind, so even a warning fails the test.
    race.engine->onLog.Add(&race.spectator(), [&errors](const LogEntry&) { ++errors; });
    Destroy(FindObject("Route"));
    race.Frames(100);
    EXPECT_EQ(errors, 0);
}

TEST(RaceTest, AHelperHelpsAsMuchAsItsLevelPromises) {
    const TestRace race;
    const auto topSpeedWith = [&](int level) {
        MainManagements::GetCurrentDatas()->helperAgent->level(level);
        // A new level reaches the car when its abilities are worked out again.
        race.player().SetCarAbility();
        return race.player().MaxCarSpeed();
    };
    const float beginner = topSpeedWith(1);
    EXPECT_GT(topSpeedWith(40), beginner + 0.5f);
}

TEST(RaceTest, AgentsAreStrongerWhereTheirColourSuits) {
    const TestRace race;
    race.driver().currentDeck = {std::make_shared<AgentState>("AGE_00000001")};          // red
    StageMaster& course = *MasterDataManager::stages()["STG_B_00000001_01"];
    const auto topSpeedOn = [&](std::vector<AttributeType> colours) {
        // The stage's row is shared master data, so its own colours go back as soon as the
        // abilities are worked out.
        const auto own = std::exchange(*course.attributes, std::move(colours));
        race.player().SetCarAbility();
        *course.attributes = own;
        return race.player().MaxCarSpeed();
    };
    // White serves as the measure: the red agent gains on a green course and loses on a blue one.
    const float usual = topSpeedOn({AttributeType::White});
    EXPECT_GT(topSpeedOn({AttributeType::Green}), usual);
    EXPECT_LT(topSpeedOn({AttributeType::Blue}), usual);
}

TEST(RaceTest, DivisionsAndEnergy) {
    const TestRace race;
    using Division = LevelGameManager::RaceDivision;
    LevelGameManager& driver = race.driver();
    EXPECT_EQ(driver.GetCurrentDivision(), Division::Start);
    race.PassCountDown();
    // The course is split into thirds. Of 696 units, a share of 0.333 gives 231.8 and 0.334 gives
    // 232.5, just either side of 232.
    for (const auto& [share, division] : {std::pair{0.333f, Division::FirstStage},
                                          {0.334f, Division::MiddleStage},
                                          {0.666f, Division::MiddleStage},
                                          {0.667f, Division::LaterStage}}) {
        race.player().lengthPassed = driver.racelength * share;
        EXPECT_EQ(driver.GetCurrentDivision(), division) << share;
    }
    driver.ReplenishEnergy(-8);
    EXPECT_NEAR(driver.energy(), 0.5f, 0.01f);
    // This time brings back 0.375, about 0.19 a second; the 99 added afterwards is cut off at a
    // full 1.
    race.Frames(100);                                         // two seconds
    EXPECT_NEAR(driver.energy(), 0.875f, 0.01f);
    driver.ReplenishEnergy(99);
    EXPECT_EQ(driver.energy(), 1);
}

TEST(RaceTest, SlowMotionKeepsItsStepsAndNeverStandsStill) {
    const TestRace race;
    // Infinity, NaN, zero and negative values become 1, and 1000 is cut to 100. The fixed step
    // follows the scale, 0.008 at 0.4, so that a step still lasts 0.02 s of real time.
    for (const auto& [wanted, scale] : {std::pair{0.4f, 0.4f}, {INFINITY, 1.f}, {NAN, 1.f}, {0.f, 1.f}, {-1.f, 1.f}, {1000.f, 100.f}}) {
        LevelGameManager::SetTimeScale(wanted);
        EXPECT_FLOAT_EQ(Time().scale(), scale) << wanted;
        EXPECT_FLOAT_EQ(Time().fixedStep(), 0.02f * scale) << wanted;
    }
    // The loop leaves the scale at 100, so the driver has to reset both scale and step as it goes.
    Destroy(&race.driver());
    EXPECT_EQ(Time().scale(), 1);
    EXPECT_FLOAT_EQ(Time().fixedStep(), 0.02f);
}

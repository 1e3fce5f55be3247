/*
 * Drives the player's and the rival's car frame by frame and checks speed, heat, bonuses and
 * arrival. TestRace supplies the race: PassCountDown() brings it to the start, Frames() moves it
 * on and Until() runs it until a condition holds. A frame lasts 0.02 s unless a test gives another
 * length, so 50 frames are one second. Speeds are in units a second, and 30 of them are 240 km/h,
 * a factor of 8.
 */
#include "tests/game/race/driver/TestRace.h"
#include <gtest/gtest.h>

/// Has just begun, with a car that can do 240 km/h.
struct FastRace : TestRace {
    FastRace() : TestRace({.strength = {3000, 3000, 3000, 3000}}) { PassCountDown(); }
};

/// Revolutions are read between the low end of the sweet spot (6000) and its high end (8000).
TEST(StartTest, RevolutionsAtGoDecideWhatTheStartIsWorth) {
    // The low end itself earns nothing, the high end still earns the most. The step to 0.7 lies at
    // seven eighths of the zone: 6000 + 0.875 * 2000 = 7750. One revolution beyond 8000 costs a
    // tenth, a rate of 0.9.
    for (const auto& [revolutions, bonus] :
         {std::pair{1500.f, 0.f}, {6000.f, 0.f}, {7749.f, 0.5f}, {7750.f, 0.7f}, {8000.f, 0.7f}, {8001.f, -0.1f}}) {
        const TestRace race;
        AcceleratorManager& pedal = *race.player().accelManager();
        pedal.sweetSpotLow = 6000;
        pedal.sweetSpotHigh = 8000;
        pedal.SetEnable(false);                               // the revolutions stay
        pedal.engineRPM(revolutions);
        race.PassCountDown();
        EXPECT_FLOAT_EQ(pedal.acceleBonusRate, 1 + bonus) << revolutions;
        // 52 frames are 1.04 s; by then both a bonus and a penalty have run out and the rate is 1
        // again.
        race.Frames(52);
        EXPECT_FLOAT_EQ(pedal.acceleBonusRate, 1) << revolutions;
    }
}

TEST(StartTest, ThePedalRevsTheEngineBetweenItsEnds) {
    const TestRace race;
    const AcceleratorManager& pedal = *race.player().accelManager();
    race.Frames(10);
    EXPECT_EQ(pedal.engineRPM(), 1500);
    race.pedal(true);
    // Three seconds take the engine from 1500 to about 10000, while the car stands still because
    // the countdown has not passed.
    race.Frames(150);
    EXPECT_NEAR(pedal.engineRPM(), 10000, 100);
    EXPECT_EQ(race.player().carSpeed(), 0);
    race.pedal(false);
    race.PassCountDown();
    race.Frames(1);
    EXPECT_GT(race.player().carSpeed(), 0) << "without a touch the car creeps";
}

TEST(PlayerCarTest, AbilitiesFollowFromTheFourValues) {
    const TestRace race({.strength = {3000, 3000, 3000, 3000}});
    const PlayerCarManager& car = race.player();
    EXPECT_FLOAT_EQ(car.MaxCarSpeed(), 30);                   // 240 km/h
    EXPECT_FLOAT_EQ(car.speedDecay, 1.275f);
    EXPECT_NEAR(car.cooling, 5.5556f, 1e-3f);
    EXPECT_FLOAT_EQ(car.heatUp, 5);
    EXPECT_FLOAT_EQ(car.BasicBoostValue(), 2);
    EXPECT_FLOAT_EQ(car.nonHeatedBonus, 0.3f);
    // Times 8 for km/h, as with the top speed.
    EXPECT_FLOAT_EQ(PlayerCarManager::GetAccelData(3000) * 8, 26);
}

TEST(PlayerCarTest, TheFasterTheCarTheLessItGains) {
    const TestRace race({.course = MakeCourse({{800}}), .strength = {3000, 3000, 3000, 3000}});
    race.PassCountDown();
    race.pedal(true);
    // Waits until the car is faster than the given speed, then measures what it gains in 25
    // frames, half a second.
    const auto gainFrom = [&](float speed) {
        race.Until([&] { return race.player().carSpeed() > speed; });
        const float before = race.player().carSpeed();
        race.Frames(25);
        return race.player().carSpeed() - before;
    };
    // Must be measured first and kept in a variable: the car only gets faster here, so after a
    // call with 26 the wait for 8 would be over at once.
    const float slow = gainFrom(8);
    EXPECT_LT(gainFrom(26), slow * 0.75f);
}

TEST(PlayerCarTest, AnOverheatedEngineLosesItsPowerForTwoSeconds) {
    const FastRace race;
    PlayerCarManager& car = race.player();
    race.pedal(true);
    // Well above the 6 units a second, or 48 km/h, that an overheated car is left with, so the
    // drop is a real one.
    race.Until([&] { return car.carSpeed() > 20; });
    car.StartRewardBoost(1);
    // Close enough to the limit that the heat of the pedal soon carries it over.
    car.temperature = 99.99f;
    race.Until([&] { return car.isOverheat; });
    race.Frames(1);
    EXPECT_NEAR(car.GetCarSpeedKMH(), 48, 0.01) << "a fifth of the top speed";
    EXPECT_FALSE(car.isRewardBoost());
    // Together with the frame above this makes 96 frames, 1.92 s, still within the two seconds.
    // Ten more make 2.12 s, and the engine has its power back.
    race.Frames(95);
    EXPECT_NEAR(car.GetCarSpeedKMH(), 48, 0.01);
    race.Frames(10);
    EXPECT_FALSE(car.isOverheat);
    EXPECT_GT(car.GetCarSpeedKMH(), 48);
    EXPECT_LT(car.temperature, 1);
}

TEST(PlayerCarTest, HeatRisesWithThePedalAndFallsWithoutIt) {
    const FastRace race;
    PlayerCarManager& car = race.player();
    // Gives the change of temperature in one second. It starts from 50 with both flags cleared, so
    // the calls don't depend on each other; prepare comes after that, or its flag would be wiped.
    const auto change = [&](bool pedal, auto prepare) {
        car.temperature = 50;
        car.intoCurve = car.isNonHeated = false;
        prepare();
        race.pedal(pedal);
        const float before = car.temperature;
        race.Frames(50);
        return car.temperature - before;
    };
    const auto nothing = [] {};
    EXPECT_NEAR(change(true, nothing), 5, 0.01);
    EXPECT_NEAR(change(false, nothing), -5.5556, 0.01);
    EXPECT_EQ(change(true, [&] { car.isNonHeated = true; }), 0);
    // In a curve the temperature stands still, with the pedal and without it.
    EXPECT_EQ(change(true, [&] { car.intoCurve = true; }), 0);
    EXPECT_EQ(change(false, [&] { car.intoCurve = true; }), 0);
    car.intoCurve = false;
    car.temperature = 80;
    // Takes a share of the present temperature: 80 - 0.3 * 80 = 56. A share of 1.5 would lead to
    // -28, and the temperature stops at 0.
    car.CoolDown(0.3f);
    EXPECT_FLOAT_EQ(car.temperature, 56);
    car.CoolDown(1.5f);
    EXPECT_EQ(car.temperature, 0);
}

TEST(PlayerCarTest, HoweverManyAgentsHelpThePedalNeverCoolsAndCoastingNeverSpeedsUp) {
    const FastRace race;
    PlayerCarManager& car = race.player();
    race.pedal(true);
    race.Frames(100);
    // The shares add up to more than the whole: 3 * 0.6 = 1.8 and 3 * 0.4 = 1.2. Without a limit
    // the pedal would cool the engine and a released pedal would speed the car up; both effects
    // stop at zero instead.
    for (int agent = 0; agent < 3; ++agent) {
        car.SuppressHeating(0.6f);
        car.GradualSpeedDownOnReleaseAccelBonus(0.4f);
    }
    const float temperature = car.temperature;
    race.Frames(50);
    EXPECT_FLOAT_EQ(car.temperature, temperature);
    race.pedal(false);
    const float speed = car.carSpeed();
    race.Frames(50);
    EXPECT_FLOAT_EQ(car.carSpeed(), speed);
}

TEST(PlayerCarTest, WhereASkillEndsTheCarComesBackToItsLimitInAMomentNotAtOnce) {
    const FastRace race;
    PlayerCarManager& car = race.player();
    race.pedal(true);
    // Raises the limit from 30 to 33 until the same amount is taken back by hand below.
    car.MaxSpeedUpBonus(0.1f);
    race.Until([&] { return car.carSpeed() >= 33; });
    car.MaxSpeedUpBonus(-0.1f);
    // After 0.04 s the car is still above 32, after 0.64 s it is exactly at its limit.
    race.Frames(2);
    EXPECT_GT(car.carSpeed(), 32);
    race.Frames(30);
    EXPECT_FLOAT_EQ(car.carSpeed(), 30);
    car.StartRewardBoost(5);                                  // stronger than what brings the car back
    race.Frames(50);
    EXPECT_NEAR(car.carSpeed(), 30, 0.3);
}

TEST(PlayerCarTest, BonusesTakeBackWhatTheyGave) {
    const FastRace race;
    PlayerCarManager& car = race.player();
    car.Start(car.MaxSpeedUp(0.1f, 1));
    EXPECT_FLOAT_EQ(car.MaxCarSpeed(), 33);
    race.Frames(25);
    // The second bonus is a tenth of the raised limit, 3.3, and not of 30. When the first one ends
    // it takes back its own 3, which leaves 33.3; the second then takes back 3.3.
    car.Start(car.MaxSpeedUp(0.1f, 1));
    EXPECT_FLOAT_EQ(car.MaxCarSpeed(), 36.3f);
    race.Frames(30);
    EXPECT_FLOAT_EQ(car.MaxCarSpeed(), 33.3f);
    race.Frames(30);
    EXPECT_NEAR(car.MaxCarSpeed(), 30, 1e-4);

    AcceleratorManager& pedal = *car.accelManager();
    // Pairs of percent and seconds. The two of 20 make 0.4 together; the one without percent and
    // the one without duration add nothing. After 55 frames, 1.1 s, the first has ended, and after
    // 105 the second.
    car.startDashSkills = {{20, 1}, {20, 2}, {0, 5}, {5, 0}};
    car.StartDash();
    EXPECT_FLOAT_EQ(pedal.skillAccelUpRate, 0.4f);
    race.Frames(55);
    EXPECT_FLOAT_EQ(pedal.skillAccelUpRate, 0.2f);
    race.Frames(50);
    EXPECT_NEAR(pedal.skillAccelUpRate, 0, 1e-6);
}

TEST(RivalCarTest, ItArrivesOnTimeAndDrivesLikeACarWhateverItsPaceAndWhatSlowsIt) {
    constexpr float due = 40, length = 696, strength = 12.5f / 5.2f;      // units a second gained each second: 100 km/h in 5.2
    struct Case {
        const char* pattern;
        // 1000 s lies far beyond the 40 s of the race, so by default nothing slows the car.
        float slowedAt = 1000, skill = 0;                     // seconds; units a second, or 0: by a bend
    };
    // Patterns are changes in percent along the way. The late cases leave little time to catch up:
    // a skill at 38 s lasts three seconds, longer than the race, and a bend at 37 s ends one
    // second before the car is due.
    for (const auto& [pattern, slowedAt, skill] : std::vector<Case>{{""},
                                                                    {"0"},
                                                                    {"10, 0, -10"},
                                                                    {"-5,5,0\n"},
                                                                    {"30,-30,20,-20,0,0"},
                                                                    {"0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,90,-50"},
                                                                    {"-100,0,0"},
                                                                    {"", 10, 5},
                                                                    {"", 38, 5},
                                                                    {"", 20, 1000},
                                                                    {"", 15},
                                                                    {"", 37}}) {
        for (const float frame : {1 / 60.f, 1 / 20.f}) {
            SCOPED_TRACE(std::string(pattern) + " " + std::to_string(slowedAt));
            const TestRace race({.rivalTime = due});
            RivalCarManager& rival = race.rival();
            // The pattern comes first, since GetBaseCarSpeed() works it into its result.
            rival.SetPacingData(pattern);
            rival.ChangeBaseCarSpeed(rival.GetBaseCarSpeed(length, due));
            rival.SetCheckpointTime(length, due);
            race.PassCountDown();
            float fastest = 0;
            while (race.time() < due) {
                const float time = race.time(), place = rival.lengthPassed, speed = rival.carSpeed();
                race.Frames(1, frame);
                // The way of a frame must be the speed shown before it times its length, so the
                // rival cannot catch up by being moved.
                EXPECT_NEAR(rival.lengthPassed, place + speed * frame, 1e-3) << "it jumps at " << time;
                // The last frame may end after the due time. The car has to be at 696 exactly when
                // it is due and goes on from there at its speed.
                if (race.time() >= due) EXPECT_NEAR(rival.lengthPassed, length + speed * (race.time() - due), 0.02);
                else EXPECT_NEAR(rival.carSpeed(), speed, strength * frame * 1.01f) << "no car is so strong, at " << time;
                fastest = std::max(fastest, rival.carSpeed());
                // True in the single frame that passes the moment, so each event below happens
                // once.
                const auto comes = [&](float moment) { return time < moment && race.time() >= moment; };
                if (comes(slowedAt) && skill > 0) rival.Start(rival.SpeedDownBackFire(skill, 3));
                if (comes(slowedAt) && skill == 0) rival.SetIntoCurveSetting();
                if (comes(slowedAt + 2)) rival.SetThroughCurveSetting();
            }
            // The pattern "-100,0,0" gives a base speed of 0, which leaves no top speed to compare
            // with.
            if (rival.BaseCarSpeed() > 0) EXPECT_LT(fastest, rival.MaxCarSpeed() * 1.4f) << "its engine has no gear for that";
        }
    }
}

/// Else its wheels would stand still.
TEST(RivalCarTest, ItShowsTheSpeedAtWhichItRollsOutBehindTheGoal) {
    const TestRace race({.rivalTime = 40});
    race.PassCountDown();
    race.Until([&] { return race.time() > 39.9f; });
    // Starts at 1 only to enter the loop, which then runs until a frame no longer moves the car.
    for (float moved = 1; moved > 0;) {
        const float place = race.rival().lengthPassed, speed = race.rival().carSpeed();
        race.Frames(1);
        moved = race.rival().lengthPassed - place;
        EXPECT_NEAR(moved, speed * 0.02f, 0.01f);
    }
    EXPECT_EQ(race.rival().carSpeed(), 0);
}

TEST(RivalCarTest, BaseSpeedAndPattern) {
    const TestRace race;
    RivalCarManager& rival = race.rival();
    rival.SetPacingData("5, fast, 7");
    // An entry that is no number counts as 0 and keeps its place, so the entries after it don't
    // move up.
    EXPECT_EQ(rival.PacingData(), (std::vector<float>{5, 0, 7}));
    rival.SetPacingData("10,0,-10");
    // Each entry covers an equal part of the way, here 300 units: 300 / 1.1v + 300 / v + 300 /
    // 0.9v = 60 s gives v = 15.10, slightly more than 900 / 60.
    EXPECT_NEAR(rival.GetBaseCarSpeed(900, 60), 15.10, 0.01);
    rival.SetPacingData("");
    EXPECT_FLOAT_EQ(rival.GetBaseCarSpeed(1000, 50), 20);
    rival.SetPacingData("-100,0,0");
    // A part driven at -100 percent would never end, so no base speed fits and the result is 0.
    EXPECT_EQ(rival.GetBaseCarSpeed(1000, 50), 0);
}

TEST(RivalCarTest, ABackFireNeverTurnsItRound) {
    const TestRace race({.rivalTime = 90});
    race.PassCountDown();
    RivalCarManager& rival = race.rival();
    race.Until([&] { return rival.lengthPassed > 100; });
    rival.Start(rival.SpeedDownBackFire(1000, 10));
    race.Until([&] { return rival.carSpeed() <= 0; });
    const float place = rival.lengthPassed;
    race.Frames(20);
    // The skill takes far more than the car has, yet the car stands rather than rolling back, and
    // it drives on later.
    EXPECT_EQ(rival.lengthPassed, place);
    race.Until([&] { return rival.lengthPassed > place; });
}

TEST(RivalCarTest, ItMakesRoomForACarThatSlides) {
    const TestRace race;
    race.PassCountDown();
    race.pedal(true);
    // How far the rival's body is from the middle of its own object.
    const auto side = [&] { return glm::length(race.rival().object().Child("Container")->position()); };
    // Holds the rival at a fixed gap ahead of the player for one second by setting its place
    // before each frame, then tells where it has moved to the side.
    const auto drive = [&](float gap) {
        for (int i = 0; i < 50; ++i) {
            race.rival().lengthPassed = race.player().lengthPassed + gap;
            race.Frames(1);
        }
        return side();
    };
    const float lane = drive(0);
    race.Until([&] { return race.player().intoCurve; });
    // Ten units ahead it keeps its lane even while the player is in the curve; one unit ahead it
    // moves out by more than 40 percent.
    EXPECT_EQ(drive(10), lane);
    EXPECT_GT(drive(1), lane * 1.4f);
    race.Until([&] { return race.driver().isOnStraight; });
    race.Frames(60);
    EXPECT_FLOAT_EQ(side(), lane);
}

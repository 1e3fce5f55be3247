/*
 * Checks the tools that replay, record and report a race. The player reads events from JSON and
 * applies them to the rival as it reaches their progress, the recorder writes lines while the race
 * runs, and the driver's race data packs log records for sending. The races are driven frame by
 * frame, and the texts are checked by their content.
 */
#include "engine/data/JsonNode.h"
#include "game/race/tools/ReplayRecords.h"
#include "game/race/tools/SendRaceData.h"
#include "tests/game/race/driver/TestRace.h"
#include <gtest/gtest.h>

TEST(ReplayTest, TheRivalRepeatsWhatWasNotedWhereItHappened) {
    const TestRace race;
    const auto player = NewObject("Replay")->Add<CarReplayPlayer>();
    player->Init(R"([{"raceProgress":0,"replayEventType":5,"parameters":[0.5,100]},
                     {"raceProgress":20,"replayEventType":1,"parameters":null},
                     {"raceProgress":20,"replayEventType":4,"parameters":[]},
                     {"raceProgress":20,"replayEventType":77,"parameters":[1,2,3]},
                     {"raceProgress":50,"replayEventType":5,"parameters":[1,100]}])");
    EXPECT_EQ(player->actionSequence().size(), 3) << "what lacks its numbers or is of no known kind is left out";
    const float top = race.rival().MaxCarSpeed();
    player->StartPlayReplay();
    EXPECT_FLOAT_EQ(race.rival().MaxCarSpeed(), top * 1.5f);
    // Stops just short of the event at 50; the 20 frames after it, 0.4 s, carry the rival across.
    race.Until([&] { return race.rival().lengthPassed > 49; });
    EXPECT_FLOAT_EQ(race.rival().MaxCarSpeed(), top * 1.5f);
    race.Frames(20);
    // The raises multiply: 1.5 times 2 is 3, where adding them would give 2.5.
    EXPECT_FLOAT_EQ(race.rival().MaxCarSpeed(), top * 3);
}

TEST(ReplayTest, ALineEveryHundredStepsOfARunningRace) {
    const TestRace race;
    const auto recorder = NewObject("Recorder")->Add<CarBehaviourRecorder>();
    race.PassCountDown();
    EXPECT_EQ(recorder->GetCarBehaviourData(), "[]");
    race.Frames(250);
    recorder->RecordCurveEvent();
    const std::string text = recorder->GetCarBehaviourData();
    // The 250 frames give three lines and the curve event a fourth. Nothing was written during the
    // countdown.
    EXPECT_EQ(std::count(text.begin(), text.end(), '{'), 4) << text;
    EXPECT_NE(text.find("}{curve,"), text.npos) << text;
}

TEST(ReplayTest, AServerWouldHearWhenTheClockStoodStill) {
    const TestRace race;
    const auto log = [&] {
        // The second entry of the result is an array whose elements are themselves JSON text, so a
        // record has to be parsed a second time.
        const auto [key, text] = race.driver().raceData().SendRaceResult().at(1);
        EXPECT_EQ(key, "record");
        return JsonNode::Parse(text);
    };
    EXPECT_EQ(log().size(), 0);
    race.driver().RecordParadoxLog(2.5f, 2);
    const JsonNode record = JsonNode::Parse(log()[0].asText());
    EXPECT_EQ(record["last"].asFloat(), 2.5f);
    EXPECT_EQ(record["current"].asFloat(), 2);
    EXPECT_EQ(record["isStopped"].asText(), "true");
}

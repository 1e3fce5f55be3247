/*
 * Checks when the skills of a race begin and end and what they do to the player's car. SkillRace
 * writes made-up skills and agents into the master data, forms a deck of them and starts a skill
 * manager on it. The tests then move the cars, change the temperature, let frames pass or call the
 * manager's start and stop methods directly. Most of them read the acceleration bonus in percent;
 * where several skills share a race, their values are often powers of two, so that the sum tells
 * which of them are active.
 */
#include "engine/core/SceneObject.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/MasterTables.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/race/skills/AgentSkillManager.h"
#include "tests/game/race/driver/TestRace.h"
#include <gtest/gtest.h>

namespace {

// The tests mostly fill this by position, so the order of the fields matters: {PassCurve,
// AccelerationUp, 50, 0, 1, 0} is 50 percent with threshold 0, for 1 s, and with no chance to
// start.
struct TestSkill {
    SkillCondition condition;
    SkillType type = SkillType::AccelerationUp;
    float value = 10;                                         // percent
    float threshold = 0;
    float time = 2;
    float probability = 100;
    bool isUnique = false;
};

/// A race with one agent for each list of skills.
class SkillRace : public TestRace {
public:
    explicit SkillRace(const std::vector<std::vector<TestSkill>>& agents) {
        auto rows = MasterTables::OfFolder("content/master").masters();
        Agents deck;
        for (const auto& skills : agents) {
            const auto row = NewAsset<AgentMaster>();
            // The deck's size numbers the agents from 0, so the empty slot goes in only after the
            // loop.
            row->id("AGE_9000000" + std::to_string(deck.size()));
            std::vector<std::string> ids;
            for (const TestSkill& skill : skills) ids.push_back(AddSkill(rows, skill));
            row->skillIds(ids);
            rows.push_back(row);
            deck.push_back(std::make_shared<AgentState>(row->id()));
        }
        deck.insert(deck.begin(), nullptr);                   // an empty slot
        MasterDataManager::SetRows(rows);
        // Here the name means the member; inside the loop it was one agent's list. The rows have
        // to be set by now, since the deck was made from ids alone.
        skills = NewObject("Skills")->Add<AgentSkillManager>();
        skills->Start(skills->Initialize(deck));
    }

    /// By how much the player's car accelerates better, in percent.
    int bonus() const { return int(std::lround((player().accelManager()->acceleBonusRate - 1) * 100)); }
    // Puts both cars at the given distances without driving there, then passes one frame so that
    // the skills can respond.
    void Drive(float length, float rivalLength) const {
        player().lengthPassed = length;
        rival().lengthPassed = rivalLength;
        Frames(1);
    }

    Ref<AgentSkillManager> skills;

private:
    std::string AddSkill(std::vector<Ref<BaseMaster>>& rows, const TestSkill& skill) {
        // The first unique skill decides the row. Later ones get its id, and their own values are
        // ignored.
        if (skill.isUnique && !m_Unique.empty()) return m_Unique;
        const auto row = NewAsset<SkillMaster>();
        // The list grows with each added row, so the ids differ: with 250 rows the next is
        // SKL_91000250.
        row->id("SKL_9" + std::to_string(1000000 + rows.size()));
        row->condition(skill.condition);
        row->type(skill.type);
        // One level, and equal first and last values below, keep the strength independent of the
        // level.
        row->initLevel(1);
        row->maxLevel(1);
        row->initConditionValue(skill.threshold);
        row->maxConditionValue(skill.threshold);
        row->initEffectiveValue(skill.value);
        row->maxEffectiveValue(skill.value);
        row->initEffectiveTime(skill.time);
        row->maxEffectiveTime(skill.time);
        row->initProbability(skill.probability);
        row->maxProbability(skill.probability);
        row->isUnique(skill.isUnique);
        rows.push_back(row);
        if (skill.isUnique) m_Unique = row->id();
        return row->id();
    }
    std::string m_Unique;
};

} // namespace

TEST(SkillTest, SkillsActAsLongAsTheirConditionHolds) {
    using enum SkillCondition;
    // Each sum has one reading: 20 can only be 4 + 16, a leading player with the rival in range.
    const SkillRace race(
        {{{Overwork, SkillType::AccelerationUp, 1}, {OnStraight, SkillType::AccelerationUp, 2}},
         {{IWin, SkillType::AccelerationUp, 4}, {ILose, SkillType::AccelerationUp, 8}, {WithinRange, SkillType::AccelerationUp, 16, 5}}});
    race.Drive(0, 0);
    EXPECT_EQ(race.bonus(), 16) << "level cars are near each other, also before the start";
    struct Case {
        float player, rival;
        int bonus;
    };
    // A gap of 5 still lies within the threshold of 5 and a gap of 6 does not, so a rival at 15
    // gives 8 + 16 and one at 16 only 8. At 10 to 10 nobody wins or loses, which leaves 16.
    for (const auto& [player, rival, bonus] : {Case{10, 0, 4}, {10, 5, 20}, {10, 15, 24}, {10, 16, 8}, {10, 10, 16}, {20, 10, 4}}) {
        race.Drive(player, rival);
        EXPECT_EQ(race.bonus(), bonus) << player << " " << rival;
    }
    // The last case left the player in the lead with 4. These two calls add 2 and 1, and each call
    // that ends a skill takes back just its own share.
    race.skills->StartOnStraightSkills();
    race.skills->StartOverworkSkills();
    EXPECT_EQ(race.bonus(), 7);
    race.skills->StopOnStraightSkills();
    EXPECT_EQ(race.bonus(), 5);
    race.skills->FinishOverworkSkills();
    EXPECT_EQ(race.bonus(), 4);
}

TEST(SkillTest, HeatAndCurvesBeginAndEndSkills) {
    using enum SkillCondition;
    const SkillRace race({{{Overwork, SkillType::AccelerationUp, 1},
                           {OnStraight, SkillType::AccelerationUp, 2},
                           {PassCurve, SkillType::AccelerationUp, 4, 0, 1}}});
    // Here the race itself has to begin and end the skills, so the driver is given the manager;
    // other tests call the manager directly.
    race.driver().agentSkillManager = race.skills;
    race.PassCountDown();
    race.Frames(80);                                          // the bonus of the start is over
    EXPECT_EQ(race.bonus(), 2);
    // At the overwork temperature itself the skill already acts, 2 + 1; at 30 degrees only the
    // straight's 2 is left.
    for (const auto& [temperature, bonus] : {std::pair{race.player().overworkTemperature, 3}, {30.f, 2}}) {
        race.player().temperature = temperature;
        race.Frames(2);
        EXPECT_EQ(race.bonus(), bonus) << temperature;
    }
    race.pedal(true);
    race.Until([&] { return race.player().intoCurve; });
    // Entering the curve ends the skill of the straight, and the one for a passed curve has not
    // begun.
    EXPECT_EQ(race.bonus(), 0);
    race.Until([&] { return race.driver().isOnStraight; });
    // Back on the straight, its 2 returns together with the 4 for the passed curve, which lasts 1
    // s.
    EXPECT_EQ(race.bonus(), 6);
}

// Drives the same stretch twice, with and without the bonus, and compares the speeds. The 25
// frames after the curve are 0.5 s, well inside the 2 s for which the bonus is set.
TEST(SkillTest, AfterACurveTheCarIsPushedOutOfIt) {
    const auto speedBehindCurve = [](float bonus) {
        // Without agents the deck is just the empty slot, so no skill disturbs the comparison.
        const SkillRace race({});
        race.driver().agentSkillManager = race.skills;
        race.player().SetSpeedUpAfterDrift(bonus, 2);
        race.PassCountDown();
        race.pedal(true);
        race.Until([&] { return race.player().intoCurve; });
        race.Until([&] { return race.driver().isOnStraight; });
        race.Frames(25);
        return race.player().carSpeed();
    };
    EXPECT_GT(speedBehindCurve(0.5f), speedBehindCurve(0) + 0.3f);
}

TEST(SkillTest, EachPartOfTheCourseHasItsOwnSkills) {
    using enum SkillCondition;
    const SkillRace race({{{FirstStage, SkillType::AccelerationUp, 1},
                           {MiddleStage, SkillType::AccelerationUp, 2},
                           {LaterStage, SkillType::AccelerationUp, 4}}});
    race.PassCountDown();
    race.Frames(80);                                          // the bonus of the start is over
    const float length = race.driver().racelength;
    // The first part ends somewhere between 0.3 and 0.4 of the length and the middle one between
    // 0.4 and 0.7. In each part the skills of the other two must be silent.
    for (const auto& [share, bonus] : {std::pair{0.3f, 1}, {0.4f, 2}, {0.7f, 4}}) {
        race.Drive(length * share, 0);
        EXPECT_EQ(race.bonus(), bonus) << share;
    }
}

TEST(SkillTest, WhatASkillChangesIsGivenBack) {
    const SkillRace race({});
    const PlayerCarManager& car = race.player();
    const AcceleratorManager& pedal = *car.accelManager();
    // Pairs each type with a reading that rises when the skill helps. Heating falls instead, so
    // its rate is negated, and types that change two things are read as a sum so that neither may
    // be left behind.
    const std::pair<SkillType, std::function<float()>> kinds[] = {
        {SkillType::AccelerationUp, [&] { return pedal.acceleBonusRate; }},
        {SkillType::MaxSpeedUp, [&] { return car.ExtraMaxSpeedRate(); }},
        {SkillType::AccelAndMaxSpeedUp, [&] { return car.ExtraMaxSpeedRate() + pedal.acceleBonusRate; }},
        {SkillType::SpeedUpAfterDrift, [&] { return car.ValueOfAfterDriftSpeedUp() + car.TimeOfAfterDriftSpeedUp(); }},
        {SkillType::SuppressHeating, [&] { return -car.ExtraHeatUpRate(); }},
        {SkillType::GradualSpeedDown, [&] { return pedal.gradualSpeedDownBonusOnReleaseAccel; }},
        {SkillType::CoolDown, [&] { return pedal.coolDownBonusRate; }},
    };
    for (const auto& [type, value] : kinds) {
        const float before = value();
        EXPECT_TRUE(race.skills->StartResidentSkill(type, 20, 3, 100)) << int(type);
        // 20 percent is 0.2 as a rate; the bound of 0.19 leaves room for rounding.
        EXPECT_GT(value(), before + 0.19f) << int(type);
        EXPECT_TRUE(race.skills->FinishResidentSkill(type, 20, 3)) << int(type);
        EXPECT_NEAR(value(), before, 1e-5f) << int(type);
    }
    const std::pair<SkillType, std::function<float()>> briefly[] = {
        {SkillType::AccelerationUp, [&] { return pedal.acceleBonusRate; }},
        {SkillType::MaxSpeedUp, [&] { return car.MaxCarSpeed(); }},
        {SkillType::SuppressHeating, [&] { return -car.ExtraHeatUpRate(); }},
    };
    for (const auto& [type, value] : briefly) {
        const float before = value();
        EXPECT_TRUE(race.skills->StartTemporarySkill(type, 20, 1, 100)) << int(type);
        EXPECT_GT(value(), before + 0.19f) << int(type);
        // 55 frames are 1.1 s, just past the 1 s of the skill, which must then end without a call
        // to finish it.
        race.Frames(55);
        EXPECT_NEAR(value(), before, 1e-4f) << int(type);
    }
    for (const SkillType type : {SkillType::Empty, SkillType::IncreaseMaxSpeed, SkillType::SlipStream, SkillType::BackFire})
        EXPECT_FALSE(race.skills->StartResidentSkill(type, 20, 3, 100)) << int(type);
    EXPECT_FALSE(race.skills->StartResidentSkill(SkillType::SpeedUpAfterDrift, 20, 0, 100)) << "without a time there is nothing to add";
}

TEST(SkillTest, SkillsOfTheFirstFramesCountForTheCarThatIsBuiltLater) {
    const SkillRace race(
        {{{SkillCondition::WithinRange, SkillType::SuppressHeating, 50, 5}, {SkillCondition::WithinRange, SkillType::MaxSpeedUp, 10, 5}}});
    // The order is the point: the skills begin in this frame and the ability is set afterwards,
    // yet both must show in the result. The speed of 33 is 30 raised by 10 percent.
    race.Drive(0, 0);
    race.player().SetAbility({3000, 3000, 3000, 3000});
    EXPECT_FLOAT_EQ(race.player().extraHeating, -2.5f);
    EXPECT_FLOAT_EQ(race.player().MaxCarSpeed(), 33);
}

TEST(SkillTest, AHotEngineIsCooledOnceAndACurveHelpsForAWhile) {
    const SkillRace race({{{SkillCondition::PassCurve, SkillType::AccelerationUp, 10, 0, 1}},
                          {{SkillCondition::PassCurve, SkillType::AccelerationUp, 50, 0, 1, 0}}});
    race.player().temperature = 80;
    EXPECT_TRUE(race.skills->StartTemporarySkill(SkillType::Restore, 30, 0, 100));
    // Restoring 30 percent takes 24 from 80. It happens at once, so a time of 0 is enough.
    EXPECT_FLOAT_EQ(race.player().temperature, 56);
    race.skills->StartCurveToStraightSkills();
    EXPECT_EQ(race.bonus(), 10) << "a skill without a chance never helps";
    race.Frames(55);
    EXPECT_EQ(race.bonus(), 0);
}

TEST(SkillTest, OnlyWhatBeganInAColdEngineEndsInAWarmOne) {
    // The second skill has no chance to start. If warming up also took back its 50, the bonus
    // would fall below 0 at 41 degrees.
    const SkillRace race({{{SkillCondition::EngineTempLower, SkillType::AccelerationUp, 10, 40},
                           {SkillCondition::EngineTempLower, SkillType::AccelerationUp, 50, 40, 2, 0}}});
    race.Frames(2);
    EXPECT_EQ(race.bonus(), 10);
    // The threshold itself still counts as cold, so 40 keeps the bonus and 41 ends it. Staying
    // warm at 90 must not take it back again, and cooling to 39 starts it anew.
    for (const auto& [temperature, bonus] : {std::pair{40.f, 10}, {41.f, 0}, {90.f, 0}, {39.f, 10}}) {
        race.player().temperature = temperature;
        race.Frames(1);
        EXPECT_EQ(race.bonus(), bonus) << temperature;
    }
}

TEST(SkillTest, AUniqueSkillCountsOnce) {
    const TestSkill unique{.condition = SkillCondition::OnStraight, .isUnique = true},
        ordinary{.condition = SkillCondition::OnStraight, .value = 1};
    // Both agents name the same row for the unique skill, so it gives 10 once, while the ordinary
    // ones have rows of their own and add 1 + 1. Counted twice, the sum would be 22.
    const SkillRace race({{unique, ordinary}, {unique, ordinary}});
    race.skills->StartOnStraightSkills();
    EXPECT_EQ(race.bonus(), 12);
}

TEST(SkillTest, StartDashesWithTheSameStrengthBothHelp) {
    const TestSkill dash{.condition = SkillCondition::AtStart, .type = SkillType::StartDash, .value = 15, .time = 3};
    TestSkill never = dash;
    never.probability = 0;
    const SkillRace race({{dash}, {dash}, {never}});
    // Equal entries must both be kept, and the dash with no chance is missing. After the start the
    // two add up to 15 + 15 percent, the 0.3 below.
    EXPECT_EQ(race.player().startDashSkills, (std::vector<std::pair<float, float>>{{15, 3}, {15, 3}}));
    race.PassCountDown();
    race.Frames(1);
    EXPECT_FLOAT_EQ(race.player().accelManager()->skillAccelUpRate, 0.3f);
}

TEST(SkillTest, ASlipstreamKeepsOthersAway) {
    // The strength is 1, the range 25 m and the time 1 s.
    const SkillRace race({{{SkillCondition::LoseWithinRange, SkillType::SlipStream, 1, 25, 1}}});
    race.Drive(0, 12);                                        // 26 m
    EXPECT_TRUE(race.skills->AbleToSlipstream());
    race.Drive(0, 10);                                        // 22 m
    EXPECT_FALSE(race.skills->AbleToSlipstream());
    // The rival is now far out of range, but the block lasts for its second. This frame and the 52
    // that follow make 1.06 s.
    race.Drive(0, 100);
    race.Frames(52);
    EXPECT_TRUE(race.skills->AbleToSlipstream());
}

TEST(SkillTest, ChancesCountToATenth) {
    const SkillRace race({});
    int hits = 0;
    for (int i = 0; i < 10000; ++i) {
        // A chance below a tenth of a percent comes to nothing, while 100 must hit on each draw.
        EXPECT_FALSE(AgentSkillManager::Lottery(0.04f));
        EXPECT_TRUE(AgentSkillManager::Lottery(100));
        hits += AgentSkillManager::Lottery(25.5f);
    }
    // 25.5 percent of 10000 draws is 2550, with a standard deviation of about 44, so the margin is
    // more than three of them.
    EXPECT_NEAR(hits, 2550, 150);
}

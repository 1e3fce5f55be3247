#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/FixedRewardData.h"
#include "game/gamedata/LotteryRewardData.h"
#include "game/gamedata/master/BaseMaster.h"
#include <array>

namespace game {

/// One difficulty of a stage.
class RaceLevel {
public:
    Property<int> useGas;                                     // stamina that a race costs
    Property<int> rewardExp;
    Property<int> rewardMoney;

    // Seconds. The rival takes the bronze time.
    Property<float> goldGoalTime;
    Property<float> silverGoalTime;
    Property<float> bronzeGoalTime;
    /// For a race just run: a time equal to a goal misses it, and 0 is no time.
    TrophyType GetTrophyFromGoalTime(float time) const;

    Property<std::vector<LotteryRewardData>> clearRewards;
    /// For the best rank in the curves, when it is an exterior part that the player lacks.
    Property<FixedRewardData> bonusReward;

    void fields(Fields& f);
};

/// A stage or a stage group.
class BaseStageMaster : public BaseMaster {
public:
    RaceType raceType() const;

protected:
    BaseStageMaster() = default;
};

/// A course with its rival, in four difficulties.
class StageMaster : public BaseStageMaster {
public:
    const RaceLevel& GetLevelFromDifficulty(Difficulty difficulty) const { return _levelOfDifficulty.at(size_t(difficulty)); }
    void SetLevelFromDifficulty(Difficulty difficulty, RaceLevel level) { _levelOfDifficulty.at(size_t(difficulty)) = std::move(level); }

    std::string GetStageParentId() const;
    Property<std::string> location;                           // name of the place
    Property<std::string> objectId;                           // scene of the course
    Property<float> raceLength;                               // from start to goal, in the scene's units
    Property<std::vector<AttributeType>> attributes;          // colours that suit some agents and hinder others
    Property<std::string> rivalCarId;
    Property<std::string> optionalBgmId;                      // instead of the player's race music
    bool isUseOptionalBgm() const { return !optionalBgmId().empty(); }

    // Boost after a good, cool, awesome and amazing curve: a factor, and the seconds in which the engine does not heat.
    Property<float> boostCoefficient, boostCoefficientPlus, boostCoefficientDouble, boostCoefficientTriple;
    Property<float> nonHeatedBoostTime, nonHeatedBoostTimePlus, nonHeatedBoostTimeDouble, nonHeatedBoostTimeTriple;

    // One entry for each curve in order. Those beyond the end have the last one.
    Property<std::vector<float>> flickGameTime;               // seconds for the swipes
    Property<std::vector<int>> clearPoint;                    // points for an amazing curve
    Property<std::vector<float>> speedDownCurve;              // speed lost by entering it, in percent

    void fields(Fields& f) override;

private:
    std::array<RaceLevel, 4> _levelOfDifficulty;
};

/// A group of stages: an area, a day of the week, an event.
class StageParentMaster : public BaseStageMaster {
public:
    Property<std::string> subName;                            // below the title
    Property<std::vector<std::string>> stageIds;              // in the order in which they open
    Property<AttributeType> attribute;                        // colour in the list

    // Given once: when all stages are cleared, and when all have been played in every difficulty.
    Property<std::vector<FixedRewardData>> firstClearedRewards;
    Property<std::vector<FixedRewardData>> allClearedRewards;

    void fields(Fields& f) override;
};

/// How swipes in a curve are judged.
class FlickGameMaster : public BaseMaster {
public:
    // One entry for each difficulty: seconds after its sign shows within which the right swipe is perfect, great, good.
    Property<std::vector<float>> perfectTime;
    Property<std::vector<float>> greatTime;
    Property<std::vector<float>> goodTime;

    Property<int> perfectPoint;
    Property<int> greatPoint;
    Property<int> goodPoint;
    Property<float> missPercentage = -0.1f;                   // share of the curve's full points that a miss adds

    // Lowest share of the curve's full points for a good, cool, awesome and amazing curve.
    Property<float> boostBorder, boostPlusBorder, boostDoubleBorder, boostTripleBorder;

    void fields(Fields& f) override;
};

} // namespace game

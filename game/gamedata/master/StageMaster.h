#pragma once
#include "game/gamedata/master/BaseStageMaster.h"
#include "game/gamedata/master/RaceLevel.h"
#include <array>

namespace game {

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

} // namespace game

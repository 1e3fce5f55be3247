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
    RowValue<std::string> location;                           // name of the place
    RowValue<std::string> objectId;                           // scene of the course
    RowValue<float> raceLength;                               // from start to goal, in the scene's units
    RowValue<std::vector<AttributeType>> attributes;          // colours that suit some agents and hinder others
    RowValue<std::string> rivalCarId;
    RowValue<std::string> optionalBgmId;                      // instead of the player's race music
    bool isUseOptionalBgm() const { return !optionalBgmId().empty(); }

    // Boost after a good, cool, awesome and amazing curve: a factor, and the seconds in which the engine does not heat.
    RowValue<float> boostCoefficient, boostCoefficientPlus, boostCoefficientDouble, boostCoefficientTriple;
    RowValue<float> nonHeatedBoostTime, nonHeatedBoostTimePlus, nonHeatedBoostTimeDouble, nonHeatedBoostTimeTriple;

    // One entry for each curve in order. Those beyond the end have the last one.
    RowValue<std::vector<float>> flickGameTime;               // seconds for the swipes
    RowValue<std::vector<int>> clearPoint;                    // points for an amazing curve
    RowValue<std::vector<float>> speedDownCurve;              // speed lost by entering it, in percent

    void fields(Fields& f) override;

private:
    std::array<RaceLevel, 4> _levelOfDifficulty;
};

} // namespace game

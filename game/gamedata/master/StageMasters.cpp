#include "game/gamedata/master/StageMasters.h"
#include "engine/values/Numbers.h"
#include "game/gamedata/ConfigIds.h"

namespace game {

TrophyType RaceLevel::GetTrophyFromGoalTime(float time) const {
    if (Near(time, 0)) return TrophyType::None;
    if (time < goldGoalTime()) return TrophyType::Gold;
    if (time < silverGoalTime()) return TrophyType::Silver;
    if (time < bronzeGoalTime()) return TrophyType::Bronz;
    return TrophyType::None;
}

void RaceLevel::fields(Fields& f) {
    f("_useGas", *useGas)("_rewardExp", *rewardExp)("_rewardMoney", *rewardMoney);
    f("_goldGoalTime", *goldGoalTime)("_silverGoalTime", *silverGoalTime)("_bronzeGoalTime", *bronzeGoalTime);
    f("_clearRewards", *clearRewards)("_bonusReward", *bonusReward);
}

RaceType BaseStageMaster::raceType() const { return ConfigDatas::GetRaceTypeFromId(id()); }

std::string StageMaster::GetStageParentId() const { return id().substr(0, std::string_view("STG_B_00000000").size()); }

void StageMaster::fields(Fields& f) {
    BaseStageMaster::fields(f);
    f("_levelOfDifficulty", _levelOfDifficulty)("_raceLength", *raceLength)("_attributes", *attributes);
    f("_location", *location)("_objectId", *objectId)("_rivalCarId", *rivalCarId);
    f("_boostCoefficient", *boostCoefficient)("_boostCoefficientPlus", *boostCoefficientPlus);
    f("_boostCoefficientDouble", *boostCoefficientDouble)("_boostCoefficientTriple", *boostCoefficientTriple);
    f("_nonHeatedBoostTime", *nonHeatedBoostTime)("_nonHeatedBoostTimePlus", *nonHeatedBoostTimePlus);
    f("_nonHeatedBoostTimeDouble", *nonHeatedBoostTimeDouble)("_nonHeatedBoostTimeTriple", *nonHeatedBoostTimeTriple);
    f("_optionalBgmId", *optionalBgmId);
    f("_flickGameTime", *flickGameTime)("_clearPoint", *clearPoint)("_speedDownCurve", *speedDownCurve);
}

void StageParentMaster::fields(Fields& f) {
    BaseStageMaster::fields(f);
    f("_subName", *subName)("_stageIds", *stageIds)("_attribute", *attribute);
    f("_firstClearedRewards", *firstClearedRewards)("_allClearedRewards", *allClearedRewards);
}

void FlickGameMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_perfectTime", *perfectTime)("_greatTime", *greatTime)("_goodTime", *goodTime);
    f("_perfectPoint", *perfectPoint)("_greatPoint", *greatPoint)("_goodPoint", *goodPoint)("_missPercentage", *missPercentage);
    f("_boostBorder", *boostBorder)("_boostPlusBorder", *boostPlusBorder);
    f("_boostDoubleBorder", *boostDoubleBorder)("_boostTripleBorder", *boostTripleBorder);
}

} // namespace game

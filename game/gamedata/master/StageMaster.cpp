#include "game/gamedata/master/StageMaster.h"

namespace game {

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

} // namespace game

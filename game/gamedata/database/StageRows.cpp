#include "game/gamedata/database/StageRows.h"

namespace game {

void Stage::fields(Fields& f) {
    f("Id", Id)("mst_stage_id", mst_stage_id)("time_division", time_division)("place_division", place_division);
    f("stage_id", stage_id)("curse_id", curse_id)("master_id", master_id);
    f("stage_name", stage_name)("sub_name", sub_name)("chutorial", chutorial);
    f("nonHeatedBoostTimeTriple", nonHeatedBoostTimeTriple)("nonHeatedBoostTimeDouble", nonHeatedBoostTimeDouble);
    f("nonHeatedBoostTimePlus", nonHeatedBoostTimePlus)("nonHeatedBoostTime", nonHeatedBoostTime);
    f("boostCoefficientTriple", boostCoefficientTriple)("boostCoefficientDouble", boostCoefficientDouble);
    f("boostCoefficientPlus", boostCoefficientPlus)("boostCoefficient", boostCoefficient);
    f("rival_car_id", rival_car_id);
    f("stage_background_name", stage_background_name)("stage_background_time", stage_background_time);
    f("stage_id1", stage_id1)("stage_id2", stage_id2);
    f("eazy", eazy)("normal", normal)("hard", hard)("ex", ex);
    f("def_attribute_name", def_attribute_name)("comment", comment);
    f("use_gas", use_gas)("difficulty", difficulty)("reward_exp", reward_exp)("reward_money", reward_money);
    f("gold_goal_time", gold_goal_time)("silver_goal_time", silver_goal_time)("bronze_goal_time", bronze_goal_time);
    f("nomal_clear_standard", nomal_clear_standard)("clear_item", clear_item)("disabled", disabled);
    f("speed_down_curve", speed_down_curve);
}

void StageParent::fields(Fields& f) {
    f("Id", Id)("stage_id", stage_id)("stage_name", stage_name)("def_attribute_name", def_attribute_name);
    f("clear_item", clear_item)("master_id", master_id)("sub_name", sub_name)("chutorial", chutorial);
}

} // namespace game

#pragma once
#include "game/foundation/Game.h"

namespace game {

/// A stage in one difficulty, as the local database keeps it. Several rows share a `master_id`, the easiest first.
struct Stage {
    int Id = 0;                                               // chosen by the database
    std::string mst_stage_id;
    std::string time_division;
    std::string place_division;
    std::string stage_id;
    std::string curse_id;
    std::string master_id;                                    // of the `StageMaster`
    std::string stage_name;
    std::string sub_name;
    bool chutorial = false;

    // See `StageMaster`.
    float nonHeatedBoostTimeTriple = 0;
    float nonHeatedBoostTimeDouble = 0;
    float nonHeatedBoostTimePlus = 0;
    float nonHeatedBoostTime = 0;
    float boostCoefficientTriple = 0;
    float boostCoefficientDouble = 0;
    float boostCoefficientPlus = 0;
    float boostCoefficient = 0;
    std::string rival_car_id;

    std::string stage_background_name;                        // the place
    std::string stage_background_time;                        // of the day
    std::string stage_id1;
    std::string stage_id2;
    bool eazy = false;
    bool normal = false;
    bool hard = false;
    bool ex = false;
    std::string def_attribute_name;                           // a colour in Japanese
    std::string comment;

    // See `RaceLevel`.
    std::string use_gas;                                      // a whole number
    int difficulty = 0;
    int reward_exp = 0;
    int reward_money = 0;
    int gold_goal_time = 0;                                   // seconds
    int silver_goal_time = 0;
    int bronze_goal_time = 0;

    int nomal_clear_standard = 0;
    std::string clear_item;
    std::string disabled;
    std::string speed_down_curve;
    void fields(Fields& f);
};

/// A group of stages in the local database.
struct StageParent {
    int Id = 0;                                               // chosen by the database
    std::string stage_id;                                     // of the `StageParentMaster`
    std::string stage_name;
    std::string def_attribute_name;                           // its colour in Japanese
    std::string clear_item;
    std::string master_id;
    std::string sub_name;
    bool chutorial = false;
    void fields(Fields& f);
};

} // namespace game

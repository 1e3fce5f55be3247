#include "game/gamedata/Assortement.h"
#include "game/gamedata/ConfigDatas.h"

namespace game::Assortement {

RewardType ToRewardType(PowerUpItemType type) {
    switch (type) {
    case PowerUpItemType::Small: return RewardType::PowerUpItemS;
    case PowerUpItemType::Middle: return RewardType::PowerUpItemM;
    default: return RewardType::PowerUpItemL;
    }
}

int ToNumber(PartsType type, bool isPerformanceStart) {
    return type >= PartsType::Engine && isPerformanceStart ? int(type) - 100 : int(type);
}

float GetMaxSpeedCorrection(Difficulty difficulty) {
    switch (difficulty) {
    case Difficulty::Easy: return ConfigDatas::maxSpeedCorrectionEasy;
    case Difficulty::Normal: return ConfigDatas::maxSpeedCorrectionNormal;
    case Difficulty::Hard: return ConfigDatas::maxSpeedCorrectionHard;
    default: return ConfigDatas::maxSpeedCorrectionExtra;
    }
}

} // namespace game::Assortement

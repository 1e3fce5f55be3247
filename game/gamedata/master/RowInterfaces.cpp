#include "game/gamedata/master/RowInterfaces.h"
#include "engine/values/Numbers.h"
#include "engine/values/Random.h"
#include "game/gamedata/GameMath.h"

namespace game {

bool IGacha::GetGachaElected() const {
    const float drawn = Dice().Value();
    const float rate = gachaDropRate();
    return Near(rate, 1) || (!Near(rate, 0) && drawn < rate);
}

float IMasterDriveParameters::GetCurrentAcceleration(int level) const {
    return GameMath::GetCurrentValue(initAcceleration(), maxAcceleration(), initLevel(), maxLevel(), level);
}
float IMasterDriveParameters::GetCurrentTopSpeed(int level) const {
    return GameMath::GetCurrentValue(initTopSpeed(), maxTopSpeed(), initLevel(), maxLevel(), level);
}
float IMasterDriveParameters::GetCurrentGrip(int level) const {
    return GameMath::GetCurrentValue(initGrip(), maxGrip(), initLevel(), maxLevel(), level);
}
float IMasterDriveParameters::GetCurrentRecovery(int level) const {
    return GameMath::GetCurrentValue(initRecovery(), maxRecovery(), initLevel(), maxLevel(), level);
}

} // namespace game

#include "game/gamedata/status/PowerUpStateBase.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/master/AgentMaster.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/PerformancePartsMaster.h"

namespace game {

template <class T> bool PowerUpStateBase<T>::isMaxLevel() const {
    const Ref<T> row = this->GetMaster();
    return row && _level >= row->maxLevel();
}

template <class T> DriveParameters PowerUpStateBase<T>::GetDriveParameters(bool isAddedPlusValue) const {
    const Ref<T> row = this->GetMaster();
    if (!row) return {};
    const auto withBonus = [&](float value, float coefficient) {
        if (!isAddedPlusValue) return value;
        return GameMath::GetAddedPlusValueParameter(value, GameMath::GetPlusValueRate(row->rarity(), _plusValue, coefficient));
    };
    return {
        .topSpeed = withBonus(row->GetCurrentTopSpeed(_level), row->topSpeedPlusCoefficient()),
        .acceleration = withBonus(row->GetCurrentAcceleration(_level), row->accelerationPlusCoefficient()),
        .grip = withBonus(row->GetCurrentGrip(_level), row->gripPlusCoefficient()),
        .recovery = withBonus(row->GetCurrentRecovery(_level), row->recoveryPlusCoefficient()),
    };
}

template <class T> void PowerUpStateBase<T>::Reset() {
    const Ref<T> row = MasterDataManager::isLoadCompletedMasters() ? this->GetMaster() : nullptr;
    _level = row ? row->initLevel() : 1;
    _exp = 0;
    _plusValue = 0;
}

template <class T> void PowerUpStateBase<T>::fields(Fields& f) {
    StateBase<T>::fields(f);
    f("_level", _level)("_exp", _exp, {"exp"})("_plusValue", _plusValue, {"selfSynthesizedTimes", "_selfSynthesizedCount"});
}

template class PowerUpStateBase<AgentMaster>;
template class PowerUpStateBase<PerformancePartsMaster>;

} // namespace game

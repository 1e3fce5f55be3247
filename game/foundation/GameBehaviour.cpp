#include "game/foundation/GameBehaviour.h"
#include "game/foundation/MainManagements.h"

namespace game {

void GameBehaviour::OnCreated() {
    InitializeGameBehaviour();
    _isLoadCompleted = true;
}

void GameBehaviour::InitializeGameBehaviour() {
    _status = MainManagements::GetStatusDataBase();
    _currentData = MainManagements::GetCurrentDatas();
}

} // namespace game

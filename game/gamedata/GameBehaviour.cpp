#include "game/gamedata/GameBehaviour.h"
#include "game/gamedata/MainManagements.h"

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

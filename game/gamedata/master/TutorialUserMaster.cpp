#include "game/gamedata/master/TutorialUserMaster.h"
#include "game/gamedata/status/ServerSaveData.h"

namespace game {

TutorialUserMaster::TutorialUserMaster() : userState(std::make_shared<ServerSaveData>()) {}

void TutorialUserMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("m_UserState", *userState);
}

} // namespace game

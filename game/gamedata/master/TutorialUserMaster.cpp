#include "game/gamedata/master/TutorialUserMaster.h"
#if __has_include("game/gamedata/status/ServerSaveData.h")
#include "game/gamedata/status/ServerSaveData.h"

namespace game {

TutorialUserMaster::TutorialUserMaster() : userState(std::make_shared<ServerSaveData>()) {}

void TutorialUserMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("m_UserState", *userState);
}

} // namespace game
#else
namespace game {
TutorialUserMaster::TutorialUserMaster() {}
void TutorialUserMaster::fields(Fields& f) { BaseMaster::fields(f); }
}
#endif

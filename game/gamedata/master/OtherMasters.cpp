#include "game/gamedata/master/OtherMasters.h"
#include "game/gamedata/status/ServerSaveData.h"

namespace game {

void BgmMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_artistName", *artistName)("_audioClipId", *audioClipId)("_artworkImageId", *artworkImageId);
}

void TipsMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_description", _description, {"text"})("_descriptionMulti", *_descriptionMulti);
}

void ConfigMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("m_License", *license);
}

TutorialUserMaster::TutorialUserMaster() : userState(std::make_shared<ServerSaveData>()) {}

void TutorialUserMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("m_UserState", *userState);
}

} // namespace game

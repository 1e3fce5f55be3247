#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class ServerSaveData;

/// The player as whom the tutorial is played.
class TutorialUserMaster : public BaseMaster {
public:
    TutorialUserMaster();

    Property<std::shared_ptr<ServerSaveData>> userState;

    void fields(Fields& f) override;
};

} // namespace game

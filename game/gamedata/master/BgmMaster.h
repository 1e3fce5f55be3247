#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class BgmMaster : public BaseMaster {
public:
    Property<std::string> artistName;
    Property<std::string> audioClipId;
    Property<std::string> artworkImageId;

    void fields(Fields& f) override;
};

} // namespace game
